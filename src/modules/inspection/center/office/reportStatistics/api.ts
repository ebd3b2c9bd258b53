import { path } from '@/common/request/service'
import type { Figure } from '@/modules/inspection/shared/reportRecords'
import { type PageOf, slenc } from '../../api'
import type { PushItem } from '../../specialPush/api'

/** How many mines of a county have reported on a day, and how many reports of each kind came. */
export interface CountyCounts {
  orgId: string | number
  orgName?: string | null
  mineNum?: Figure
  reportNum?: Figure
  affirmNum?: Figure
  well?: Figure
  excavate?: Figure
  explosive?: Figure
  employing?: Figure
  electricity?: Figure
}

export interface SupervisedCount {
  orgId: string | number
  mineNum?: Figure
}

/** How many of the kinds of reports a mine has filed on a day, and how many of them are confirmed. */
export interface MineProgress {
  mineName?: string | null
  mineCode: string
  reportDate?: string | null
  reportNum?: Figure
  affirmNum?: Figure
}

export interface DayItem extends PushItem {
  type?: Figure
}

interface MineQuery {
  time: string
  orgId: string
  current: number
  size: number
  type: number
  status: number
}

const quiet = { doLoading: false }

export const slencSpecialStatApi = {
  index: (query: { date: string }) =>
    slenc.get<CountyCounts[] | null>(path`/vx-slen-c/slenSpecialPushItem/getStatistotics`, query, quiet),
  getMineNum: () =>
    slenc.get<SupervisedCount[] | null>(path`/vx-slen-c/slenItemMineRelation/getMineNumBySupervise`, undefined, quiet),
  getStatistoticsPage: (query: MineQuery) =>
    slenc.get<PageOf<MineProgress>>(path`/vx-slen-c/slenSpecialPushItem/getPushPages`, query),
  getStatistoticsDetails: (query: { time: string; mineCode: string }) =>
    slenc.get<DayItem[] | null>(path`/vx-slen-c/slenSpecialPushItem/getStatistoticsDetails`, query),
}
