import './newFunctions'
import { getDocument, type PDFDocumentProxy, PDFWorker, type RenderTask } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { startWorker } from '../startWorker'
import pdfWorker from './pdfWorker?worker&url'

/** Some phones draw nothing at all on a larger canvas. */
const MAX_PIXELS = 2 ** 24
const OPENING_TIME = 60_000
/** Time for the worker to clear up behind a document, unless it hangs on a page. */
const CLOSING_TIME = 1000

/** What documents leave to their viewer lies beside the app. */
const folder = (name: string) => new URL(`static/${name}/`, document.baseURI).href

/** A place on a page that leads to another one. */
export interface PdfLink {
  page: number
  /** In hundredths of the page. */
  place: { left: string; top: string; width: string; height: string }
}

/** What a link names is the page itself, its index or, by a name, either; nothing if the document lacks it. */
async function pageOf(pdf: PDFDocumentProxy, destination: string | unknown[]) {
  try {
    const [page] = (typeof destination === 'string' ? await pdf.getDestination(destination) : destination) ?? []
    return 1 + (typeof page === 'number' ? page : await pdf.getPageIndex(page as { num: number; gen: number }))
  } catch {
    return undefined
  }
}

/** Opens a document to be drawn page by page, until it is closed. */
export function openPdf(data: ArrayBuffer) {
  const port = startWorker(pdfWorker)
  const opening = getDocument({
    data,
    worker: PDFWorker.create({ port }),
    cMapUrl: folder('cmaps'),
    standardFontDataUrl: folder('standard_fonts'),
    wasmUrl: folder('wasm'),
    // A document could run code otherwise.
    isEvalSupported: false,
  })
  let giveUp: (reason: Error) => void
  const ended = new Promise<never>((_, reject) => {
    giveUp = reject
  })
  port.onerror = () => giveUp(new Error('the worker did not start'))
  setTimeout(() => giveUp(new Error(`nothing after ${OPENING_TIME} ms`)), OPENING_TIME)
  const pdf = Promise.race([opening.promise, ended])

  let latest = 0
  let drawing: RenderTask | undefined

  function close() {
    latest += 1
    giveUp(new Error('closed'))
    opening.destroy().catch(console.error)
    setTimeout(() => port.terminate(), CLOSING_TIME)
  }
  pdf.catch(close)

  return {
    pageCount: pdf.then(({ numPages }) => numPages),
    close,

    /** A page as wide as so many pixels; nothing if another one is asked for before it is ready. */
    async draw(number: number, width: number) {
      const own = ++latest
      drawing?.cancel()
      try {
        const page = await (await pdf).getPage(number)
        if (own !== latest) return
        const size = page.getViewport({ scale: 1 })
        const scale = Math.min(width / size.width, Math.sqrt(MAX_PIXELS / (size.width * size.height)))
        const viewport = page.getViewport({ scale })
        const canvas = document.createElement('canvas')
        canvas.width = viewport.width
        canvas.height = viewport.height
        drawing = page.render({ canvas, viewport })
        await drawing.promise.finally(() => page.cleanup())
        drawing = undefined
        return canvas
      } catch (error) {
        if (own === latest) throw error
      }
    },

    async linksOn(number: number): Promise<PdfLink[]> {
      const own = await pdf
      const page = await own.getPage(number)
      const viewport = page.getViewport({ scale: 1 })
      const share = (length: number, whole: number) => `${(100 * length) / whole}%`
      const links = (await page.getAnnotations()).filter(({ dest }) => dest)
      const found = await Promise.all(
        links.map(async ({ dest, rect }) => {
          const [x1, y1, x2, y2] = viewport.convertToViewportRectangle(rect) as [number, number, number, number]
          const place = {
            left: share(Math.min(x1, x2), viewport.width),
            top: share(Math.min(y1, y2), viewport.height),
            width: share(Math.abs(x2 - x1), viewport.width),
            height: share(Math.abs(y2 - y1), viewport.height),
          }
          return { page: await pageOf(own, dest), place }
        }),
      )
      return found.filter((link): link is PdfLink => Boolean(link.page && link.page <= own.numPages))
    },
  }
}
export type Pdf = ReturnType<typeof openPdf>
