/*
 * Mounts the choice of a place with a mocked map and a mocked router, searches for words and taps
 * on the first place on offer. Whether the place was found nearby or by the words, its own
 * coordinates and name must go back to the home path as a query.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { routeLocationKey, routerKey } from 'vue-router'
import { toast } from '@/common/toast'
import type { NamedPoint } from '@/components/map/mineMap'
import PlaceChoice from './PlaceChoice.vue'

const clinic = { longitude: 102.711, latitude: 25.621, name: '卫生所' }
const getPlacesNear = vi.fn<(point: object, words?: string) => Promise<NamedPoint[]>>()
const map = { mark: () => {}, destroy: () => {}, getPlacesNear }
// The mock is hoisted above the constants, but map is read only when createMineMap is called, and
// by then it is set.
vi.mock('@/components/map/createMineMap', () => ({ createMineMap: async () => map }))

it.each([
  ['nearby, which a vain search leaves on offer', false],
  ['that was searched for, where nobody could tell what lies around', true],
])('leads home with a place %s', async (_, isSearched) => {
  // Just one kind of question finds something: with words where isSearched is true, without them
  // where it is false. The other fails.
  getPlacesNear.mockImplementation(async (_, words) => {
    if (Boolean(words) !== isSearched) throw new Error('未找到相关地点')
    return [clinic]
  })
  // A real toast would still be fading when the page of the test is gone.
  vi.spyOn(toast, 'fail').mockReturnValue()
  const replace = vi.fn()
  // These are the keys under which vue-router injects its router and route, so no real router is
  // needed.
  const provide = {
    [routerKey as symbol]: { replace },
    [routeLocationKey as symbol]: { query: { lng: '102.71', lat: '25.62' } },
  }
  const choice = mount(PlaceChoice, { props: { homePath: '/slenc/signIn/index' }, global: { provide } })
  await flushPromises()
  // Faked only now, after the mount has settled, so that the pause of the search can be run out at
  // once.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await choice.get('input').setValue('学校')
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  await choice.get('main .van-cell').trigger('click')
  // The query holds strings, and 102.711 is the clinic's longitude, not the 102.71 that the page
  // was opened with.
  const query = { lng: '102.711', lat: '25.621', address: '卫生所' }
  expect(replace).toHaveBeenCalledWith({ path: '/slenc/signIn/index', query })
})
