import { askWorker } from './askWorker'
import type { Line } from './lines'

/** Reads the answer of a curve service, given as it came; anything but curves has no lines. */
export const readLines = (answer: Blob) =>
  askWorker<Line[]>(new Worker(new URL('./curveWorker.ts', import.meta.url), { type: 'module' }), answer)
