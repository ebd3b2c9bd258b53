import { path } from '@/common/request/service'
import { type Mine, slenc } from '../../api'

/** A scheme to which a sign-in may belong. */
export interface PlannedVisit {
  id: string
  projectCode: string
  mineCode: string
  mineName: string
}

export interface SignInRecord {
  /** The day alone. */
  date: string
  locationName: string
  locationLongitude: string | number
  locationLatitude: string | number
  hasPlan: 'true' | 'false'
  remark: string
  hasDownWell: 'true' | 'false'
  wellRoute: string
  positioningCard?: string
  /** The photo, as JSON text. */
  file?: string
  planMineList?: Mine[]
  planId?: string
  mineCode?: string
  mineName?: string
}

/** One time that somebody signed in. */
export interface SignIn {
  userName: string
  locationName?: string
  /** When it was. Some answers call it `createTime`, others `clockInTime`. */
  createTime?: string
  clockInTime?: string
}

/** Somebody with his sign-ins of one day, the latest first. */
export interface SignedPerson {
  userName: string
  userClockIns?: SignIn[] | null
}

interface SignedDepartment {
  deptName: string
  userClockInfo?: SignedPerson[] | null
}

export interface SignedOrganisation {
  orgName: string
  hasClockInNum: number
  noClockInNum: number
  deptUserDtos?: SignedDepartment[] | null
}

/** What the heads see of a day. */
export interface SignedEverybody {
  totalClockIn: number
  hasClockIn: number
  noClockIn: number
  clockInOrgDeptUsers?: SignedOrganisation[] | null
}

export const slencClockInApi = {
  /** Those of the user, today. */
  getMySign: () => slenc.get<SignIn[] | null>(path`/vx-slen-c/slenClockIn/getMyselfClockInfo`),
  getPlan: () => slenc.get<PlannedVisit[] | null>(path`/vx-slen-c/slenCheckUpProject/slenCheckUpProjectDeptPage`),
  add: (record: SignInRecord) => slenc.post(path`/vx-slen-c/slenClockIn/addSlenClockIn`, record),
  getTeamSign: (date: string, type?: 1) =>
    slenc.get<SignedPerson[] | null>(path`/vx-slen-c/slenClockIn/getteamSlenClockInfo`, { date, type }),
  getSignInfoLeader: (date: string) =>
    slenc.get<SignedEverybody>(path`/vx-slen-c/slenClockIn/getTeamSlenClockInfoForJuZhang`, { date }),
}
