import { path, service } from '@/common/request/service'
import { hosts } from './module'

const signIn = service(hosts.signInLocation)

interface ClockDetail {
  clockInTime?: string | null
  locationName?: string | null
}
/** Somebody's sign-ins of a day, the latest first. */
interface PersonalCheckInfo {
  realname?: string | null
  clockDetails?: ClockDetail[] | null
}

export interface MineCheckIn {
  /** "2026-03-04 08:12:30" */
  date: string
  locationName: string
  locationLongitude: string | number
  locationLatitude: string | number
  hasDownWell: 'true' | 'false'
  wellRoute: string
  positioningCard?: string
  remark: string
}

export const signInApi = {
  /** Those of the user, today. */
  getMySign: () => signIn.get<unknown[] | null>(path`/vx-slen-c/slenClockIn/getMyselfClockInfo`),
  /** With `filter`, the code of the answer says whether the user has to sign in. */
  getTeamSign: (query: { date: string; filter?: true }) =>
    signIn.get<PersonalCheckInfo | null>(path`/vx-slen-c/slenClockIn/getPersonalCheckInfo`, query),
  add: (record: MineCheckIn) => signIn.post(path`/vx-slen-c/slenClockIn/addMineCheckIn`, record),
}
