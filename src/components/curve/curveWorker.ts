import { linesOf } from './lines'

// Three days of six sensors are ten megabytes of text: read on the side, it keeps no finger waiting.
async function read(answer: Blob) {
  const curves = await new Response(answer).json()
  const lines = Array.isArray(curves) ? linesOf(curves) : []
  self.postMessage(lines, { transfer: lines.flatMap(({ moments, values }) => [moments.buffer, values.buffer]) })
}
self.onmessage = ({ data }: MessageEvent<Blob>) =>
  read(data).catch((error) => {
    // Who waits for the lines hears of an error, and never of a rejection.
    setTimeout(() => {
      throw error
    })
  })
