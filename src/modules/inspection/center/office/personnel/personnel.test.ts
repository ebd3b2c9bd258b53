/*
 * Checks the identity and phone validators row by row, then the round trip of a stored personnel
 * record through `draftOf` and `fileOf`. Both round-trip tests start from the same `stored`
 * record.
 */
import { expect, it } from 'vitest'
import { draftOf, fileOf } from './draft'
import { isCard, isMobile } from './identity'

// The first row gives a weighted sum of 167, and 167 % 11 is 2, the place of X in the check
// characters; a small x fails. The rows starting with 10 fail on the region, and 110105491331002
// fails on month 13.
it.each([
  ['11010519491231002X', true],
  ['11010519491231002x', false],
  ['110105194912310021', false],
  ['10010519491231002X', false],
  // Its weighted sum leaves 0.
  ['110105194912310011', true],
  ['110105491231002', true],
  ['100105491231002', false],
  ['110105491331002', false],
  ['', false],
])('checks the identity number "%s"', (number, passes) => {
  expect(isCard(number)).toBe(passes)
})

it.each([
  ['13800000001', true],
  ['12000000000', true],
  ['1380000000', false],
  ['23800000001', false],
  ['138000000012', false],
])('checks the phone number "%s"', (number, passes) => {
  expect(isMobile(number)).toBe(passes)
})

const stored = {
  uuid: 'p7',
  expertName: '何志强',
  expertPhone: '13800000003',
  expertIdCard: '11010519491231002X',
  postState: 0,
  expertEdu: '本科',
  educationCode: '2',
  provinceCode: '53',
  province: '云岭省',
  cityCode: '5391',
  city: '安川市',
  countyCode: '539101',
  county: '青石县',
}

it('sends an edited file as it came, but for what must not be changed', () => {
  const { expertPhone, expertIdCard, ...others } = stored
  expect(fileOf(draftOf(stored))).toMatchObject({ ...others, postState: '0', expertPhone: '', expertIdCard: '' })
})

it('leaves the county behind when somebody moves to a city without counties', () => {
  // The codes stop at the city, with no further part for a county.
  const moved = { ...draftOf(stored), cityAll: '0,53,5392', cityAllName: '全国-云岭省-临江市' }
  expect(fileOf(moved)).toMatchObject({
    provinceCode: '53',
    cityCode: '5392',
    city: '临江市',
    countyCode: '',
    county: '',
  })
})
