/*
 * A zero is a value and keeps its unit; a missing figure shows dashes without one.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import FigureRow from './FigureRow.vue'

it.each([
  [0, '0个'],
  [86.33333333333333, '86.33个'],
  [null, '--'],
  [undefined, '--'],
])('shows %s as "%s"', (value, text) => {
  const row = mount(FigureRow, { props: { figures: [{ label: '正在报警', value, unit: '个', colour: 'red' }] } })
  expect(row.get('dd').text()).toBe(text)
})
