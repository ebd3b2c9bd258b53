/*
 * Walks through the ledger's video screen by tapping its buttons and, after each tap, reads from
 * the player's props which address it has and whether it starts by itself.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import VideoPlayer from '@/components/video/VideoPlayer.vue'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import { type LedgerHoleVideo, tanshuiApi } from '../api'
import LedgerVideos from './LedgerVideos.vue'

const host = 'https://files.example.com'
/**
 * The first hole has a full video and two clips, the second of them without an address. The other
 * two share the number 2, once as a number and once as text, so a number can't serve as the key of
 * a hole.
 */
const holes: LedgerHoleVideo[] = [
  { holeNo: '1', fullVideoUrl: `${host}/1`, urls: [`${host}/1-1`, null] },
  { holeNo: 2, fullVideoUrl: `${host}/2`, holeDistance: 80 },
  { holeNo: '2', holeDistance: 95 },
]

it('shows a hole again with the clip that it was left with, and both holes of one number', async () => {
  await startForTest()
  keepScreens()
  await signInForTest()
  vi.spyOn(tanshuiApi, 'getVideoInformationById').mockResolvedValue({ data: { data: holes } } as never)
  await router.push('/ts/explorationVideoList?id=7')
  const screen = mount(LedgerVideos, { global: { plugins: [router] } })
  await flushPromises()
  const played = () => {
    const { url, starts } = screen.getComponent(VideoPlayer).props('source') ?? {}
    return [url, starts]
  }
  // `place` chooses among buttons of the same text, as both holes numbered 2 have.
  const tap = (text: string, place = 0) =>
    screen
      .findAll('button')
      .filter((button) => button.text() === text)
      [place]?.trigger('click')

  expect(played()).toEqual([`${host}/1`, false])
  await tap('1')
  expect(played()).toEqual([`${host}/1-1`, true])
  await tap('钻孔编号2')
  expect(played()).toEqual([`${host}/2`, false])
  expect(screen.text()).toContain('孔深：80')
  await tap('钻孔编号2', 1)
  expect([played()[0], screen.text().includes('孔深：95')]).toEqual([null, true])
  // Back at hole 1 its clip is still chosen, but it does not start: changing holes never starts a
  // video here, choosing a clip does.
  await tap('钻孔编号1')
  expect(played()).toEqual([`${host}/1-1`, false])
  await tap('2')
  expect(played()).toEqual([null, true])
  await tap('完整视频')
  expect(played()).toEqual([`${host}/1`, true])
})
