/*
 * Checks that thinning a long run of counts keeps its single highest one, even where that count
 * arrives as text.
 */
import { expect, it } from 'vitest'
import { peopleCurve } from './peopleCurve'

it('loses no peak of a month, and draws few of its counts', () => {
  const points = Array.from({ length: 8600 }, (_, index) => ({
    time: '2026-12-23 08:00:00',
    timeCount: index === 4321 ? '97' : 60,
  }))
  const [series] = peopleCurve(points).option.series as { data: number[][] }[]
  expect(series?.data).toContainEqual([4321, 97])
  expect(series?.data.length).toBeLessThan(400)
})
