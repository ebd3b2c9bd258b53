/*
 * Checks that the bars and the address of the expert list use the same order of types, so that a
 * place in the chart finds the right code.
 */
import { expect, it } from 'vitest'
import { expertBars, expertsPath, inOrder } from './experts'

const types = [
  { indexName: '采矿', indexNum: '10', indexCode: 'CK' },
  { indexName: '通风', indexNum: null, indexCode: 'TF' },
  { indexName: null, indexNum: 2, indexCode: 7 },
  { indexName: '防治水', indexNum: '9', indexCode: 'FZS' },
]

it('stands the types from few to many, and hands over the place and the codes of that order', () => {
  const ordered = inOrder(types)
  const { yAxis, series } = expertBars(ordered) as {
    yAxis: { data: unknown }[]
    series: { data: { value: unknown }[] }[]
  }
  expect(yAxis[0]?.data).toEqual(['通风', '--', '防治水', '采矿'])
  expect(series[0]?.data.map(({ value }) => value)).toEqual(['-', 2, 9, 10])

  // Place 3 is 'CK' after sorting, though it comes first in the input, and the number 7 travels as
  // text.
  const query = new URLSearchParams(expertsPath('9001', ordered, 3).split('?')[1])
  expect([...query]).toEqual([
    ['orgCode', '9001'],
    ['index', '3'],
    ['list', '["TF","7","FZS","CK"]'],
  ])
})
