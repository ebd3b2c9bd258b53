const PATIENCE = 20_000

/** Reads of files and outside services, which learn nothing of the user. An answer that never comes counts as a refusal. */
export async function readText(url: string) {
  const patience = new AbortController()
  const timer = setTimeout(() => patience.abort(), PATIENCE)
  try {
    const answer = await fetch(url, { signal: patience.signal })
    if (!answer.ok) throw new Error(`${answer.status}`)
    return await answer.text()
  } finally {
    clearTimeout(timer)
  }
}

export const readJson = async <Content>(url: string) => JSON.parse(await readText(url)) as Content

/** For operations that have to answer at once: the page stands still meanwhile. Nothing where the read fails. */
export function readJsonAtOnce<Content>(url: string): Content | undefined {
  const request = new XMLHttpRequest()
  request.open('GET', url, false)
  try {
    request.send()
    return request.status === 200 ? JSON.parse(request.responseText) : undefined
  } catch {
    return undefined
  }
}
