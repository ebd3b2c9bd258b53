/*
 * Mounts the sign-in place with a mocked map whose two ways of finding a position, the map service
 * and the satellites, are set anew by the tests that need them. The first tests follow the
 * position from there to the text on the page and on to the form. The others cover a search that
 * doesn't end, a refused permission and a place handed over in the query.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import { routeLocationKey, routerKey } from 'vue-router'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import type { MapPoint } from '@/components/map/mineMap'
import { signInForTest, startForTest } from '@/testing'
import PlaceMap from './PlaceMap.vue'
import SignInPlace from './SignInPlace.vue'

const HERE = { longitude: 102.71, latitude: 25.62 }
/**
 * A position of 0, 0 is an answer, not an error, yet it has to count as none.
 */
const NOWHERE = { longitude: 0, latitude: 0 }
const map = {
  mark: vi.fn(),
  destroy: vi.fn(),
  getCurrentPoint: vi.fn<() => Promise<MapPoint>>(),
  getCurrentPointByGPS: vi.fn<() => Promise<MapPoint>>(),
  // The longitude in the name shows which point was looked up.
  getCurrentLocation: async ({ longitude }: MapPoint) => `石湾村${longitude}`,
}
vi.mock('@/components/map/createMineMap', () => ({ createMineMap: async () => map }))

// The app is started before the sign-in, once for all tests here.
beforeAll(async () => {
  await startForTest('center')
  await signInForTest('何志强')
})

/**
 * A query with a place stands for coming back from the choice; an empty one makes the page look
 * for the position itself.
 */
async function open(query: Record<string, string> = {}, insists = true) {
  const provide = { [routerKey as symbol]: router, [routeLocationKey as symbol]: { query } }
  const home = mount(SignInPlace, {
    props: {
      opened: 0,
      openedText: '',
      count: 0,
      choicePath: '/slenc/signIn/map',
      formPath: '/slenc/signIn/Add',
      insists,
    },
    global: { provide },
  })
  await flushPromises()
  return home
}
/**
 * A function, so that the rejected promise is made only when it is asked for and has somebody to
 * handle it.
 */
const lost = () => Promise.reject(new Error('定位失败'))

// Satellites come second, where the service fails or answers 0, 0. The last case has insists set
// to false: satellites would know the place, but they must not be asked.
it.each([
  ['the map service', async () => HERE, lost, '石湾村102.71'],
  ['the satellites where the service finds nothing', lost, async () => HERE, '石湾村102.71'],
  ['the satellites where the service has no position', async () => NOWHERE, async () => HERE, '石湾村102.71'],
  ['nobody', lost, async () => NOWHERE, '定位失败'],
  ['the map service alone', lost, async () => HERE, '定位失败', false],
])('learns the place from %s', async (_, byService, bySatellites, shown, insists = true) => {
  map.getCurrentPoint.mockImplementation(byService)
  map.getCurrentPointByGPS.mockImplementation(bySatellites)
  const home = await open({}, insists)
  expect(home.get('p').text()).toContain(shown)
  // Mocked, so that the tap is counted without leaving the page.
  const push = vi.spyOn(router, 'push').mockResolvedValue(undefined)
  await home.get('.sign-in').trigger('click')
  await flushPromises()
  // Without a place the tap must not lead to the form.
  expect(push).toHaveBeenCalledTimes(shown === '定位失败' ? 0 : 1)
})

it('lets him leave while satellites are looked for', async () => {
  map.getCurrentPoint.mockImplementation(lost)
  // This promise never settles, so the page stays in the middle of its search.
  map.getCurrentPointByGPS.mockReturnValue(new Promise(() => {}))
  const home = await open()
  expect(home.get('p').text()).toContain('定位中')
  // A toast that blocks taps would hold him on the page as long as the search lasts.
  expect(toast.blocksTaps()).toBe(false)
})

it('asks again who has refused his position, and then leads him to the settings', async () => {
  // Checking and requesting both report a refusal, and do so through the callback at once.
  const answer = (_: string, tell: (status: object) => void) => tell({ hasPermission: false })
  const openSettings = vi.fn((_: string, opened: () => void) => opened())
  const plugins = {
    permissions: { checkPermission: answer, requestPermission: answer },
    settings: { open: openSettings },
  }
  vi.stubGlobal('cordova', { plugins })
  vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  const ask = vi.spyOn(dialog, 'ask').mockResolvedValue(true)
  const home = await open()
  // Without the permission there is no map to show.
  expect(home.findComponent(PlaceMap).exists()).toBe(false)
  // The tap asks again; as that is refused too, the dialog offers the settings.
  await home.get('.sign-in').trigger('click')
  await flushPromises()
  expect(ask).toHaveBeenCalledWith({ title: '前往设置', message: '是否前往设置开启定位权限' })
  expect(openSettings).toHaveBeenCalledWith('location', expect.anything(), expect.anything())
  vi.unstubAllGlobals()
})

it('keeps the name of a place that was chosen by hand', async () => {
  const home = await open({ lng: '102.72', lat: '25.63', address: '卫生所' })
  expect(home.get('p').text()).toContain('卫生所')
  // The query gives strings, but the map has to be given the longitude as a number.
  expect(map.mark).toHaveBeenLastCalledWith(expect.objectContaining({ longitude: 102.72 }))
})
