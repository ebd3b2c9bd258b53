/*
 * Describes a task plan as data: titled parts whose figures pair a label with the plan's field,
 * and a function that writes its period.
 */
import { dayPart } from '@/common/utils/textOf'
import type { TaskPlan } from '../api'

export interface PlanPart {
  title: string
  /**
   * Since the field is a key of TaskPlan, a misspelt one fails the type check.
   */
  figures: [label: string, field: keyof TaskPlan][]
}

/** What a plan is made of. */
export const planParts: PlanPart[] = [
  {
    title: '钻孔计划',
    figures: [
      ['预计施工时间(天)：', 'constructionTimeLength'],
      ['预计钻孔数(个)：', 'boreholeNum'],
      ['预计进尺深度(m)：', 'advanceDepth'],
      ['预计套管进尺(m)：', 'drillingDepth'],
      ['冲煤量(t)：', 'coalWashingQuantity'],
      ['成孔率(%)：', 'vacancyRate'],
    ],
  },
  {
    title: '抽采计划',
    figures: [
      ['瓦斯抽采量(m³/min)：', 'extractionCapacity'],
      ['初始浓度测定孔数(个)：', 'initialHoleNum'],
      ['钻孔测定次数：', 'holeMeasureTimes'],
      ['抽采测定次数：', 'pumpingTimes'],
      ['风排测定次数：', 'airMeasureTimes'],
    ],
  },
]

/**
 * A plan from 2022-01-01 without an end reads '2022-01-01至'.
 */
export const periodOf = ({ startTime, endTime }: Pick<TaskPlan, 'startTime' | 'endTime'>) =>
  `${dayPart(startTime)}至${dayPart(endTime)}`
