/*
 * Plays visits to a list and to folding panels by mounting and unmounting them while the router's
 * history moves beneath. A push opens a new entry; a hand-made `popstate` event puts an older
 * entry's state back, whose position and `forward` decide whether the next mount restores or
 * starts afresh. Nothing resets the store or the history between tests.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, toRef } from 'vue'
import { router } from '@/common/router/router'
import { field, moduleStore } from '@/common/store/moduleStore'
import FoldingPanels from '../FoldingPanels.vue'
import { notKept, useKeptState } from './keptState'

const useList = moduleStore('SomeList', {
  list: field('SET_LIST', notKept),
})

const List = defineComponent({
  setup() {
    return useKeptState<{ rows: number[] }>(toRef(useList(), 'list'))
  },
  template: '<div />',
})

const { history } = router.options
function stepBack(state: object) {
  window.dispatchEvent(new PopStateEvent('popstate', { state }))
}

it('a list is as it was for the step back from a detail, and new for every other visit', () => {
  const first = mount(List)
  expect(first.vm.kept).toBeUndefined()
  first.vm.keep({ rows: [1, 2] })
  first.unmount()
  const listEntry = history.state
  history.push('/detail')
  // `listEntry` was read before the push and has no `forward` yet; without it this mount would
  // count as a new visit.
  stepBack({ ...listEntry, forward: '/detail' })
  const second = mount(List)
  expect(second.vm.kept).toMatchObject({ rows: [1, 2] })
  second.unmount()

  // The second mount took the pair out of the store and kept nothing new, so the same entry now
  // yields nothing.
  expect(mount(List).vm.kept).toBeUndefined()
})

it('a list that stands twice in the history gets each of its states back', () => {
  const entries: object[] = []
  function openOver(rows: number[]) {
    const list = mount(List)
    expect(list.vm.kept).toBeUndefined()
    list.vm.keep({ rows })
    list.unmount()
    entries.push(history.state)
    history.push('/detail')
  }
  openOver([1])
  history.push('/list')
  openOver([2])
  // Newest first: the second list kept the first one's pair as its `before`, so mounting for [2]
  // puts that pair back, where the next step finds [1].
  for (const rows of [[2], [1]]) {
    stepBack({ ...entries.pop(), forward: '/detail' })
    const list = mount(List)
    expect(list.vm.kept).toMatchObject({ rows })
    list.unmount()
  }
})

it('panels stand open again for the step back from what they hold, and for no other visit', async () => {
  const openPanels = async (tapped: number[]) => {
    const panels = mount(FoldingPanels, { props: { panels: ['A', 'B', 'C'], titleOf: String } })
    for (const place of tapped) await panels.findAll('button')[place]?.trigger('click')
    const open = panels.findAll('button').map((button) => button.attributes('aria-expanded') === 'true')
    panels.unmount()
    return open
  }
  history.push('/panels')
  expect(await openPanels([0, 2])).toEqual([false, false, true])
  const entry = history.state
  history.push('/detail')
  stepBack({ ...entry, forward: '/detail' })
  expect(await openPanels([])).toEqual([false, false, true])
  // The position is the same, but `forward` is missing, so what the panels left there is ignored.
  stepBack(entry)
  expect(await openPanels([])).toEqual([true, false, false])
})
