import { expect, it } from 'vitest'
import { typeBars } from './problemTypes'

it('draws no bar for a count that nobody knows', () => {
  const bars = typeBars([
    { err_type_name: '数据缺失', err_type_count: '12' },
    { err_type_name: null, err_type_count: null },
    { err_type_name: '数据越限', err_type_count: 0 },
  ])
  expect((bars.series as { name: string; data: unknown }[]).map(({ name, data }) => [name, data])).toEqual([
    ['1-数据缺失', [[0, 12]]],
    ['2-未知类型', [[1, '-']]],
    ['3-数据越限', [[2, 0]]],
  ])
})
