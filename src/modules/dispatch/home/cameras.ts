import { textOf } from '@/common/utils/textOf'
import { heidengApi, type MonitorPoint, readList } from '../api'
import { useFoundList } from '../pieces/foundList'

/** Of which points the list tells. */
export const filters = [
  { value: 0, text: '全部', query: {} },
  { value: 1, text: '异常', query: { isAbnormal: '00' } },
  { value: 2, text: '待处置', query: { isHandle: '00' } },
  { value: 3, text: '关注', query: { attention: true } },
] as const

/** As a number, "01" has lost its zero. */
export const isOnline = ({ monitorStatus }: MonitorPoint) => textOf(monitorStatus).padStart(2, '0') === '01'

/** Each row is a live stream. */
const PAGE_SIZE = 2

/** The watched cameras, narrowed by a filter and by words. */
export function useCameras(userId: string) {
  /** Later pages belong to what the first was asked for, whatever has been typed since. */
  let query: { allLike?: string } = {}
  const { source, persons } = useFoundList((page) =>
    readList(heidengApi.getVideoList({ page, pageSize: PAGE_SIZE, userId, ...query })),
  )
  return {
    source,
    persons,

    search(filter: number, allLike?: string) {
      query = { ...filters[filter]?.query, allLike }
      return source.restart()
    },

    /** Takes over what is newer than the list's answer. */
    update(newsOf: (point: MonitorPoint) => Partial<MonitorPoint> | undefined) {
      const { list } = source
      list.rows = list.rows.map((point) => ({ ...point, ...newsOf(point) }))
    },
  }
}
