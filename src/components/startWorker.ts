/** Tells the page which worker's code got lost. */
export const WORKER_LOST = 'workerLost'

declare global {
  interface WindowEventMap {
    [WORKER_LOST]: CustomEvent<string>
  }
}

/** Starts the worker whose code lies at the address that an import with `?worker&url` gives. */
export function startWorker(url: string) {
  const worker = new Worker(url, { type: 'module' })
  worker.addEventListener('error', (event) => {
    // An error of running code is an ErrorEvent.
    if (!(event instanceof ErrorEvent)) window.dispatchEvent(new CustomEvent(WORKER_LOST, { detail: url }))
  })
  return worker
}
