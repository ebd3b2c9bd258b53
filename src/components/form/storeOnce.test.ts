/*
 * Plays lost answers and refusals against `storeOnce`, with an array of rows in place of the
 * service. All tries of one test share the same `kept`, so the doubt left by one is what the next
 * has to resolve. The rows then show whether something was stored twice, overwritten or skipped.
 */
import { expect, it } from 'vitest'
import { LoggedOut } from '@/common/session'
import type { Doubt } from '@/common/storage/drafts'
import { storeOnce, type Trial } from './storeOnce'

type Mishap = 'before' | 'after' | 'refused' | undefined

/** A service whose list may hold rows of the same name, and whose answers get lost before or after it has stored. */
function service(names: string[] = []) {
  const rows = names.map((name, id) => ({ id, name }))
  const kept: { doubt?: Doubt } = {}
  let isOffline = false
  // Counts as no answer, whereas the plain `Error` of a refusal counts as one.
  const lost = new LoggedOut()
  function send(name: string, mishap: Mishap, trial: Partial<Trial<number>> = {}) {
    return storeOnce(kept, () => {}, name, {
      async look() {
        if (isOffline) throw lost
        return rows.map(({ id }) => id)
      },
      async send(stored) {
        if (mishap === 'refused') throw new Error('名称重复')
        if (mishap === 'before') throw lost
        // An id is the place in `rows`: a new row gets the next one, a given id is overwritten.
        const id = stored ?? rows.length
        rows[id] = { id, name }
        if (mishap === 'after') throw lost
        return id
      },
      ...trial,
    })
  }
  return { send, kept, names: () => rows.map(({ name }) => name), goOffline: () => (isOffline = true) }
}

it.each<[string, first: Mishap, next: string, stored: string[]]>([
  ['did not arrive', 'before', '检查', ['检查', '检查']],
  ['was stored', 'after', '检查', ['检查', '检查']],
  ['was stored, and then edited', 'after', '复查', ['检查', '复查']],
  ['was refused', 'refused', '检查', ['检查', '检查']],
])('stores once what %s, beside an older one of the same name', async (_, mishap, next, stored) => {
  // The older row has id 0 and was there before the first try, so only id 1 can be the one that
  // was sent.
  const { send, names, kept } = service(['检查'])
  await expect(send('检查', mishap)).rejects.toThrow()
  expect(await send(next, undefined)).toBe(1)
  expect(names()).toEqual(stored)
  expect(kept.doubt).toBeUndefined()
})

it('sends nothing while nobody can tell', async () => {
  const { send, names, goOffline } = service()
  await expect(send('检查', 'before')).rejects.toThrow()
  goOffline()
  await expect(send('检查', undefined)).rejects.toThrow()
  expect(names()).toEqual([])
})

it('takes none of several versions for stored as it is', async () => {
  const { send, names } = service()
  await expect(send('检查', 'before')).rejects.toThrow()
  await expect(send('复查', 'after')).rejects.toThrow()
  // The row holds the second version. Had the doubt kept only the first, this try would match it
  // and send nothing.
  await send('检查', undefined)
  expect(names()).toEqual(['检查'])
})

it('still knows of the doubt when a later try is refused', async () => {
  const { send, names } = service()
  await expect(send('检查', 'after')).rejects.toThrow()
  // The refusal brings back the doubt of the first try, so the third finds row 0 with its own
  // version and sends nothing.
  await expect(send('复查', 'refused')).rejects.toThrow('名称重复')
  await send('检查', undefined)
  expect(names()).toEqual(['检查'])
})

it('leads to the earlier version, or stores another, where none can be changed', async () => {
  const { send, names } = service()
  await expect(send('检查', 'after')).rejects.toThrow()
  const edited = (id: number) => Promise.reject(new Error(`see ${id}`))
  await expect(send('复查', undefined, { edited })).rejects.toThrow('see 0')
  // Being led to row 0 has ended the doubt, so this counts as a first try and gets id 1.
  await send('复查', undefined, { edited: 'anew' })
  expect(names()).toEqual(['检查', '复查'])
})
