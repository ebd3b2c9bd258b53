import type { AxiosResponse } from 'axios'
import { saying } from '@/common/failure'
import type { ResponseEnvelope } from '@/common/request/request'
import { path, service } from '@/common/request/service'
import type { PageAnswer } from '@/components/lists/pagedList'
import type {
  MinePeopleSummary,
  PeopleArea,
  PeopleShift,
  PersonRecord,
  TrackAnswer,
} from '@/modules/people/shared/people'
import type { PeopleCurvePoint } from '@/modules/people/shared/peopleCurve'
import { hosts } from './module'

// The header of each request tells which mine is meant.
const peopleLocation = service(hosts.peopleLocation)

export interface TimeRange {
  /** To the minute. */
  startTime: string
  /** To the minute. */
  endTime: string
}

export const peopleApi = {
  getRealMine: () => peopleLocation.get<MinePeopleSummary | null>(path`/stoneowl-app/psTRealMine/getPsTRealMine`),
  getPsRealMineListByTimeRange: (query: TimeRange & { mineCode: string }) =>
    peopleLocation.post<PeopleCurvePoint[] | null>(
      path`/stoneowl-app/psTRealMine/getPsRealMineListByTimeRange`,
      undefined,
      { query },
    ),

  getAllInfoClass: () => peopleLocation.get<PeopleShift[] | null>(path`/stoneowl-app/psTInfoClass/getAllInfoClass`),
  getAreaAndStationList: () =>
    peopleLocation.get<PeopleArea[] | null>(path`/stoneowl-app/psTInfoArea/getAreaAndStationList`),

  /** Underground now. */
  getPsRealResult: (query: object) =>
    peopleLocation.get<PageAnswer<PersonRecord> | null>(path`/stoneowl-app/staff/getPsRealResult`, query),
  /** In a time that has passed. */
  getPsHisResult: (query: object) =>
    peopleLocation.get<PageAnswer<PersonRecord> | null>(path`/stoneowl-app/staff/getPsHisResult`, query),
  /** All of the team of one work face. */
  deptList: (deptName: string) =>
    peopleLocation.get<PersonRecord[] | null>(path`/stoneowl-app/workSurface/deptList`, { deptName }),

  getRealResult2: (query: { psCard: unknown; enterTime: unknown }) =>
    peopleLocation.get<PersonRecord | null>(path`/stoneowl-app/staff/getRealResult`, query),
  getPersonInfo: (personCard: unknown) =>
    peopleLocation.get<PersonRecord | null>(path`/stoneowl-app/staff/getPersonInfo`, { personCard }),
  getPersonResultTrack: (query: { personcard: unknown; entertime: unknown; current: number }) =>
    peopleLocation.get<TrackAnswer | null>(path`/stoneowl-app/psTInfoPerson/loadPersonResultTrack`, query),
}

const FAILED = '加载失败'

async function bodyOf<T>(call: Promise<AxiosResponse<ResponseEnvelope<T>>>) {
  const { data: body } = await call.catch(saying(FAILED))
  return body
}

/** What an answer brings. These services don't always say by their code whether they have done it. */
export async function broughtBy<T>(call: Promise<AxiosResponse<ResponseEnvelope<T | null>>>): Promise<T> {
  const body = await bodyOf(call)
  if (body?.data === null || body?.data === undefined) throw new Error(FAILED)
  return body.data
}

/** Somebody, or nobody where the service knows no such person. */
export async function personBy(call: ReturnType<typeof peopleApi.getPersonInfo>) {
  const body = await bodyOf(call)
  const person = Object.keys(body?.data ?? {}).length ? body.data : undefined
  if (!person && String(body?.code) !== '0') throw new Error(FAILED)
  return { person }
}
