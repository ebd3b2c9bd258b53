import { answerWith } from '@/components/curve/askWorker'
import { readingsIn } from './readings'

// A day of readings, one a second, is four megabytes of text: read on the side, it keeps no finger waiting.
answerWith(async (answer: Blob) => {
  const readings = readingsIn((await new Response(answer).json()) ?? {})
  return [readings, readings ? [readings.moments.buffer] : []]
})
