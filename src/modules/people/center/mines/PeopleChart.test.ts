import { mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import SpanRow from '@/components/periods/SpanRow.vue'
import PeopleChart from './PeopleChart.vue'

afterEach(() => vi.useRealTimers())

it('leads from a short span to the last three days, and never to one that has not begun', async () => {
  vi.useFakeTimers({ now: new Date('2026-05-20T10:00:00') })
  const chart = mount(PeopleChart, { props: { mineCode: '1' }, global: { stubs: { LoadedRecord: true } } })
  const row = chart.getComponent(SpanRow)
  const span = () => [row.props('start'), row.props('end')]
  const last = ['2026-05-17 10:00', '2026-05-20 10:00']
  expect(span()).toEqual(last)
  await row.vm.$emit('update:start', '2026-05-18 08:00')
  await row.vm.$emit('update:end', '2026-05-19 08:00')
  expect(span()).toEqual(['2026-05-18 08:00', '2026-05-19 08:00'])
  await row.vm.$emit('on')
  expect(span()).toEqual(last)
})
