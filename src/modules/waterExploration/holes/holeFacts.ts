/*
 * Turns the record of a hole into labelled facts for its design, report, video recognition and
 * acceptance. Raw values pass through measured, which adds the unit, and depths go through
 * roundData first, so a missing one ends as empty text without a unit. deviationsOf does the
 * arithmetic on figures read by orZero, and recognitionFacts puts its results beside the
 * recognised depth. The index into depthColours has to follow the order of that list.
 */
import { figureOf } from '@/common/utils/figureOf'
import type { Figure, HoleDetail, Text } from '../api'
import { resolveTanshuiFileUrl } from '../documents/fileUrl'
import { depthColours, roundData } from './depths'

/**
 * Values may be null or undefined: names, times and remarks are passed on as they came, without a
 * fallback.
 */
export interface HoleFact {
  label: string
  value?: Figure
  colour?: string
  /** A photo of the instrument that the value was read from. */
  photo?: string | null
}

/** Unlike a depth, an angle may be 0. */
export const measured = (value: unknown, unit: string) => ((value ?? '') === '' ? '' : `${value}${unit}`)
/**
 * 12.25 becomes "12.3米"; for 0 roundData gives empty text, and measured then leaves out the unit.
 */
const depth = (value: unknown) => measured(roundData(value), '米')
/**
 * The text "null" would otherwise be resolved as if it were a path.
 */
const photoAt = (path?: Text) => (path === 'null' ? null : resolveTanshuiFileUrl(path))

/**
 * Takes off what floating point leaves behind: 4.1 - 4.5 is -0.4 again.
 */
const rounded = (figure: number) => Math.round(100 * figure) / 100
/** In hundredths of a percent. Multiplying before dividing keeps 0.3 m of 3.2 m from being rounded down. */
const shareOf = (part: number, whole: number) => Math.round((10_000 * part) / whole)
const orZero = (value: unknown) => figureOf(value) ?? 0
/** The shorter way round: 359° drilled for 1° is 2° off. */
const turned = (degrees: number) => (Math.abs(degrees) > 180 ? degrees - 360 * Math.sign(degrees) : degrees)

/**
 * A status that is empty or 0 says nothing, and the condition then stands alone; otherwise the two
 * are joined without a stray comma.
 */
function conditionOf({ holeStatus, holeCondition }: HoleDetail) {
  const isSaid = (value: unknown) => !['', '0'].includes(String(value ?? ''))
  return isSaid(holeStatus) ? [holeStatus, holeCondition].filter(isSaid).join(',') : holeCondition
}

/** How far the hole is from its design, and its video from the report; nothing of what was not reported. */
export function deviationsOf(hole: HoleDetail) {
  // A reported 0 counts as not reported here, though reportFacts still shows the angle as "0°".
  const azimuth = orZero(hole.reportHoleAzimuth)
  const dip = orZero(hole.reportHoleObliquity)
  const reported = orZero(hole.reportHoleDistance)
  const planned = orZero(hole.planHoleDistance)
  // The dip is held against the designed angle plus that of the coal: 4.1 - (3 + 1.5) gives -0.4°.
  // A share is a whole number in which 10,000 is everything, so 48.5 m seen of 50 m reported is
  // 9,700 - 10,000 = -300, or -3%. Completion stays a number, since recognitionFacts compares it
  // with 100; without a planned depth it is 0, which avoids dividing by zero.
  return {
    azimuth: azimuth ? `${rounded(turned(azimuth - orZero(hole.holeAzimuth)))}°` : '',
    dip: dip ? `${rounded(dip - (orZero(hole.holeObliquity) + orZero(hole.coalAngle)))}°` : '',
    recognition: reported ? `${(shareOf(orZero(hole.analysisHoleDistance), reported) - 10_000) / 100}%` : '',
    completion: planned ? shareOf(reported, planned) / 100 : 0,
  }
}

export const designFacts = (hole: HoleDetail): HoleFact[] => [
  { label: '设计孔深:', value: depth(hole.planHoleDistance), colour: depthColours[0] },
  { label: '设计方位角:', value: measured(hole.holeAzimuth, '°') },
  { label: '设计垂直角:', value: measured(hole.holeObliquity, '°') },
  { label: '孔径:', value: measured(hole.holeDiam, 'mm') },
  { label: '套管长度:', value: measured(hole.casingLength, '米') },
  { label: '套管直径:', value: measured(hole.casingDiam, 'mm') },
]

export const reportFacts = (hole: HoleDetail): HoleFact[] => [
  { label: '汇报孔深:', value: depth(hole.reportHoleDistance), colour: depthColours[1] },
  { label: '方位角:', value: measured(hole.reportHoleAzimuth, '°'), photo: photoAt(hole.holeAzimuthUrl) },
  { label: '倾角:', value: measured(hole.reportHoleObliquity, '°'), photo: photoAt(hole.holeObliquityUrl) },
  { label: '煤层倾角:', value: measured(hole.coalAngle, '°') },
  { label: '钻探情况:', value: conditionOf(hole) },
  { label: '施工单位:', value: hole.workOrgName },
  { label: '钻机高度:', value: measured(hole.height, '米') },
  { label: '汇报人:', value: hole.reportUserName },
  { label: '汇报班次:', value: hole.reportClassNumValue },
  { label: '汇报时间:', value: hole.reportTime },
  { label: '异常类型:', value: hole.abnormalType },
  { label: '异常地点:', value: hole.abnormalLocation },
]

/**
 * 99.98% still has the colour of danger; 100% and more have the good one.
 */
export function recognitionFacts(hole: HoleDetail): HoleFact[] {
  const { azimuth, dip, recognition, completion } = deviationsOf(hole)
  return [
    { label: '识别孔深:', value: depth(hole.analysisHoleDistance), colour: depthColours[2] },
    { label: '方位角偏差:', value: azimuth },
    { label: '垂直角偏差:', value: dip },
    { label: '识别偏差:', value: recognition },
    { label: '完成率:', value: `${completion}%`, colour: completion < 100 ? 'var(--danger)' : 'var(--good)' },
  ]
}

export const acceptanceFacts = (hole: HoleDetail): HoleFact[] => [
  { label: '验收孔深:', value: depth(hole.holeDistance), colour: depthColours[3] },
  { label: '验收意见:', value: hole.remark },
  { label: '验收人:', value: hole.userName },
  { label: '验收时间:', value: hole.checkTime },
]
