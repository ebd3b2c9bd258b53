import { dataOf } from '@/common/request/unwrap'
import { type AreaSearchList, listsOf } from '@/modules/insurance/shared/regions'
import { zovInsureApi } from '../api'

/** What the policies and claims of a region and year come to: one answer for both subjects. */
export const loadInsurance = (area: AreaSearchList, year: string) =>
  dataOf(zovInsureApi.getInsureStatics({ year, ...listsOf(area) }), '获取数据失败!', { ownText: true })
