/** How long, in milliseconds, nothing may come before the document counts as lost. */
const PATIENCE = 30_000

/** Loads a document from its address alone: wherever that lies, it learns nothing of the user. */
export async function fetchDocument(url: string, left: AbortSignal) {
  const end = new AbortController()
  const giveUp = () => end.abort()
  left.addEventListener('abort', giveUp)
  let timer = setTimeout(giveUp, PATIENCE)
  try {
    const { ok, status, body } = await fetch(url, { signal: end.signal })
    if (!ok || !body) throw new Error(`${status}`)
    const reader = body.getReader()
    const parts: Uint8Array<ArrayBuffer>[] = []
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      parts.push(part.value)
      clearTimeout(timer)
      timer = setTimeout(giveUp, PATIENCE)
    }
    return await new Blob(parts).arrayBuffer()
  } finally {
    clearTimeout(timer)
  }
}
