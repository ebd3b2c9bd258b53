/*
 * Unfolds a block of one sensor whose trend request keeps failing, then taps the failure notice:
 * the tap must send a second request and must not also emit `open`.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { productionTrendsApi } from '../api'
import ReadingBlock from './ReadingBlock.vue'

it('tries a trend again without leading away to the curve', async () => {
  const ask = vi.spyOn(productionTrendsApi, 'getTransducerLine').mockImplementation(() => Promise.reject(new Error()))
  const block = mount(ReadingBlock, { props: { sensors: [{ ssTransducerCode: 'A01' }], hasCurves: true } })
  await block.get('.fold-button').trigger('click')
  await flushPromises()
  await block.get('li .van-notice-bar').trigger('click')
  await flushPromises()
  expect(ask).toHaveBeenCalledTimes(2)
  expect(block.emitted('open')).toBeUndefined()
})
