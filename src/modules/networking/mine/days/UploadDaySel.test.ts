import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import DateChoice from '@/components/DateChoice.vue'
import { lastWeek } from './days'
import UploadDaySel from './UploadDaySel.vue'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 2, 10, 15) })
  vi.spyOn(toast, 'hint').mockReturnValue()
})
afterEach(() => {
  vi.useRealTimers()
})

const week = { start: '2024-03-03', end: '2024-03-09' }
it('begins with the seven days before today', () => expect(lastWeek()).toEqual(week))

async function choose(which: 'start' | 'end', day: string) {
  const picker = mount(UploadDaySel, {
    props: {
      modelValue: { start: '2024-01-02', end: '2024-03-05' },
      'onUpdate:modelValue': (modelValue) => picker.setProps({ modelValue }),
    },
  })
  const [start, end] = picker.findAllComponents(DateChoice)
  const choice = which === 'start' ? start : end
  choice?.vm.$emit('update:modelValue', day)
  await picker.vm.$nextTick()
  return { start: start?.props('modelValue'), end: end?.props('modelValue') }
}

it.each([
  ['a start takes the end back to yesterday', 'start', '2024-03-06', { start: '2024-03-06', end: '2024-03-09' }],
  ['an end may lie months after the start', 'end', '2024-03-09', { start: '2024-01-02', end: '2024-03-09' }],
] as const)('%s', async (_, which, day, shown) => {
  expect(await choose(which, day)).toEqual(shown)
  expect(toast.hint).not.toHaveBeenCalled()
})

it.each([
  ['a start on the end', 'start', '2024-03-05', week],
  ['a start that no end could follow', 'start', '2024-03-09', week],
  ['an end on the start', 'end', '2024-01-02', { start: '2024-01-02', end: '2024-03-05' }],
] as const)('refuses %s', async (_, which, day, shown) => {
  expect(await choose(which, day)).toEqual(shown)
  expect(toast.hint).toHaveBeenCalledWith('起止时间相同')
})
