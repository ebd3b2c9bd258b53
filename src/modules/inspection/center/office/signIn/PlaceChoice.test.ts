/*
 * Mounts the place choice with a stubbed map, router and route, and follows one failed search to a
 * tap on a nearby place.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { routeLocationKey, routerKey } from 'vue-router'
import type { NamedPoint } from '@/components/map/mineMap'
import PlaceChoice from './PlaceChoice.vue'

const clinic = { longitude: 102.711, latitude: 25.621, name: '卫生所' }
const map = {
  mark: () => {},
  destroy: () => {},
  getPlacesNear: async (_: object, words?: string): Promise<NamedPoint[]> => {
    if (words) throw new Error('未找到相关地点')
    return [clinic]
  },
}
// `vi.mock` is hoisted above the imports. The factory may still use `map`, as it is read only when
// `createMineMap` is called.
vi.mock('@/components/map/createMineMap', () => ({ createMineMap: async () => map }))

it('leads home with a place nearby, which a vain search leaves on offer', async () => {
  const push = vi.fn()
  const provide = {
    [routerKey as symbol]: { push },
    [routeLocationKey as symbol]: { query: { lng: '102.71', lat: '25.62' } },
  }
  const choice = mount(PlaceChoice, { global: { provide } })
  await flushPromises()
  vi.useFakeTimers()
  await choice.get('input').setValue('学校')
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  await choice.get('main .van-cell').trigger('click')
  // The coordinates are those of the clinic, as text, not the 102.71 and 25.62 of the route.
  const query = { lng: '102.711', lat: '25.621', address: '卫生所' }
  expect(push).toHaveBeenCalledWith({ path: '/slenc/signIn/index', query })
})
