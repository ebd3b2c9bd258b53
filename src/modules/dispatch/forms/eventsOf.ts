import type { CallOptions } from '@/common/request/service'
import { dateFormat } from '@/common/utils/dateFormat'
import { momentOf } from '@/common/utils/momentOf'
import { heidengApi, readList } from '../api'

/** All events at a point on the day of `moment`. An answer without a list only counts when its total is 0. */
export async function eventsOf(configId: string, moment: string | number, options?: CallOptions) {
  const dayTime = dateFormat(momentOf(moment), 'yyyy-M-d')
  const { list, total } = await readList(heidengApi.getDetails({ page: 1, pageSize: 9999, dayTime, configId }, options))
  if (!list && String(total) !== '0') throw new Error('请求失败')
  return list ?? []
}
