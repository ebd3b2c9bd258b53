import { loadCode } from '@/common/router/route'

const HLS = 'application/vnd.apple.mpegurl'
export const isHls = (type?: string | null) => /mpegurl$/i.test(type ?? '')

/**
 * Plays a live stream. Most web views do so by themselves; for the others comes a library, and with it alone. Answers how
 * to end it.
 */
export function playHls(video: HTMLVideoElement, url: string, onBroken: () => void) {
  if (video.canPlayType(HLS)) {
    video.src = url
    return () => {}
  }
  let end = () => {}
  let hasEnded = false
  loadCode(() => import('hls.js/light'))
    .then(({ default: Hls }) => {
      if (hasEnded) return
      if (!Hls.isSupported()) return onBroken()
      const stream = new Hls()
      stream.on(Hls.Events.ERROR, (_, { fatal }) => fatal && onBroken())
      stream.loadSource(url)
      stream.attachMedia(video)
      end = () => stream.destroy()
    })
    .catch(onBroken)
  return () => {
    hasEnded = true
    end()
  }
}
