import { settings } from '@/common/config/settings'
import { dataOf } from '@/common/request/unwrap'
import { isTrue } from '@/common/utils/isTrue'
import { firstPlace } from '@/modules/insurance/shared/regions'
import type { ZovUserInfo } from '@/modules/insurance/shared/user'
import { type Id, type Order, type OrderDetail, type Text, zovOrderApi } from '../../api'

export type LoadedOrder = OrderDetail & { servicePlan: Order }

export async function loadOrder(id: Id, failed = '获取数据失败!'): Promise<LoadedOrder> {
  const { servicePlan, ...detail } = await dataOf(zovOrderApi.getOrderDetail(id), failed, { ownText: true })
  if (!servicePlan) throw new Error(failed)
  return { ...detail, servicePlan }
}

/** Of this type, several experts meet at the mine, and the service asks for the profession and the focus of each. */
const SPECIAL_TYPE = '3004'
export const isSpecial = ({ serviceCode }: Order) => String(serviceCode ?? '').startsWith(SPECIAL_TYPE)

/** Some texts that nobody has written come as "null". */
export const written = (text?: Text) => (text && text !== 'null' ? text : '')

export type Action = 'start' | 'record' | 'end' | 'comment'

/** What the user may do with an order now. */
export function actionsOf({ code, contentCode, editPlanPhotoCode, servicePlan }: LoadedOrder): [Action, string][] {
  const inState: Record<string, [Action, string][] | undefined> = {
    待服务: [['start', '开始服务']],
    正在服务: [
      ['record', isTrue(editPlanPhotoCode) ? '上传服务内容和照片' : '编辑服务内容和照片'],
      ['end', '结束服务'],
    ],
  }
  const own = isTrue(code) ? inState[servicePlan.serviceState ?? ''] : undefined
  return [...(own ?? []), ...(isTrue(contentCode) ? ([['comment', '评论']] as [Action, string][]) : [])]
}

/** Whether he may write down what was done. */
export const mayRecord = (detail: LoadedOrder) => actionsOf(detail).some(([action]) => action === 'record')

/** What a user is asked before an order starts or ends; in one province that is more than a plain question. */
export function questionsOf(order: Order, user: ZovUserInfo) {
  const [province] = firstPlace(user)
  const isThere = Boolean(settings.insuranceProvince) && province === settings.insuranceProvince
  if (!isThere) return { start: 'plain', end: 'plain' } as const
  return isSpecial(order) ? ({ start: 'notes', end: 'opinion' } as const) : ({ start: 'pledge', end: 'plain' } as const)
}
