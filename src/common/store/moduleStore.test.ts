/*
 * Drives one sample store with a field for each way of keeping: in memory, in a local document and
 * for the whole run. Setters write to both memory and document, while a reset touches memory
 * alone.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { computed } from 'vue'
import { dbLocal } from '../storage/moduleDb'
import { field, local, moduleStore, wholeRun } from './moduleStore'
import { store } from './store'

const MINE = { moduleKey: 'MINE' }
const first = { rows: [] as string[] }

const useList = moduleStore(
  'List',
  {
    kept: field('SET_KEPT', first),
    area: field('SET_AREA', '全部', local(MINE, 'area')),
    mode: field('SET_MODE', 'list', wholeRun),
  },
  (store) => ({
    title: computed(() => `${store.area} ${store.kept.rows.length}`),
    choose: (area: string) => store.SET_AREA(area),
  }),
)

/**
 * A new Pinia makes the next `useList()` build its fields afresh and register in place of the
 * former module. The local documents stay open, so they alone carry values over.
 */
const restart = () => setActivePinia(createPinia())
beforeEach(restart)

it('keeps what a field says in the document, and finds it again after a restart', () => {
  const list = useList()
  list.choose('青石县')
  list.SET_KEPT({ rows: ['宏远煤矿'] })
  expect(list.title).toBe('青石县 1')
  expect(dbLocal(MINE).dbGet('area')).toBe('青石县')

  restart()
  expect(useList()).toMatchObject({ area: '青石县', kept: { rows: [] } })
})

it('goes back to the first values with all others, but for those of the whole run', () => {
  const list = useList()
  // The push reaches only the copy made of `first`; without that copy the reset would bring the
  // changed rows back.
  list.kept.rows.push('changed in place')
  list.SET_MODE('map')
  list.SET_AREA('河湾县')
  store.resetFields()
  expect(list).toMatchObject({ area: '全部', mode: 'map', kept: { rows: [] } })
  expect(first.rows).toEqual([])
})

it('has every store module that has a part in a logout do it', () => {
  const clear = vi.fn()
  // The call at the end matters, as a module registers only on its first use.
  moduleStore('Jobs', {}, () => ({ clear }))()
  useList()
  store.clear()
  expect(clear).toHaveBeenCalledTimes(1)
})
