/*
 * Fetches a mine's newest score, the reasons for lost points and the course of the scores over
 * time. The service answers in two shapes: some addresses send the data bare, others in an
 * envelope. Each call therefore has to be paired with the right reader, `bareOf` or `dataOf`.
 */
import { type Bare, path, service } from '@/common/request/service'
import { bareOf, dataOf } from '@/common/request/unwrap'
import type { Period } from '@/components/periods/periods'
import { hosts } from './module'

const calls = service(hosts.comprehensiveEvaluationLocation)
type Figure = string | number | null

export interface IndexResult {
  id?: Figure
  totalScore?: Figure
  safetyScore?: Figure
  healthScore?: Figure
  growthScore?: Figure
  growthPoint?: Figure
  dataTime?: string | null
}

/** A reason why a score has lost points. */
export interface ScoreItem {
  itemName?: string | null
  itemScore?: Figure
}

/** Each list has one value for each time in `xdata`. */
export interface ScoreCourse {
  /**
   * The position in the list links a value to its time, so the lists mustn't be filtered or sorted
   * one by one.
   */
  xdata?: (string | number)[] | null
  comprehensiveScore?: Figure[] | null
  safetyValue?: Figure[] | null
  healthValue?: Figure[] | null
  growthValue?: Figure[] | null
  growthIntegral?: Figure[] | null
}

const FAILURE = '加载失败'
const quiet = { doLoading: false, silent: true }
/**
 * Shared by both kinds of reasons. An answer without a list becomes an empty one, so callers can
 * loop over it directly.
 */
async function itemsOf(call: ReturnType<typeof calls.get<{ mineItemDescriptionList?: ScoreItem[] | null } | null>>) {
  return (await dataOf(call, FAILURE, { anyCode: true })).mineItemDescriptionList ?? []
}

export const comprehensiveEvaluationApi = {
  async getLastIndexResult() {
    const call = calls.get<Bare<IndexResult | null>>(path`/pitmon-index/indexResult/getLastIndexResult`)
    return bareOf(call, FAILURE)
  },
  getItemsSafetyScore: (pid: Figure) =>
    itemsOf(calls.get(path`/pitmon-index/indexResultDemeritPointDetail/getItemsSafetyScore`, { pid }, quiet)),
  getItemsHealthScore: (pid: Figure) =>
    itemsOf(calls.get(path`/pitmon-index/indexResultDemeritPointDetail/getItemsHealthScore`, { pid }, quiet)),

  /** Days have an address of their own, whose answer comes in an envelope. */
  getCourse({ kind: requiredTime, value: dateTime }: Period): Promise<ScoreCourse | null> {
    // A period's `kind` and `value` are renamed here, and both addresses take the same two
    // parameters.
    const query = { dateTime, requiredTime }
    if (requiredTime === 'day')
      return dataOf(calls.get<ScoreCourse | null>(path`/pitmon-index/sendmsg`, query), FAILURE, { anyCode: true })
    // Every kind but "day" ends here, where the answer is bare.
    return bareOf(calls.get<Bare<ScoreCourse | null>>(path`/pitmon-index/indexResult/getChart`, query), FAILURE)
  },
}
