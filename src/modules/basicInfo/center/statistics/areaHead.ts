import { shallowReactive } from 'vue'
import { dataOf, listOf } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { latestOnly } from '@/components/latestOnly'
import { type Area, basicInfoStatisticsApi, type Counts, type Title } from '../api'

export interface Head {
  /** The traits by which the mines can be counted. */
  titles?: Title[]
  counts?: Counts
}

const TITLES_FAILURE = '获取煤矿基础信息标题失败'

/** How many mines an area has, and the codes by which its mines can be counted further. */
export function useAreaHead(area: () => Area, kept: Head = {}) {
  const head = shallowReactive(kept)
  const ask = latestOnly()

  async function loadTitles() {
    head.titles = await listOf(basicInfoStatisticsApi.getTitle(), TITLES_FAILURE)
  }

  /** The code by which the service knows a trait. Without it, the service would count by something else. */
  async function codeOf(name: string) {
    const known = () => head.titles?.find(({ dictName }) => dictName === name)?.dictCode
    if (!known()) await loadTitles()
    const code = known()
    if (!code) throw new Error(TITLES_FAILURE)
    return code
  }

  /** Tells whether everything has loaded. */
  async function load() {
    const isLatest = ask()
    const tell = (error: unknown) => {
      if (isLatest()) toast.fail(error)
      return false
    }
    const haveTitles = await loadTitles().then(() => true, tell)
    if (!isLatest()) return false
    head.counts = undefined
    const call = basicInfoStatisticsApi.getRegionalStatisticsInfo(area())
    const haveCounts = await dataOf(call, '获取区域煤矿数以及对应指标的煤矿数失败').then((counts) => {
      if (isLatest()) head.counts = counts
      return true
    }, tell)
    return haveTitles && haveCounts
  }
  return { head, load, codeOf }
}
