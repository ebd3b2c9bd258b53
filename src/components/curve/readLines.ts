import type { Line } from './lines'

/** Reads the answer of a curve service, given as it came; anything but curves has no lines. */
export function readLines(answer: Blob) {
  const worker = new Worker(new URL('./curveWorker.ts', import.meta.url), { type: 'module' })
  return new Promise<Line[]>((resolve, reject) => {
    worker.onmessage = ({ data }) => resolve(data)
    worker.onerror = () => reject(new Error('数据异常，请稍后重试'))
    worker.postMessage(answer)
  }).finally(() => worker.terminate())
}
