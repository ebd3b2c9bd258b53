/*
 * Replays taps on lettered rows and compares what stays ticked, and in which order.
 */
import { expect, it } from 'vitest'
import { type Named, toggled } from './letters'

it.each([
  { onlyOne: false, taps: 'CAB', left: 'CAB' },
  { onlyOne: false, taps: 'CABA', left: 'CB' },
  { onlyOne: false, taps: 'ABA', left: 'B' },
  { onlyOne: true, taps: 'AB', left: 'B' },
  { onlyOne: true, taps: 'ABB', left: '' },
])('taps on $taps leave $left, with one alone: $onlyOne', ({ onlyOne, taps, left }) => {
  // With "CABA" the second A takes the first away, which leaves "CB".
  const ticked = [...taps].reduce((ticked, id) => toggled(ticked, { id, name: id }, onlyOne), [] as Named[])
  expect(ticked.map(({ id }) => id).join('')).toBe(left)
})
