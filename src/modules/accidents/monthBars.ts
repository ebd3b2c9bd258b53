/*
 * Turns the first series of a chart answer into bars; an entry without a figure gets "-" in place
 * of a value.
 */
import { figureOf } from '@/common/utils/figureOf'
import { bars } from '@/components/charts/options'
import type { AccidentChartModel } from './api'

/**
 * A missing model, series or data gives an empty list.
 */
export const monthsOf = (model: AccidentChartModel | null | undefined) => model?.series?.[0]?.data ?? []

/** A year's accidents, month by month. */
export const monthBars = (model: AccidentChartModel) =>
  bars({
    name: '事故统计',
    width: 10,
    colour: '#f1594b',
    labels: monthsOf(model).map(({ label }) => `${label} 月`),
    values: monthsOf(model).map(({ value }) => figureOf(value) ?? '-'),
  })
