import { readFileSync } from 'node:fs'
import { anon, type ServiceTable } from './service'

/** Six seconds of a belt conveyor, in parts of two. */
const parts = [0, 1, 2].map((part) => readFileSync(`backend/video/belt${part}.mpegts`))
const SECONDS = 2
/** How many parts a player may fetch at a time. */
const WINDOW = 4

/** A live stream that never ends: the clock decides which parts it offers, and the clip repeats. */
function playlist(now: number) {
  const first = Math.floor(now / 1000 / SECONDS) - WINDOW
  const lines = Array.from({ length: WINDOW }, (_, index) => {
    const part = (first + index) % parts.length
    return `${part ? '' : '#EXT-X-DISCONTINUITY\n'}#EXTINF:${SECONDS},\npart/${part}.ts`
  })
  const beginnings = Math.ceil(first / parts.length)
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:3',
    `#EXT-X-TARGETDURATION:${SECONDS}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${beginnings}`,
    ...lines,
    '',
  ].join('\n')
}

const answer = (body: string | Uint8Array<ArrayBuffer>, type: string) =>
  new Response(body, { headers: { 'content-type': type, 'cache-control': 'no-cache' } })

const live = anon(() => answer(playlist(Date.now()), 'application/vnd.apple.mpegurl'))
const part = anon(({ param }) => answer(new Uint8Array(parts[Number.parseInt(param('part'), 10)] ?? []), 'video/mp2t'))

const picture = (name: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180">
  <rect width="320" height="180" fill="#26313c"/><path d="M0 130h320v50H0z" fill="#4b5966"/>
  <path d="M20 120h280" stroke="#d9a441" stroke-width="10"/>
  <text x="16" y="60" font-size="24" fill="#fff">${name.replace(/[<&]/g, '')}</text></svg>`

/** What a service with cameras shows of them, whatever their names. */
export const cameraViews: ServiceTable = {
  'GET /camera/:name': anon(({ param }) => answer(picture(param('name')), 'image/svg+xml')),
  'GET /live/:name': live,
  'GET /live/part/:part': part,
  'GET /cloud/:name': live,
  'GET /cloud/part/:part': part,
}

/** The addresses at which a camera can be watched. One that is offline has only its last picture. */
export function viewsOf(host: string, name: string, isOnline = true) {
  const file = encodeURIComponent(name)
  return {
    snapPicUrl: `${host}/camera/${file}`,
    snapPicUrlCloud: `${host}/camera/${file}`,
    hlsUrl: isOnline ? `${host}/live/${file}.m3u8` : '',
    hlsUrlCloud: isOnline ? `${host}/cloud/${file}.m3u8` : '',
  }
}
