/*
 * Picks dates in the two fields of a span and checks how one moves and limits the other. A pick is
 * played by an event from the inner `DateChoice`: the first is the start, the second the end. The
 * clock stands still on 2026-12-23, which is "today" in the expected dates.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import DateChoice from './DateChoice.vue'
import DateSpan from './DateSpan.vue'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 11, 23, 10) })
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * The Swedish locale writes a local day as "2026-12-23", the form that the props have.
 */
const day = (date?: Date) => date?.toLocaleDateString('sv')

// After the rules come the picked start, the expected end and the latest day that the end may
// have. Two days after 12-22 would be 12-24, so the end stops at today, 12-23.
it.each([
  ['stays, and can lie a year later', { longest: 365 }, '2026-12-10', '2026-12-23', '2027-12-10'],
  ['follows by two days', { follows: 2 }, '2026-12-10', '2026-12-12', '2026-12-12'],
  ['follows to today at most', { follows: 2 }, '2026-12-22', '2026-12-23', '2026-12-23'],
  ['follows, and can be moved on', { follows: 6, longest: 365 }, '2026-12-10', '2026-12-16', '2027-12-10'],
  ['follows to today, and no further', { follows: 6, longest: 365 }, '2026-12-20', '2026-12-23', '2026-12-23'],
])('the end %s', async (_, rules, start, end, latest) => {
  // Writes the end back as a parent with `v-model` would.
  const span = mount(DateSpan, {
    props: { start: '2026-12-23', end: '2026-12-23', ...rules, 'onUpdate:end': (end) => span.setProps({ end }) },
  })
  const [first, second] = span.findAllComponents(DateChoice)
  first?.vm.$emit('update:modelValue', start)
  await span.vm.$nextTick()
  expect(second?.props()).toMatchObject({ modelValue: end })
  expect([day(second?.props('minDate')), day(second?.props('maxDate'))]).toEqual([start, latest])
})

it('holds the end to a start that was there before, until that is taken back', async () => {
  const span = mount(DateSpan, { props: { start: '2026-12-10', end: '2026-12-12', follows: 2 } })
  const limits = () => {
    const [, second] = span.findAllComponents(DateChoice)
    return [day(second?.props('minDate')), day(second?.props('maxDate'))]
  }
  // Nothing was picked yet: these limits come from the props alone.
  expect(limits()).toEqual(['2026-12-10', '2026-12-12'])
  await span.setProps({ start: '', end: '' })
  expect(limits()).toEqual(['2026-12-23', '2026-12-23'])
})

it('takes the start along to an end that lies before it', () => {
  const span = mount(DateSpan, { props: { start: '2026-12-23', end: '2026-12-23', longest: 365 } })
  const [, second] = span.findAllComponents(DateChoice)
  second?.vm.$emit('update:modelValue', '2026-12-10')
  expect(span.emitted('update:start')).toEqual([['2026-12-10']])
})
