/*
 * Turns an acceptance record into ordered pairs of label and written value: what was reported, how
 * it compares with the design, and what was accepted. Figures may come as text or as numbers, and
 * a comparison that lacks a value gives the placeholder. Nothing here keeps state.
 */
import { differenceOf } from '@/common/utils/decimals'
import { figureOf } from '@/common/utils/figureOf'
import type { AcceptanceRecord, Figure } from '../api'
import { written, writtenFigure, writtenOrZero } from '../written'

type Facts = [label: string, value: string][]
type Pair = [one?: Figure, other?: Figure]

const MISSING = '---'

/** A depth of 0 is one that nobody has entered. */
export const depthOf = (depth?: Figure) => figureOf(depth) || undefined

/** Without one of its two values there is no difference. */
function deviation(...[one, other]: Pair) {
  // Compared with undefined and not tested for truth, since an angle of 0 is a real reading: 0
  // against 0 gives 0.
  if (figureOf(one) === undefined || figureOf(other) === undefined) return MISSING
  // The difference comes as text, and dropping its sign leaves the size: 59.9 against 60 gives
  // 0.1.
  return differenceOf(one, other).replace('-', '')
}

const CIRCLE = 360
/** The shorter way round: from 359° to 1° it is 2°. */
function turn(...azimuths: Pair) {
  const difference = deviation(...azimuths)
  // The placeholder becomes NaN here, which is not greater than 180, so it passes through
  // unchanged.
  return Number(difference) > CIRCLE / 2 ? deviation(CIRCLE, difference) : difference
}

/** How much of the designed depth was drilled. */
function completion(reported?: Figure, designed?: Figure) {
  const [done, whole] = [depthOf(reported), depthOf(designed)]
  // No division by 0 can happen, as depthOf turns 0 into undefined. 45 of 60 gives 75.00.
  return done && whole ? ((100 * done) / whole).toFixed(2) : MISSING
}

/** `reported` stands before the labels of both angles. */
export const reportFacts = (record: AcceptanceRecord, reported = ''): Facts => [
  ['汇报孔深：', writtenFigure(record.reportHoleDistance)],
  [`${reported}方位角：`, writtenOrZero(record.reportHoleAzimuth)],
  [`${reported}倾角：`, writtenOrZero(record.reportHoleObliquity)],
  ['钻探情况：', written(record.holeCondition)],
  ['施工单位：', written(record.constructionUnit)],
  ['汇报人：', written(record.reportUserName)],
  ['汇报班次：', written(record.reportClassName)],
  ['汇报时间：', written(record.reportTime)],
]

/**
 * Depths go through depthOf before they are compared, or a 0 that nobody entered would count as a
 * deviation of the whole depth. Angles go in as they are.
 */
export const analysisFacts = (record: AcceptanceRecord): Facts => [
  ['识别孔深：', writtenFigure(record.analysisHoleDistance)],
  ['方位角偏差：', turn(record.reportHoleAzimuth, record.holeAzimuth)],
  ['倾角偏差：', deviation(record.reportHoleObliquity, record.holeObliquity)],
  ['识别偏差', deviation(depthOf(record.reportHoleDistance), depthOf(record.holeDistance))],
  ['完成率(%)', completion(record.reportHoleDistance, record.holeDistance)],
]

export const acceptanceFacts = (record: AcceptanceRecord): Facts => [
  ['验收孔深：', writtenFigure(record.acceptanceHoleDistance)],
  ['验收意见：', written(record.acceptanceOpinion)],
  ['验收人：', written(record.acceptanceUserName)],
  ['验收时间', written(record.acceptanceTime)],
]
