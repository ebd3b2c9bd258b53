/*
 * Turns a drilling task and its holes into ordered pairs of label and text. The order of the pairs
 * is that of the arrays, and the helpers of written.ts decide what stands for a missing value.
 */
import { dayPart } from '@/common/utils/textOf'
import type { DrillTask, TaskHole } from '../api'
import { written, writtenOrZero } from '../written'

type Facts = [label: string, value: string][]

/** What a crew does at a hole. */
const processStages: Record<string, string> = {
  StandardWork: '标准作业',
  Drilling: '打钻',
  DownTube: '下管',
  HoleSealing: '封孔',
  Other: '其他',
}

/**
 * Workers are joined with a comma, as in 'A,B', and one without a name leaves an empty place
 * between the commas.
 */
export const taskFacts = (task: DrillTask): Facts => [
  ['施工单位：', written(task.constructionUnit)],
  ['作业班次：', written(task.className)],
  ['施工时间：', written(dayPart(task.constructionDate))],
  ['班长：', written(task.constructionCaptain)],
  ['作业人员：', (task.workers ?? []).map(({ userName }) => userName ?? '').join()],
]

export const drillingFacts = (task: DrillTask): Facts => [
  ['钻孔类型：', written(task.holeType)],
  ['钻机型号：', written(task.machineType)],
  ['备注：', written(task.remark)],
]

/**
 * Only the two angles keep a 0; any other figure of 0 is written as '---'. A stage that
 * processStages doesn't list is looked up as undefined and also ends as '---'.
 */
export const holeFacts = (hole: TaskHole): Facts => [
  ['钻场', written(hole.drillSite)],
  ['钻孔位置', written(hole.holePosition)],
  ['倾角(°)', writtenOrZero(hole.holeObliquity)],
  ['方位角(°)', writtenOrZero(hole.holeAzimuth)],
  ['孔深(m)', written(hole.holeDistance)],
  ['孔径(mm)', written(hole.aperture)],
  ['钻杆规格', written(hole.poleSpecification)],
  ['开孔高度(m)', written(hole.bottom)],
  ['钻孔间距(m)', written(hole.holeSpace)],
  ['距中线(m)', written(hole.midline)],
  ['封孔方式', written(hole.sealType)],
  ['套管长度(m)', written(hole.pipeLength)],
  ['封孔长度(m)', written(hole.sealLength)],
  ['作业内容', written(processStages[String(hole.processStage)])],
]
