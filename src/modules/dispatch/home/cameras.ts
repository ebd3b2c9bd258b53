import { textOf } from '@/common/utils/textOf'
import { heidengApi, type MonitorPoint, readList } from '../api'
import { useFoundList } from '../pieces/foundList'

export const filters = [
  { value: 0, text: '全部', query: {} },
  { value: 1, text: '异常', query: { isAbnormal: '00' } },
  { value: 2, text: '待处置', query: { isHandle: '00' } },
  { value: 3, text: '关注', query: { attention: true } },
] as const

/** The status is "01", or 1 where the service sends a number. */
export const isOnline = ({ monitorStatus }: MonitorPoint) => textOf(monitorStatus).padStart(2, '0') === '01'

/** Small, because each row is a live stream. */
const PAGE_SIZE = 2

export function useCameras(userId: string) {
  /** Further pages are asked for with the words of the first page, not with what was typed since. */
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

    /** Changes the rows of the list to what is newer. */
    update(newsOf: (point: MonitorPoint) => Partial<MonitorPoint> | undefined) {
      const { list } = source
      list.rows = list.rows.map((point) => ({ ...point, ...newsOf(point) }))
    },
  }
}
