import { dayPart, textOf } from '@/common/utils/textOf'
import type { ZovUserInfo } from '@/modules/insurance/shared/user'
import type { NewOrder, OrderRow, ServiceTypes } from '../../api'
import type { Named } from '../../letters/letters'

export type OfferedType = NonNullable<ServiceTypes['existService']>[number]
export type OtherType = NonNullable<ServiceTypes['notexistService']>[number]

type Entries = Omit<NewOrder, 'servicePlanThirds' | 'servicePlanMines' | 'insureOrgId' | 'insureOrgName'>
/** An order as far as it is planned. */
export type Plan = Entries & { experts: Named[]; mines: Named[] }

/** The plan, and what was written beside it. */
export interface Draft {
  plan: Plan
  /** What is ticked in the selectors, whether it was taken over or not. */
  ticked: { experts: Named[]; mines: Named[] }
  /** The description of a type of service that is being added. */
  typeIntroduce: string
  sent?: NewOrder[]
}

export const emptyDraft = (): Draft => ({
  plan: {
    serviceType: '',
    serviceTypeCode: '',
    serviceContent: '',
    establishOrgTime: '',
    establishOrgEndTime: '',
    servicePlace: '',
    serviceText: '',
    experts: [],
    mines: [],
  },
  ticked: { experts: [], mines: [] },
  typeIntroduce: '',
})

/** Of this type, a service is for a single mine. */
const SINGLE = '3004'
export const isForOneMine = ({ serviceTypeCode }: Plan) => serviceTypeCode === SINGLE

/** The draft with another type of service, for which the chosen mines may be too many. */
export function withType(draft: Draft, { typeName, typeCode, typeIntroduce }: OfferedType): Draft {
  const plan = {
    ...draft.plan,
    serviceType: typeName ?? '',
    serviceTypeCode: String(typeCode),
    serviceContent: typeIntroduce ?? '',
  }
  if (!isForOneMine(plan)) return { ...draft, plan }
  const mines = plan.mines.length === 1 ? plan.mines : []
  return { ...draft, plan: { ...plan, mines }, ticked: { ...draft.ticked, mines } }
}

/** `dayProblem` says what is wrong with a day that the user has chosen. */
export const days = [
  {
    field: 'establishOrgTime',
    label: '服务开始日期',
    dayProblem: ({ establishOrgEndTime: end }: Plan, day: string) =>
      end && day > end ? '服务开始日期不可以在结束日期之后!' : '',
  },
  {
    field: 'establishOrgEndTime',
    label: '服务结束日期',
    dayProblem: ({ establishOrgTime: start }: Plan, day: string) =>
      day < start ? '服务结束日期不可以在开始日期之前!' : '',
  },
] as const

const needed: [keyof Plan, string][] = [
  ['serviceType', '请选择服务类别!'],
  ['establishOrgTime', '请选择服务开始日期!'],
  ['establishOrgEndTime', '请选择服务结束日期!'],
  ['servicePlace', '请输入服务地点!'],
  ['experts', '请选择服务专家!'],
  ['mines', '请选择服务煤矿!'],
  ['serviceText', '请输入服务详情!'],
]
const isEmpty = (entry: string | Named[]) => !(typeof entry === 'string' ? entry.trim() : entry).length

/** What the user has to fill in next, if anything. */
export const problemOf = (plan: Plan) => needed.find(([field]) => isEmpty(plan[field]))?.[1]

export const orderOf = ({ experts, mines, ...entries }: Plan, { orgCode, orgName }: ZovUserInfo): NewOrder => ({
  ...entries,
  servicePlanThirds: experts.map(({ id, name }) => ({ name, thirdCode: id })),
  servicePlanMines: mines.map(({ id, name }) => ({ name, orgCode: id })),
  insureOrgId: String(orgCode ?? ''),
  insureOrgName: orgName ?? '',
})

/** What a list tells of an order: when, by whom and where, but not who has planned it. */
const toldOf = (order: Omit<OrderRow, 'uuid'>) =>
  JSON.stringify([
    dayPart(order.establishOrgTime),
    dayPart(order.establishOrgEndTime),
    order.servicePlanThirds?.map(({ thirdCode }) => textOf(thirdCode)).sort(),
    order.servicePlanMines?.map(({ orgCode }) => textOf(orgCode)).sort(),
  ])
export const isLike = (order: NewOrder, row: OrderRow) => toldOf(order) === toldOf(row)
