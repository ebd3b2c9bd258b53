import { askWorker } from '@/components/curve/askWorker'
import { startWorker } from '@/components/startWorker'
import { FAILURE } from '../api'
import type { Readings } from './readings'
import readingsWorker from './readingsWorker?worker&url'

/** Reads the service's answer, given as it came. */
export async function readReadings(answer: Blob) {
  const readings = await askWorker<Readings | undefined>(startWorker(readingsWorker), answer)
  // The worker hands back undefined when the service's code isn't 200, so a refusal ends here as
  // an error and callers get real readings or nothing.
  if (!readings) throw new Error(FAILURE)
  return readings
}
