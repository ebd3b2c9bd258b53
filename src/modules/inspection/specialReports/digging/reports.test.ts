/*
 * Mounts the forms for a new and a corrected digging report and checks how the day's length and
 * the cumulative length follow each other. Both tests read the two figures through `shown`, so
 * every expectation is a pair in the order day, cumulative. The first replaces the service's
 * workfaces with lengths per day, the second passes a stored report as props.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import * as dialog from '@/common/dialog'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import { specialReportApi } from '../api'
import PeriodField from '../reports/PeriodField.vue'
import CorrectedReport from './CorrectedReport.vue'
import NewReport from './NewReport.vue'

await startForTest('mine')
beforeAll(() => signInForTest('陈永福'))

type Screen = ReturnType<typeof mount>
const fieldOf = (form: Screen, label: string) =>
  form
    .findAll('.van-field')
    .find((field) => field.text().includes(label))
    ?.find<HTMLInputElement>('input, textarea')
const shown = (form: Screen) => ['今日掘进长度', '累计掘进长度'].map((label) => fieldOf(form, label)?.element.value)

it('keeps the figures typed before a day was chosen, and drops those of one day for another only if told to', async () => {
  const lengths: Record<string, number> = { '2026-03-04': 200, '2026-03-05': 207 }
  // Without a chosen day the lookup finds nothing, so the face starts from 100.
  vi.spyOn(specialReportApi, 'getWorkfacesInfo').mockImplementation(async (day = '') => {
    const csDesignList = [{ workfaceName: '3101', designLength: 300, driveLength: lengths[day] ?? 100 }]
    return { data: { code: 0, data: { csDesignList } } } as never
  })
  const form = mount(NewReport, { attachTo: document.body })
  const choose = (day: string) => form.getComponent(PeriodField).vm.$emit('update:modelValue', day)
  await vi.waitFor(() => expect(shown(form)).toEqual(['', '100']))
  await fieldOf(form, '今日掘进长度')?.setValue('5')
  choose('2026-03-04')
  // The typed 5 outlives the choice and is added to that day's 200.
  await vi.waitFor(() => expect(shown(form)).toEqual(['5', '205.00']))

  const ask = vi.spyOn(dialog, 'ask').mockResolvedValue(false)
  choose('2026-03-05')
  await vi.waitFor(() => expect(ask).toHaveBeenCalled())
  expect(form.getComponent(PeriodField).props('modelValue')).toBe('2026-03-04')
  expect(shown(form)).toEqual(['5', '205.00'])
  ask.mockResolvedValue(true)
  choose('2026-03-05')
  // The typed figure is gone, so 207 appears as the service gave it, without the two decimals of a
  // calculated sum.
  await vi.waitFor(() => expect(shown(form)).toEqual(['', '207']))
  form.unmount()
})

it('catches up with the lengths of a correction whose session ended within a field', async () => {
  const face = { workfaceName: '3101', designLength: 300, dayDriveLength: 5, driveLength: 105, remainLength: 195 }
  const props = { pid: '7', report: { reportDate: '2026-03-04', pickWFaces: [face] } }
  const form = mount(CorrectedReport, { props, attachTo: document.body })
  await fieldOf(form, '今日掘进长度')?.setValue('8')
  // Typing alone leaves the cumulative length at 105; it is calculated once the field is left.
  expect(shown(form)).toEqual(['8', '105'])
  await useAuthorization().logout(true)
  form.unmount()
  await signInForTest('陈永福')
  const restored = mount(CorrectedReport, { props, attachTo: document.body })
  // The restored form makes up for that: 8 - 5 = 3 more, and 105 + 3 gives 108.00.
  expect(shown(restored)).toEqual(['8', '108.00'])
  restored.unmount()
})
