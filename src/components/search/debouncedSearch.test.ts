/*
 * Drives the debounced search by a faked clock and answers its searches by hand, so that an old
 * answer can arrive while the same words wait to be searched for again.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, nextTick } from 'vue'
import { useDebouncedSearch } from './debouncedSearch'

it('waits for the search of words that were typed anew, whatever became of their first one', async () => {
  vi.useFakeTimers()
  const answers: ((found: string[]) => void)[] = []
  const search = () => new Promise<string[]>((resolve) => answers.push(resolve))
  const { vm } = mount(defineComponent({ template: '<p />', setup: () => useDebouncedSearch(search, 500) }))
  const type = (words: string) => {
    vm.text = words
    return nextTick()
  }

  await type('红')
  vi.advanceTimersByTime(500)
  await type('红岩')
  await type('红')
  // This answers the first search for '红'. The words are the same again, yet the two changes since
  // have made it outdated.
  answers[0]?.([])
  await vi.advanceTimersByTimeAsync(499)
  // At 499 of 500 ms the second search hasn't begun, and the late answer must not have ended the
  // waiting.
  expect(vm.pending).toBe(true)
  await vi.advanceTimersByTimeAsync(1)
  answers[1]?.(['红岩煤矿'])
  await vi.advanceTimersByTimeAsync(0)
  expect([vm.pending, vm.results]).toEqual([false, ['红岩煤矿']])
})
