import { askWorker } from '@/components/curve/askWorker'
import { FAILURE } from '../api'
import type { Readings } from './readings'

/** Reads the service's answer, given as it came. */
export async function readReadings(answer: Blob) {
  const worker = new Worker(new URL('./readingsWorker.ts', import.meta.url), { type: 'module' })
  const readings = await askWorker<Readings | undefined>(worker, answer)
  if (!readings) throw new Error(FAILURE)
  return readings
}
