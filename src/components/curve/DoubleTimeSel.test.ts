/*
 * Mounts the selector of a time window with the clock held still, and checks which window it shows
 * and emits. The tests drive it by clicking the step buttons, by emitting from its two date
 * fields, or through the setters on its instance. They rely on a span of three days and on an end
 * that never passes the held clock.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import DateField from '../form/DateField.vue'
import DoubleTimeSel from './DoubleTimeSel.vue'

beforeEach(() => {
  // Month 11 is December. The 30 seconds lie beyond what the selector shows, so they tell a limit
  // of exactly now from one cut to the minute.
  vi.useFakeTimers({ now: new Date(2026, 11, 23, 10, 0, 30) })
})
afterEach(() => {
  vi.useRealTimers()
})

function open(props = {}) {
  const selector = mount(DoubleTimeSel, { props: { button: true, ...props } })
  const shown = () => selector.text().match(/\d{4}-\d\d-\d\d \d\d:\d\d/g)
  // Emits straight from the field, 0 for the start and 1 for the end, so no picker has to open;
  // the tick lets the new window render before it is read.
  const choose = async (which: 0 | 1, moment: string) => {
    selector.findAllComponents(DateField)[which]?.vm.$emit('update:modelValue', moment)
    await selector.vm.$nextTick()
  }
  const events = () => Object.keys(selector.emitted()).filter((name) => /change|before|after/.test(name))
  return {
    selector,
    shown,
    choose,
    events,
    step: (name: string) => selector.find(`[aria-label=${name}]`).trigger('click'),
  }
}
const latest = ['2026-12-20 10:00', '2026-12-23 10:00']

it('steps by its span, and never past now', async () => {
  const { shown, step, selector } = open()
  expect(shown()).toEqual(latest)
  await step('更早')
  await step('更早')
  expect(shown()).toEqual(['2026-12-14 10:00', '2026-12-17 10:00'])
  await step('更晚')
  expect(selector.emitted('after')).toEqual([['2026-12-17 10:00', '2026-12-20 10:00']])
  await step('更晚')
  expect(shown()).toEqual(latest)
})

it('leads from a short window to what follows it', async () => {
  const { shown, step, selector } = open()
  // The window lasts 75 minutes, yet the step neither shifts by that nor keeps it: the old end,
  // 08:45, becomes the start of a full three days.
  selector.vm.setStartTime('2026-12-10 07:30')
  selector.vm.setEndTime('2026-12-10 08:45')
  await step('更晚')
  expect(shown()).toEqual(['2026-12-10 08:45', '2026-12-13 08:45'])
})

// In the second case three days would end on 12-22 at 22:00, but the end goes on to now, so this
// window is longer than the span.
it.each([
  ['a start takes the end along', 0, '2026-12-13 08:00', ['2026-12-13 08:00', '2026-12-16 08:00']],
  ['a start close to now reaches to now', 0, '2026-12-19 22:00', ['2026-12-19 22:00', '2026-12-23 10:00']],
  ['an end in the future is refused', 1, '2026-12-23 10:05', latest],
  ['an end before the start is refused', 1, '2026-12-20 09:00', latest],
  ['an end within the window is taken', 1, '2026-12-22 09:00', ['2026-12-20 10:00', '2026-12-22 09:00']],
] as const)('%s', async (_, which, moment, window) => {
  const { shown, choose } = open()
  await choose(which, moment)
  expect(shown()).toEqual(window)
})

it('tells of nothing when start and end are the same minute', async () => {
  const { selector, choose } = open()
  // Counted beforehand, since mounting may already have emitted; only a further event would fail
  // the test.
  const before = selector.emitted('changeEndTime')?.length
  await choose(1, '2026-12-20 10:00')
  expect(selector.emitted('changeEndTime')?.length).toBe(before)
})

// Three days from 12-22 08:00 would reach 12-25, so there the limit is now, with its seconds.
it.each([
  ['2026-12-10 08:00', new Date(2026, 11, 13, 8)],
  ['2026-12-22 08:00', new Date(2026, 11, 23, 10, 0, 30)],
])('offers an end within a span from the restored start %s, but none after now', async (start, latest) => {
  const { selector } = open()
  selector.vm.setStartTime(start)
  await selector.vm.$nextTick()
  expect(selector.findAllComponents(DateField)[1]?.props('maxDate')).toEqual(latest)
})
