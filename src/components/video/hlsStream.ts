const HLS = 'application/vnd.apple.mpegurl'
export const isHls = (type?: string | null) => /mpegurl$/i.test(type ?? '')

/**
 * Plays a live stream, and gives back a function that ends it. A web view that plays one by itself keeps all that it has
 * received, and fills the phone's memory within hours: it does so only where the library can't play the stream.
 */
export function playHls(video: HTMLVideoElement, url: string, onBroken: () => void) {
  let end: () => void
  const playByOther = () => {
    if (video.played.length || !video.canPlayType(HLS)) return onBroken()
    end()
    end = playItself(video, url, onBroken)
  }
  end = playByLibrary(video, url, playByOther)
  const stopWatching = watchFor(video, onBroken)
  return () => {
    stopWatching()
    end()
  }
}

function playItself(video: HTMLVideoElement, url: string, onBroken: () => void) {
  video.addEventListener('error', onBroken)
  video.src = url
  return () => {
    video.removeEventListener('error', onBroken)
    // Taken off the page, it would still go on loading.
    video.removeAttribute('src')
    video.load()
  }
}

/** A live stream has no end to show, and nobody goes back in it. */
const LIVE = { liveDurationInfinity: true, backBufferLength: 30 }

/** In seconds: what was loaded before a longer pause would pass for what the camera sees after it. */
const LAG = 5

function playByLibrary(video: HTMLVideoElement, url: string, onBroken: () => void) {
  let end = () => {}
  let hasEnded = false
  const giveUp = () => hasEnded || onBroken()
  import('hls.js')
    .then(({ default: Hls }) => {
      if (hasEnded) return
      if (!Hls.isSupported()) return giveUp()
      const stream = new Hls(LIVE)
      stream.on(Hls.Events.ERROR, (_, { fatal }) => fatal && giveUp())
      stream.loadSource(url)
      stream.attachMedia(video)
      const catchUp = () => {
        const now = stream.liveSyncPosition ?? 0
        if (now - video.currentTime > LAG) video.currentTime = now
      }
      video.addEventListener('play', catchUp)
      end = () => {
        video.removeEventListener('play', catchUp)
        stream.destroy()
      }
    })
    .catch(giveUp)
  return () => {
    hasEnded = true
    end()
  }
}

/** In seconds: a picture that stands still for longer would pass for what the camera sees now. */
const PATIENCE = 20

/** Counts second by second, so that neither a pause nor a while in the background counts against a stream. */
function watchFor(video: HTMLVideoElement, onStill: () => void) {
  let last = video.currentTime
  let stillFor = 0
  const timer = setInterval(() => {
    // Before it begins it counts as paused, like one that waits for a tap; but that one doesn't load.
    const isWaiting = video.readyState < video.HAVE_CURRENT_DATA && video.networkState === video.NETWORK_LOADING
    const isStill = video.currentTime === last && (isWaiting || !video.paused)
    last = video.currentTime
    stillFor = isStill ? stillFor + 1 : 0
    if (stillFor === PATIENCE) onStill()
  }, 1000)
  return () => clearInterval(timer)
}
