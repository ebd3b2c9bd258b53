/*
 * Mounts the acceptance view with a record that has drilling, tube and sealing videos, and follows
 * which address the player is given. A spy set before each test answers for the whole drilling
 * videos, and is overridden once where a late or refused answer is wanted.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { appConfig } from '@/common/config/appConfig'
import { toast } from '@/common/toast'
import VideoPlayer from '@/components/video/VideoPlayer.vue'
import { startForTest } from '@/testing'
import { type AcceptanceRecord, gasApi } from '../api'
import { hosts } from '../module'
import AcceptanceView from './AcceptanceView.vue'

const record: AcceptanceRecord = {
  procedures: [{ id: 'first' }, { id: 'second', isHistory: 'true' }],
  tubeProcedure: { tubeVideoUrl: 'tube', videoList: ['pipe1', 'pipe2'] },
  sealingVideoUrl: '/sealing',
}
/**
 * The url repeats the id that was asked for, so the address played tells which drilling work it
 * belongs to.
 */
const wholeOf = (id: unknown) => ({ data: { data: { url: id, videoList: ['rod1', 'rod2'] } } }) as never
/**
 * A function, because the spy is put in place only before each test; vi.mocked changes the type
 * alone.
 */
const ask = () => vi.mocked(gasApi.getDrillHoleVideoList)

beforeAll(() => startForTest())
beforeEach(() => {
  vi.spyOn(gasApi, 'getDrillHoleVideoList').mockImplementation((id) => Promise.resolve(wholeOf(id)))
})
enableAutoUnmount(afterEach)

async function openVideos() {
  const view = mount(AcceptanceView, { props: { record }, attachTo: document.body })
  const tap = async (text: string, place = 0) => {
    // Several buttons can share a text; `place` counts among them in document order.
    await view
      .findAll('[role=tab], button')
      .filter((button) => button.text() === text)
      [place]?.trigger('click')
    await flushPromises()
  }
  await flushPromises()
  await tap('钻孔视频')
  const source = () => view.getComponent(VideoPlayer).props('source')
  // Cuts off the host, which leaves "sealing" of the path /sealing.
  const plays = () => source()?.url?.replace(`${appConfig.getHost(hosts.gasHost)}/`, '')
  return { tap, source, plays }
}

it('begins each view of the media anew, and each video that is chosen again', async () => {
  const { tap, source, plays } = await openVideos()
  const seen = [plays()]
  // The first 2 is a rod and the last one a pipe, as the tube videos are open by then.
  const steps = [['2'], ['钻孔视频', 1], ['查看完整视频', 1], ['封孔回水视频'], ['下管视频'], ['2']] as const
  for (const [text, place] of steps) {
    await tap(text, place)
    seen.push(plays())
  }
  expect(seen).toEqual(['first', 'rod2', 'first', 'second', 'sealing', 'tube', 'pipe2'])

  // Choosing the same part again has to give the player a new source object, though its address is
  // the same.
  const before = source()
  await tap('2')
  expect([plays(), source() === before]).toEqual(['pipe2', false])
})

it('keeps the rod that was chosen when a whole video comes late, or not at all', async () => {
  const { tap, plays } = await openVideos()
  let arrive = () => {}
  // Stays pending until `arrive` is called, which is after rod 1 has been chosen.
  ask().mockReturnValueOnce(new Promise<never>((resolve) => (arrive = () => resolve(wholeOf('second')))))
  await tap('查看完整视频', 1)
  await tap('1')
  arrive()
  await flushPromises()
  expect(plays()).toBe('rod1')

  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  // A code of 1 is a refusal, so its msg becomes the error that is shown.
  ask().mockResolvedValueOnce({ data: { code: 1, msg: '系统维护中' } } as never)
  await tap('查看完整视频', 1)
  expect([plays(), fail.mock.calls]).toEqual(['rod1', [[new Error('系统维护中')]]])
})

it('is silent while the figures are read', async () => {
  const { tap } = await openVideos()
  const pause = vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue()
  await tap('钻孔详情')
  expect(pause).toHaveBeenCalledOnce()
})
