/*
 * Checks on two sample provinces which codes `areaOf` gives for a place, and how `ownArea`
 * shortens the user's first place to his depth before it asks `areaOf`.
 */
import { expect, it } from 'vitest'
import { areaOf, ownArea, type Place } from './regions'
import type { Province } from './user'

/**
 * Numbers and strings are mixed on purpose of the `Code` type, so the expected texts also show
 * that each code is turned into a string.
 */
const city = (cityCode: string | number, ...counties: string[]) => ({
  cityCode,
  countys: counties.map((countyCode) => ({ countyCode })),
})
const regions: Province[] = [
  { provCode: 530000, citys: [city('530900', '530921', '530922'), city(530500)] },
  { provCode: '500000', citys: [city('500100')] },
]
/**
 * Joins six fields into one text, where an empty field leaves two bars side by side:
 * '530921||530000' is a county, no `provCodeCQ`, then the province.
 */
const listed = ({ provList, cityList, countyList, provCodeCQ, provCode, cityCode }: ReturnType<typeof areaOf>) =>
  [provList, cityList, countyList, provCodeCQ, provCode, cityCode].join('|')

// '500000' fills the fourth field only for the empty place; once a province is chosen, that field
// is empty.
it.each<[Place, string]>([
  [[], '530000,500000|530900,530500,500100||500000||'],
  [['530000'], '530000|530900,530500|||530000|'],
  [['530000', '530500'], '530000|530500|||530000|530500'],
  [['530000', '530900', '530922'], '530000|530900|530922||530000|530900'],
])('asks for the place %j with the codes %s', (place, codes) => expect(listed(areaOf(regions, place))).toBe(codes))

it.each([
  [0, '530000,500000|530900,530500,500100||500000||'],
  ['1', '530000|530900,530500|||530000|'],
  [2, '530000|530900|||530000|530900'],
  [3, '530000|530900|530921||530000|530900'],
])('gives a user who reaches down to %j his own region', (depth, codes) => {
  // Depth 2 keeps 530000 and 530900 of the first place and drops the county 530921; depth 0 drops
  // all three and so means every region.
  const area = ownArea({ depth, onLineRegion: regions })
  expect(area && listed(area)).toBe(codes)
})

it('gives no region to a user of whom nothing is known', () => {
  // A missing depth gives undefined, whereas a known depth without regions still gives a filter,
  // with empty lists.
  expect(ownArea({ onLineRegion: regions })).toBeUndefined()
  expect(ownArea({ depth: 0, onLineRegion: null })).toMatchObject({ provList: '', provCodeCQ: '' })
})
