import { startWorker } from '../startWorker'
import { askWorker } from './askWorker'
import curveWorker from './curveWorker?worker&url'
import type { Line } from './lines'

/** Reads the answer of a curve service, given as it came; anything but curves has no lines. */
export const readLines = (answer: Blob) => askWorker<Line[]>(startWorker(curveWorker), answer)
