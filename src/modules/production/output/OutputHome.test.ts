/*
 * Mounts the output screen with its two calls spied on, one answered and the other left pending
 * for good, so that each test sees only the part it is about.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { type MineOutputReal, outputApi } from './api'
import OutputHome from './OutputHome.vue'

// 123456 tons are 12.3456 times ten thousand, written 12.35; 30 tons are 0.003, too little for two
// decimals, hence <0.01. A 0 stays a 0, while a missing figure reads --.
it.each<[MineOutputReal, string]>([
  [{ transmissionState: '0', monthForecast: 123456, omOutputDay: 3456.7 }, '正常传输状态12.35万吨月预警3456.7吨日产量'],
  [{ transmissionState: null, monthForecast: 30, omOutputDay: 0 }, '--传输状态<0.01万吨月预警0吨日产量--月产量'],
])('writes %o as %s', async (real, text) => {
  vi.spyOn(outputApi, 'getOutputReal').mockResolvedValue({ data: { code: 0, data: real } } as never)
  vi.spyOn(outputApi, 'getRealOutputBarChart').mockReturnValue(new Promise(() => {}) as never)
  const home = mount(OutputHome, {
    global: { stubs: { VxScrollNumber: { props: ['value'], template: '{{ value }}' } } },
  })
  await flushPromises()
  expect(home.get('.figures').text().replace(/\s/g, '')).toContain(text)
})

it('draws the bars that come without a code', async () => {
  vi.spyOn(outputApi, 'getOutputReal').mockReturnValue(new Promise(() => {}) as never)
  vi.spyOn(outputApi, 'getRealOutputBarChart').mockResolvedValue({ data: { data: [{ time: 1, value: 9 }] } } as never)
  const home = mount(OutputHome, { global: { stubs: { ChartsBase: true } } })
  await flushPromises()
  expect(home.find('.bars charts-base-stub').exists()).toBe(true)
})
