/*
 * Runs the list of faces against spied calls to check how the status requests follow the faces
 * shown. The tests that mount it replace `workSurfaceStatus` before `open`, which waits for the
 * first answers; the last test calls `teamsOf` directly and mounts nothing.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import { productionTrendsApi, type WorkSurfaceRecord } from '../api'
import { kindAt, teamsOf } from '../faceKinds'
import FaceList from './FaceList.vue'

const answer = (data: unknown, code = 0) => Promise.resolve({ data: { code, data } }) as never
const faces = [{ workSurfaceName: '1201' }, { workSurfaceName: '1203' }]
const signals: AbortSignal[] = []
beforeEach(() => {
  signals.length = 0
  vi.spyOn(toast, 'fail').mockReturnValue()
  vi.spyOn(productionTrendsApi, 'productionHomePage').mockReturnValue(answer(faces))
})
enableAutoUnmount(afterEach)

async function open() {
  const list = mount(FaceList)
  await flushPromises()
  return { list, tab: (place: number) => list.findAll('[role=tab]')[place] }
}

it('gives up what it asked about faces that are no longer shown', async () => {
  vi.spyOn(productionTrendsApi, 'workSurfaceStatus').mockImplementation((_, signal) => {
    signals.push(signal)
    return new Promise(() => {}) as never
  })
  const { list, tab } = await open()
  // Collects the status requests still unaborted at the moment the next list is asked for. It must
  // stay empty: the aborts have to come before that call, not after its answer.
  const waitsBehind: AbortSignal[] = []
  vi.mocked(productionTrendsApi.productionHomePage).mockImplementationOnce(() => {
    waitsBehind.push(...signals.filter(({ aborted }) => !aborted))
    return answer(faces)
  })
  await tab(1)?.trigger('click')
  await flushPromises()
  expect(waitsBehind).toEqual([])
  // Two faces make two requests per tab: the first tab's pair is aborted, the second's runs on
  // until the unmount.
  expect(signals.map(({ aborted }) => aborted)).toEqual([true, true, false, false])
  list.unmount()
  expect(signals.every(({ aborted }) => aborted)).toBe(true)
})

it('says once that the states are unknown, and asks again where the faces stay', async () => {
  const offline = () => Promise.reject(new Error('offline'))
  const ask = vi.spyOn(productionTrendsApi, 'workSurfaceStatus').mockImplementation(offline)
  const { list, tab } = await open()
  // Both faces fail, yet one toast is all that shows.
  expect(toast.fail).toHaveBeenCalledOnce()
  expect(list.text()).toContain('1203')

  ask.mockReturnValue(answer({ ssStatusCode: 1, ssStatusName: '正在生产' }))
  // The second tab's list fails to load, so the first tab's faces stay. Their states are still
  // unknown and are asked for again, under type 1 as before.
  vi.mocked(productionTrendsApi.productionHomePage).mockImplementationOnce(offline)
  await tab(1)?.trigger('click')
  await flushPromises()
  expect(ask).toHaveBeenLastCalledWith({ type: 1, workSurfaceName: '1203' }, expect.anything())
  expect(list.text()).toContain('正在生产')
})

it.each<[WorkSurfaceRecord, kind: number, string]>([
  [{ staffList: null }, 2, '皮带 未配置'],
  [{ staffList: [{ num: 3 }] }, 2, '皮带队 3'],
  [{ staffList: [{ deptName: '运输队', num: '' }] }, 2, '运输队 0'],
  [{ staffList: [{ deptName: '综采队' }] }, 0, '综采队 --'],
])('of %o it tells the team of a face', (face, kind, text) => {
  const [team] = teamsOf(face, kindAt(kind))
  expect(`${team?.name} ${team?.isUnset ? '未配置' : team?.count}`).toBe(text)
})
