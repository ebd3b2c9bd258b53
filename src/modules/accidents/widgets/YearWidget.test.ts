/*
 * Checks the yearly total, in which "2" and 1 add up to 3 and a month without a value adds
 * nothing.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import YearWidget from './YearWidget.vue'

// Data without a series counts as 0, no data as "--".
it.each([
  [{ series: [{ data: [{ label: 1, value: '2' }, { label: 2 }, { label: 3, value: 1 }] }] }, '3'],
  [{}, '0'],
  [undefined, '--'],
])('counts the accidents of %j as %s', (data, total) => {
  const resData = { accidentChartReq: { data: { code: 0, data } } }
  const widget = mount(YearWidget, { props: { resData }, global: { stubs: { ChartsBase: true } } })
  expect(widget.get('strong').text()).toBe(total)
})
