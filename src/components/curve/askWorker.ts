/** What a worker makes of a question. It ends with its answer. */
export function askWorker<Answer>(worker: Worker, question: unknown) {
  return new Promise<Answer>((resolve, reject) => {
    worker.onmessage = ({ data }) => resolve(data)
    worker.onerror = () => reject(new Error('数据异常，请稍后重试'))
    worker.postMessage(question)
  }).finally(() => worker.terminate())
}

/** Runs in a worker, and answers with what `read` makes of the question and the buffers that it hands over. */
export function answerWith<Question>(read: (question: Question) => Promise<[answer: unknown, buffers: ArrayBuffer[]]>) {
  self.onmessage = ({ data }: MessageEvent<Question>) =>
    read(data).then(
      ([answer, transfer]) => self.postMessage(answer, { transfer }),
      (error) => {
        // Who waits for the answer hears of an error, and never of a rejection.
        setTimeout(() => {
          throw error
        })
      },
    )
}
