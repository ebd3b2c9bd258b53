/*
 * Builds a year's service orders from their position in the list, the present day and the experts
 * given. The other functions work on that array: one averages the ratings, one decides whether an
 * order is a person's work, and one moves reviewed orders on by changing them in place, so whoever
 * holds the array sees the new state.
 */
import { daysBefore, dayText } from '../../clock'
import { nameOf } from '../../staff'
import { type Mine, mines, type Person, serviceFirm, type World } from '../../world'
import type { Expert } from './experts'
import type { Photo } from './files'

export interface OrderExpert {
  /**
   * The expert's uuid, which isWorkOf compares with a person's id; empty when the list had no
   * expert for the order.
   */
  thirdCode: string
  thirdPartyOrg: string
  /**
   * Until the service is over, ordersOf fills this and checkFocus with the text 'null', not with
   * the value null.
   */
  profession: string | null
  checkFocus: string | null
}
export interface Comment {
  corpName: string
  expertName: string
  serviceResult: number
  serviceContent: string
}

export interface Order {
  uuid: string
  serviceCode: string
  serviceType: string
  serviceTypeCode: string
  serviceState: '待审核' | '待服务' | '正在服务' | '服务完成'
  establishOrgTime: string
  establishOrgEndTime: string
  insureOrgCode: string
  insureOrgName: string
  servicePlace: string
  serviceContent: string
  serviceText: string | null
  mines: Mine[]
  experts: OrderExpert[]
  photos: Photo[]
  signature?: Photo
  comments: Comment[]
  /** When a planned order is through its review, which takes the service a moment. */
  reviewedAt?: number
}

export const insurers = [
  { orgCode: 'B01', orgName: '云岭财产保险安川分公司' },
  { orgCode: 'B02', orgName: '南疆安责险共保体' },
]

export interface ServiceKind {
  typeCode: string
  typeName: string
  typeIntroduce: string
}
/** The last one needs an expert's signature for each profession. */
export const serviceKinds: ServiceKind[] = [
  {
    typeCode: '3001',
    typeName: '安全教育培训',
    typeIntroduce: '对煤矿从业人员开展安全知识培训，提高安全意识和操作技能。',
  },
  { typeCode: '3002', typeName: '隐患排查治理', typeIntroduce: '协助煤矿排查生产安全事故隐患，提出治理建议。' },
  { typeCode: '3004', typeName: '专家现场会诊', typeIntroduce: '组织专家到煤矿井下现场，对重大风险和隐患进行会诊。' },
]
export const otherKinds = [
  { dictCode: '3003', dictName: '应急演练' },
  { dictCode: '3005', dictName: '安全标准化辅导' },
]

/**
 * With 60 orders the oldest starts 3 + 6 * 55 = 333 days ago; more than 65 would reach back beyond
 * a year.
 */
const COUNT = 60

/** A year's orders, some of which still run or wait. */
export function ordersOf(world: World, experts: Expert[]): Order[] {
  const today = dayText(world.now())
  return Array.from({ length: COUNT }, (_, index) => {
    const kind = serviceKinds[index % serviceKinds.length] as ServiceKind
    const mine = mines[index % mines.length] as Mine
    // Only the first four orders are unfinished; from index 4 on the lookup finds nothing and the
    // order counts as complete.
    const state = (['待审核', '待服务', '待服务', '正在服务'] as const)[index] ?? '服务完成'
    // A negative count lies ahead: index 0 starts in three days, index 3 today. Finished orders
    // step back six days at a time, with index 4 three days ago, so that its two-day span has also
    // ended.
    const start = daysBefore(today, index < 4 ? index - 3 : 3 + 6 * (index - 4))
    const insurer = insurers[index % 2] as (typeof insurers)[0]
    const isOver = state === '服务完成'
    // The first one can sign in, and has the work that waits.
    const [expert] = index < 6 ? experts : experts.slice(index % 20)
    return {
      uuid: `dd-${index + 1}`,
      serviceCode: `${kind.typeCode}${start.replaceAll('-', '')}${String(index + 1).padStart(3, '0')}`,
      serviceType: kind.typeName,
      serviceTypeCode: kind.typeCode,
      serviceState: state,
      establishOrgTime: start,
      establishOrgEndTime: daysBefore(start, -2),
      insureOrgCode: insurer.orgCode,
      insureOrgName: insurer.orgName,
      servicePlace: mine.address,
      serviceContent: kind.typeIntroduce,
      serviceText: isOver ? '查看了采掘工作面和主要硐室，现场反馈隐患并提出整改建议。' : null,
      mines: [mine],
      experts: [
        {
          thirdCode: expert?.uuid ?? '',
          thirdPartyOrg: expert?.expert_name ?? nameOf(index),
          profession: isOver ? '采矿' : 'null',
          checkFocus: isOver ? '顶板管理、采掘接续' : 'null',
        },
      ],
      photos: [],
      comments:
        isOver && index % 3
          ? [
              {
                corpName: mine.shortName,
                expertName: expert?.expert_name ?? '',
                serviceResult: index % 5 ? 5 : 4,
                serviceContent: '专家工作认真，建议切合实际。',
              },
            ]
          : [],
    }
  })
}

/** How the mines rate these services, of 5 points; nothing without a comment. */
export function ratingOf(orders: Order[]) {
  const given = orders.flatMap(({ comments }) => comments.map(({ serviceResult }) => serviceResult))
  // Without the length check an empty list would divide 0 by 0 and give NaN. Ratings of 5, 5 and 4
  // give about 4.67.
  return given.length ? given.reduce((sum, points) => sum + points, 0) / given.length : undefined
}

/** Whether an order is the work of this person. */
export const isWorkOf = (order: Order, { id, org, duty }: Person) =>
  org === serviceFirm.code && (duty.includes('经理') || order.experts.some(({ thirdCode }) => thirdCode === id))

/** Planned orders wait for their experts once their review is over. */
export function review(orders: Order[]) {
  // Nothing here runs on a timer, so an order moves on only when this is called. One without
  // reviewedAt stays in review, and a second call changes nothing more.
  for (const order of orders)
    if (order.serviceState === '待审核' && order.reviewedAt && order.reviewedAt <= Date.now())
      order.serviceState = '待服务'
}
