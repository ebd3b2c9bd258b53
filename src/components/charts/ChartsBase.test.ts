/*
 * Mounts the chart component over a mocked chart and checks the calls that reach it, for options
 * with and without something to draw, while loading and on unmounting.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import ChartsBase from './ChartsBase.vue'

/**
 * `vi.mock` is moved above the imports, so the object that it uses has to be hoisted as well. Both
 * tests share it.
 */
const chart = vi.hoisted(() => ({
  on: vi.fn(),
  resize: vi.fn(),
  setOption: vi.fn(),
  clear: vi.fn(),
  showLoading: vi.fn(),
  hideLoading: vi.fn(),
  dispose: vi.fn(),
}))
vi.mock('./echarts', () => ({ init: () => chart }))

it('keeps what it shows until it gets an option with something to draw, and then shows only that', async () => {
  const first = { series: [{ type: 'line' }] }
  const view = mount(ChartsBase, { props: { option: first } })
  await flushPromises()
  // No series, a series that isn't a list and an empty list all count as nothing to draw.
  for (const option of ['', {}, { title: {} }, { series: 'x' }, { series: [] }]) {
    await view.setProps({ option: option as { series: [] } })
  }
  // `notMerge` makes the library drop the former option instead of merging the new one into it.
  expect(chart.setOption.mock.calls).toEqual([[first, { notMerge: true }]])

  await view.setProps({ option: { series: [{ type: 'bar' }] } })
  expect(chart.setOption).toHaveBeenCalledTimes(2)
  view.unmount()
  expect(chart.dispose).toHaveBeenCalled()
})

it('shows nothing of what was drawn before while the next is on its way', async () => {
  const view = mount(ChartsBase, { props: { option: { series: [{ type: 'line' }] }, loading: false } })
  await flushPromises()
  expect(chart.clear).not.toHaveBeenCalled()
  await view.setProps({ loading: true })
  expect(chart.clear).toHaveBeenCalled()
})
