import { isTrue } from '@/common/utils/isTrue'
import type { CheckPlan, Figure } from '../api'
import { written } from '../written'

/** How far along its face a plan drills. */
export const positionOf = ({ checkPosition }: CheckPlan, unit = 'm') => written(checkPosition, unit)

const yesOrNo = (flag?: Figure) => ({ 1: '是', true: '是', 0: '否', false: '否' })[String(flag)]

const purposes: Record<string, string> = {
  MustExplore: '有掘必探',
  EmptyAndWater: '探放老空水',
  structure: '探构造',
  Other: '其他',
}

const LEADER = '0'
const DRILLER = '1'
const namesOf = ({ planUsers }: CheckPlan, type: string) =>
  (planUsers ?? []).flatMap(({ workUserName, personType }) => (String(personType) === type && workUserName) || [])

/** What a plan says of itself, title by title. */
export function factsOf(plan: CheckPlan): [title: string, value: string | undefined][] {
  const { drillingAnomaly, encryptedDrilling } = plan
  return [
    ['探测位置:', positionOf(plan)],
    ['预计探水时间:', plan.predictionDate ?? ''],
    ['施工单位:', plan.workOrgName ?? ''],
    ['班组长:', namesOf(plan, LEADER).join('')],
    ['施钻人:', namesOf(plan, DRILLER).join(' ')],
    ['班次:', plan.classNoName ?? ''],
    // Another purpose is a code that says nothing to anybody: its place stays empty.
    ['钻探目的:', purposes[String(plan.drillingItem)] ?? ' '],
    ['是否有物探异常:', yesOrNo(drillingAnomaly)],
    ...(isTrue(drillingAnomaly) ? [['是否加密钻探:', yesOrNo(encryptedDrilling)] as [string, string | undefined]] : []),
  ]
}
