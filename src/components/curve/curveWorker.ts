import { answerWith } from './askWorker'
import { linesOf } from './lines'

// Three days of six sensors are ten megabytes of text: read on the side, it keeps no finger waiting.
answerWith(async (answer: Blob) => {
  const curves = await new Response(answer).json()
  const lines = Array.isArray(curves) ? linesOf(curves) : []
  return [lines, lines.flatMap(({ moments, values }) => [moments.buffer, values.buffer] as ArrayBuffer[])]
})
