/*
 * Checks the order and the values of the bars with counts that come as text, as a number and as
 * null.
 */
import { expect, it } from 'vitest'
import { expertBars, inOrder } from './expertBars'

const types = [
  { indexName: '采矿', indexNum: '10', indexCode: 'CK' },
  { indexName: '通风', indexNum: null, indexCode: 'TF' },
  { indexName: null, indexNum: 2, indexCode: 7 },
  { indexName: '防治水', indexNum: '9', indexCode: 'FZS' },
]

// Numbers decide and not texts, so '9' stands before '10'. A null sorts as -1 and is drawn as '-'.
it('stands the types from few to many, with a gap where nobody knows', () => {
  const { yAxis, series } = expertBars(inOrder(types)) as {
    yAxis: { data: unknown }[]
    series: { data: { value: unknown }[] }[]
  }
  expect(yAxis[0]?.data).toEqual(['通风', '--', '防治水', '采矿'])
  expect(series[0]?.data.map(({ value }) => value)).toEqual(['-', 2, 9, 10])
})
