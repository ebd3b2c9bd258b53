import './newFunctions'
import { getDocument, PDFWorker, type RenderTask } from 'pdfjs-dist/legacy/build/pdf.mjs'

/** Some phones draw nothing at all on a larger canvas. */
const MAX_PIXELS = 2 ** 24
const OPENING_TIME = 60_000
/** Time for the worker to clear up behind a document, unless it hangs on a page. */
const CLOSING_TIME = 1000

/** What documents leave to their viewer lies beside the app. */
const folder = (name: string) => new URL(`static/${name}/`, document.baseURI).href

/** Opens a document to be drawn page by page, until it is closed. */
export function openPdf(data: ArrayBuffer) {
  const port = new Worker(new URL('./pdfWorker.ts', import.meta.url), { type: 'module' })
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
  }
}
export type Pdf = ReturnType<typeof openPdf>
