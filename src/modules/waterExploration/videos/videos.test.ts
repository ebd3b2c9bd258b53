/*
 * Checks the pure helpers behind the video screen: the window of mileages, their order and the
 * text of drilling times.
 */
import { expect, it } from 'vitest'
import type { MileageVideoGroup } from '../api'
import { besideFrom, chosenFirst, drillingTime } from './videos'

it('shows the current mileage with the next two below the player, or the last three', () => {
  const from = (count: number) => Array.from({ length: count }, (_, place) => besideFrom(place, count))
  // With five mileages and three beside the player, place 4 gives min(4, 2) = 2; with one mileage,
  // min(0, -2) is raised to 0.
  expect([from(5), from(4), from(3), from(1)]).toEqual([[0, 1, 2, 2, 2], [0, 1, 1, 1], [0, 0, 0], [0]])
})

it('begins with what there is to see of the chosen mileage, and leaves all others in their order', () => {
  const videoItems = [{ videoUrl: '/1.mp4' }]
  const groups: MileageVideoGroup[] = [
    { surveyWaterMileage: 540, videoItems },
    { surveyWaterMileage: 420, videoItems },
    { surveyWaterMileage: 300, videoItems: null },
    { surveyWaterMileage: '420', videoItems: [] },
  ]
  // Groups 1 and 3 both read as 420米处. Reversed they are 3, 1, then the one with videos moves
  // ahead.
  const order = chosenFirst(groups, '420米处').map((group) => groups.indexOf(group))
  expect(order).toEqual([1, 3, 0, 2])
})

it.each([
  ['2023-05-06T07:08:09.000Z', '2023-05-06T08:00:00', '2023-05-06 07:08:09 - 2023-05-06 08:00:00'],
  ['2023-05-06T07:08:09.000Z', null, undefined],
])('tells drilling times as the mine wrote them', (start, end, text) => {
  expect(drillingTime(start, end)).toBe(text)
})
