/*
 * Puts the player through full screen, missing addresses, errors and live streams, with the
 * streaming library mocked. The tests share one object that steers the mock: it says whether the
 * library is supported, gathers the addresses loaded and can raise a fatal error. The list of
 * addresses is never emptied, so the test that compares all of it has to run before the others
 * that play a stream through the library.
 */
import { mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { toast } from '@/common/toast'
import { deviceBridge } from '@/platform/deviceBridge'
import VideoPlayer from './VideoPlayer.vue'

/**
 * Hoisted because vi.mock is lifted above the imports, and its factory may only use what exists by
 * then.
 */
const library = vi.hoisted(() => ({ isSupported: true, loads: [] as string[], fail: () => {} }))
vi.mock('hls.js', () => ({
  default: class {
    static isSupported = () => library.isSupported
    static Events = {}
    liveSyncPosition = 100
    /**
     * The event's name doesn't matter here, and Events is empty: playByLibrary registers a single
     * handler, the one for errors.
     */
    on(_: string, onError: (_: string, error: object) => void) {
      library.fail = () => onError('', { fatal: true })
    }
    loadSource(url: string) {
      library.loads.push(url)
    }
    attachMedia() {}
    destroy() {}
  },
}))

let full: Element | null = null
// Lets a test choose the full-screen element, which the document would otherwise report by itself.
Object.defineProperty(document, 'fullscreenElement', { configurable: true, get: () => full })
function show(element: Element | null) {
  full = element
  document.dispatchEvent(new Event('fullscreenchange'))
}
afterEach(() => {
  show(null)
  vi.useRealTimers()
})

it('turns the phone with what the player shows, and back when the screen goes', () => {
  const turns: string[] = []
  for (const to of ['landscape', 'portrait', 'hideStatus', 'showStatus'] as const)
    vi.spyOn(deviceBridge, to).mockImplementation(() => void turns.push(to))
  const player = mount(VideoPlayer, { props: { source: { url: '/a.mp4' } } })
  const video = player.find('video').element
  // The repeated video must add no second turn. The last one is still in full screen when the
  // player goes, so the unmount has to turn the phone back.
  for (const shown of [video, video, null, video]) show(shown)
  player.unmount()
  expect(turns).toEqual([
    ...['hideStatus', 'landscape', 'showStatus', 'portrait'],
    ...['hideStatus', 'landscape', 'showStatus', 'portrait'],
  ])
})

it('says of a video without an address that it cannot play', async () => {
  const hint = vi.spyOn(toast, 'hint').mockReturnValue()
  const player = mount(VideoPlayer, { props: { missingText: '暂无视频' } })
  // No source at all is not yet a failure; only a source whose address is null is.
  expect(hint).not.toHaveBeenCalled()
  await player.setProps({ source: { url: null } })
  expect(hint).toHaveBeenCalledWith('暂无视频')
  expect([player.text(), player.find('video').exists()]).toEqual(['暂无视频', false])
})

it('stays empty without a word as a part of its page', async () => {
  const hint = vi.spyOn(toast, 'hint').mockReturnValue()
  const player = mount(VideoPlayer, { props: { mode: 'part', source: { url: null } } })
  await player.setProps({ source: { url: '/a.mp4' } })
  await player.find('video').trigger('error')
  expect([player.text(), player.find('video').exists(), hint.mock.calls]).toEqual(['', false, []])
})

it('plays a video that broke off once more', async () => {
  const player = mount(VideoPlayer, { props: { source: { url: '/a.mp4' } } })
  await player.find('video').trigger('error')
  expect([player.text(), player.find('video').exists()]).toEqual(['此视频暂无法播放，请稍后再试重试', false])
  await player.find('button').trigger('click')
  expect(player.find('video source').attributes('src')).toBe('/a.mp4')
})

it('plays on when the video chosen before fails late', async () => {
  const player = mount(VideoPlayer, { props: { source: { url: '/lost.mp4' } } })
  // Kept from before the switch, so that its error can come when the next address is already
  // chosen.
  const lost = player.find('source').element
  await player.setProps({ source: { url: '/a.mp4' } })
  lost.dispatchEvent(new Event('error'))
  await nextTick()
  expect(player.find('source').attributes('src')).toBe('/a.mp4')
})

it('leaves a live stream to the web view itself only where the library cannot play it', async () => {
  // The web view claims to play such streams, and the library must still come first.
  vi.spyOn(HTMLVideoElement.prototype, 'canPlayType').mockReturnValue('maybe')
  const source = { url: '/belt.m3u8', type: 'application/x-mpegURL' }
  const player = mount(VideoPlayer, { props: { source: { url: '/a.mp4' } } })
  await nextTick()
  const playedItself = () => player.find('video').attributes('src')
  await player.setProps({ source })
  await vi.waitFor(() => expect(library.loads).toEqual([source.url]))
  // With neither an address on the video nor a source element, only the library feeds it.
  expect([playedItself(), player.find('source').exists()]).toEqual([undefined, false])
  // Nothing has played yet, so the fatal error hands the stream to the web view. Had some of it
  // played, the stream would count as broken.
  library.fail()
  expect(playedItself()).toBe(source.url)

  library.isSupported = false
  await player.setProps({ source: { ...source, url: '/fan.m3u8' } })
  await vi.waitFor(() => expect(playedItself()).toBe('/fan.m3u8'))
  // The object is shared, so the next tests need it as it was.
  library.isSupported = true
})

it('passes no picture that stands still for what a camera sees now', async () => {
  // Before mounting, or the player's watch would count in real seconds.
  vi.useFakeTimers()
  vi.spyOn(HTMLVideoElement.prototype, 'canPlayType').mockReturnValue('maybe')
  const player = mount(VideoPlayer, { props: { source: { url: '/belt.m3u8', type: 'application/x-mpegURL' } } })
  await nextTick()
  const { element } = player.find('video')
  const isPaused = vi.spyOn(element, 'paused', 'get').mockReturnValue(false)
  const shows = async (currentTime: number, seconds = 20) => {
    element.currentTime = currentTime
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    return player.text()
  }
  // The first second after each move sets the count to 0, and the other 19 leave it one short of
  // the 20 that count as a standstill.
  expect([await shows(3), await shows(9)]).toEqual(['', ''])
  isPaused.mockReturnValue(true)
  // Paused, the count stays at 0 however long it lasts.
  expect(await shows(9, 39)).toBe('')
  isPaused.mockReturnValue(false)
  expect(await shows(9, 19)).toBe('')
  // 19 seconds have been counted since the pause, and this one makes 20.
  expect(await shows(9, 1)).toContain('此视频暂无法播放')
})

it('goes on after a pause with what the camera sees now', async () => {
  vi.spyOn(HTMLVideoElement.prototype, 'canPlayType').mockReturnValue('')
  const player = mount(VideoPlayer, { props: { source: { url: '/belt.m3u8', type: 'application/x-mpegURL' } } })
  // The play handler is added only once the library has been imported.
  await vi.dynamicImportSettled()
  const { element } = player.find('video')
  element.currentTime = 60
  await player.find('video').trigger('play')
  // The live position is 100, and 100 - 60 = 40 seconds is more than the lag of 5 that is let
  // pass.
  expect(element.currentTime).toBe(100)
  player.unmount()
})
