import { readFileSync } from 'node:fs'
import { pdf } from './pdf'
import { anon, type ServiceTable } from './service'

/** A file as records name it: by its path at the service or, with a `host`, by its full address. */
export const fileOf = (fileName: string, host = '') => ({
  fileName,
  fileUrl: `${host}/files/${encodeURIComponent(fileName)}`,
  fileType: fileName.slice(fileName.lastIndexOf('.')),
})

const drawingSheet = (title: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 400">
  <rect width="600" height="400" fill="#fff" stroke="#1d2733" stroke-width="4"/>
  <path d="M60 260H540M60 320H540" stroke="#1d2733" stroke-width="3"/>
  <path d="M300 290L520 120M300 290L400 60M300 290L200 60M300 290L80 120" stroke="#1769d2" stroke-width="3"/>
  <text x="300" y="380" font-size="24" text-anchor="middle">${title.replace(/[<&]/g, '')}</text>
</svg>`

const LONG = 200
const CHAPTER = 25
const chapters = Array.from({ length: LONG / CHAPTER }, (_, chapter) => {
  const page = chapter * CHAPTER + 2
  return { text: `第${chapter + 1}章 …… ${page}`, page }
})

/** Collections are long, and begin with their contents. */
function pagesOf(title: string) {
  const isLong = title.includes('汇编')
  return Array.from({ length: isLong ? LONG : 3 }, (_, index) => [
    title,
    `第${index + 1}页`,
    ...(isLong && !index ? chapters : ['探放水钻孔应当覆盖巷道前方及两帮']),
  ])
}

/** A player that jumps asks only for the part from there on. */
function playable(video: Buffer, range: string) {
  const headers = { 'content-type': 'video/webm', 'accept-ranges': 'bytes' }
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? []
  if (from === undefined) return new Response(video as never, { headers })
  const end = Math.min(Number(to || Number.POSITIVE_INFINITY), video.length - 1)
  return new Response(video.subarray(Number(from), end + 1) as never, {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${from}-${end}/${video.length}` },
  })
}

/** These need no token: the phone's own viewers send none. */
export const fileServices: ServiceTable = {
  'GET /files/:name': anon(({ param, header }) => {
    const name = decodeURIComponent(param('name'))
    const answer = (body: string | Buffer, type: string) =>
      new Response(body as never, { headers: { 'content-type': type } })
    if (name.endsWith('.webm')) return playable(readFileSync('backend/drilling.webm'), header('range'))
    if (name.startsWith('缺失')) return new Response('找不到该文件', { status: 404 })
    if (/\.(png|jpg)$/.test(name)) return answer(drawingSheet(name), 'image/svg+xml')
    return pdf(pagesOf(name.replace('.pdf', '')))
  }),
}

/** A report as the report server draws it: with the values by which it was asked for. */
export const reportServer = (title: string, values: Record<string, string>): ServiceTable => ({
  'GET /CSLE_REPORT/GetReport': anon(({ query }) =>
    pdf([[title, ...Object.entries(values).map(([field, name]) => `${name}：${query(field)}`)]]),
  ),
})
