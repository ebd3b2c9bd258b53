import { dbSession } from '@/common/storage/moduleDb'
import type { Option } from '@/modules/people/shared/options'
import { minePeople } from './module'

/** With an empty code where the search names none, and an empty text where nobody has searched at all. */
type Choice = Option | ''

/** Which people the list shows. */
export interface PeopleListQuery {
  /** 1 underground now, 2 descents, 3 alarms of a time that has passed. */
  tabType: 1 | 2 | 3
  /** 0 all, 1 leaders, 2 those too long underground. */
  type: 0 | 1 | 2
  psName: string
  /** 1 leads, 2 doesn't. */
  psDuty?: string
  alarmType: string
  areaCode?: Choice
  stationCode?: Choice
  classCode: Choice
  /** To the minute. */
  sdate?: string
  /** To the minute. */
  edate?: string
}

const KEY = 'peopleParams'

/** Handed on from a count, or from the search, until the session ends. */
export const peopleQuery = {
  read: (): Partial<PeopleListQuery> => dbSession(minePeople).dbGet(KEY) ?? {},
  keep: (query: PeopleListQuery) => dbSession(minePeople).dbSet(KEY, query),
}

const codeOf = (choice?: Choice) => (choice ? choice.code : undefined)

/** As the services want it. An empty text is sent, `undefined` is not. */
export function askedBy({ tabType = 1, type = 0, ...query }: Partial<PeopleListQuery>) {
  const { psName, psDuty, alarmType, areaCode, stationCode, classCode, sdate, edate } = query
  return {
    psName: psName || undefined,
    psDuty,
    alarmType,
    classCode: codeOf(classCode) || undefined,
    isAlarmSearch: tabType === 2 ? 0 : 1,
    ...(tabType === 1 ? { type, areaCode: codeOf(areaCode), stationCode: codeOf(stationCode) } : { sdate, edate }),
  }
}
