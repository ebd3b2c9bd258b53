import { linesOf } from './lines'

// Three days of six sensors are ten megabytes of text: read on the side, it keeps no finger waiting.
self.onmessage = ({ data }: MessageEvent<ArrayBuffer>) => {
  const answer = JSON.parse(new TextDecoder().decode(data))
  const lines = Array.isArray(answer) ? linesOf(answer) : []
  self.postMessage(lines, { transfer: lines.flatMap(({ moments, values }) => [moments.buffer, values.buffer]) })
}
