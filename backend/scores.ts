/*
 * Works out a mine's safety and health scores by taking points off 100 for what its condition
 * shows, keeps the reasons as lists without the items that cost nothing, and weighs both with a
 * fixed growth score into a total.
 */
import { conditionOf } from './conditions'
import type { Mine } from './world'

/** What takes points off a mine. Its home and the page that explains the score use the same list. */
interface Item {
  itemName: string
  itemScore: number
}

const sum = (items: Item[]) => items.reduce((total, { itemScore }) => total + itemScore, 0)

export function scoresOf(mine: Mine) {
  const { dangers, alarms, overtime } = conditionOf(mine)
  const safety: Item[] = [
    { itemName: '隐患整改不及时', itemScore: dangers },
    { itemName: '甲烷传感器报警处置不及时', itemScore: alarms / 2 },
    { itemName: '安全监控系统每月调校记录不全', itemScore: 1.5 },
  ].filter(({ itemScore }) => itemScore)
  const health: Item[] = [
    { itemName: `${overtime}人下井超时`, itemScore: 2 * overtime },
    { itemName: '人员定位数据中断超过30分钟', itemScore: 3 },
    { itemName: '调度室值班交接未签字', itemScore: 2 },
  ].filter(({ itemScore }) => itemScore)
  const safetyScore = 100 - sum(safety)
  const healthScore = 100 - sum(health)
  const growthScore = 80.5
  // The weights are 5, 4 and 1 in ten, and rounding before the division leaves one decimal: 98.5,
  // 95 and 80.5 give 953, so 95.3.
  const totalScore = Math.round(5 * safetyScore + 4 * healthScore + growthScore) / 10
  return { safety, health, safetyScore, healthScore, growthScore, growthPoint: 1260, totalScore }
}
