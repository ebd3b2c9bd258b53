/*
 * Lets a sensor's row stand over midnight under a faked clock and checks that the date joins the
 * time once the reading is from yesterday.
 */
import { mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import type { TransducerRecord } from './sensors'

afterEach(() => vi.useRealTimers())

it('tells the time alone only on the day of the reading, also on a screen that stands over midnight', async () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 4, 23, 59, 30) })
  // today.ts starts its interval as it loads, so modules are loaded afresh after the clock has
  // been faked.
  vi.resetModules()
  const { default: SensorRow } = await import('./SensorRow.vue')
  const sensor = { cs_date_timeStr: '2026-03-04 23:58:07', ssTransducerValueStr: '0.3' } as TransducerRecord
  const row = mount(SensorRow, {
    props: { sensor, loadTrend: async () => [] },
    global: { stubs: { DrawnInView: true } },
  })
  const said = () => row.findAll('.value small').map((part) => part.text())
  expect(said()).toEqual(['23:58:07'])
  // From 23:59:30 this leads to 00:00:30 on the next day.
  vi.advanceTimersByTime(60_000)
  await nextTick()
  expect(said()).toEqual(['2026-03-04', '23:58:07'])
})
