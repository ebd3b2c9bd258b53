import { deleteRecording } from '@/platform/voice'

/**
 * Photos, voice notes and signatures that no service has yet. A text names each of them by an address that ends with
 * the app. The last part of the address is the name of the file here, and stays the same.
 */
const STORE = 'files'

let opened: Promise<IDBDatabase> | undefined

function open() {
  opened ??= new Promise((resolve, reject) => {
    const request = indexedDB.open('drafts', 1)
    request.onupgradeneeded = () => request.result.createObjectStore(STORE)
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
  return opened
}

async function change(run: (files: IDBObjectStore) => IDBRequest) {
  const files = (await open()).transaction(STORE, 'readwrite').objectStore(STORE)
  return new Promise<void>((resolve, reject) => {
    const request = run(files)
    request.onsuccess = () => resolve()
    request.onerror = () => reject(request.error)
  })
}

const ADDRESS = /blob:[^"\\\s#]+#([\w-]+)/g
const namesIn = (text: string) => new Set([...text.matchAll(ADDRESS)].map(([, name]) => name as string))

const addressOf = (file: Blob, name?: string) => {
  const url = URL.createObjectURL(file)
  return `${url}#${name ?? url.split(/[/:]/).pop()}`
}
const nameOf = (address: string) => address.slice(address.lastIndexOf('#') + 1)

/**
 * The names of the files of this run. There may never have been a text that names them: a file can be sent, or taken
 * out again, within a second.
 */
const kept = new Set<string>()

/**
 * A voice note is played from a recording elsewhere on the phone. The note is named after it, and both are deleted
 * together.
 */
const RECORDING = 'recording-'
const keyOf = (recording: string) => RECORDING + recording.replace('.wav', '')
function dropRecording(name: string) {
  if (name.startsWith(RECORDING)) deleteRecording(`${name.slice(RECORDING.length)}.wav`)
}

/** Called before anything is recorded: if the app ends meanwhile, its next start finds what to delete. */
export const announceRecording = (recording: string) =>
  change((files) => files.put(new Blob(), keyOf(recording))).catch(console.error)

/**
 * The address of a file that is kept until no text names it any more. A phone without room only has it in this run.
 * `recording` is what the phone recorded it as.
 */
export function keepFile(file: File, recording?: string) {
  const address = addressOf(file, recording && keyOf(recording))
  kept.add(nameOf(address))
  change((files) => files.put(file, nameOf(address))).catch(console.error)
  return address
}

function forgetAllBut(now: string, names: Set<string>) {
  const named = namesIn(now)
  for (const name of names) {
    if (named.has(name)) continue
    kept.delete(name)
    dropRecording(name)
    change((files) => files.delete(name)).catch(console.error)
  }
}

export const forgetFiles = (before: string, now: string) => forgetAllBut(now, namesIn(before))

/** Only for when no form is open: a form may hold files that its text doesn't name yet. */
export const forgetUnnamed = (now: string) => forgetAllBut(now, kept)

/** Brings back the files of the last run that `text` names, each with its address of today, and drops all others. */
export async function reviveFiles(text: string) {
  const named = namesIn(text)
  const revived = new Map<string, File>()
  const walk = (await open()).transaction(STORE, 'readwrite').objectStore(STORE).openCursor()
  await new Promise<void>((resolve, reject) => {
    walk.onerror = () => reject(walk.error)
    walk.onsuccess = () => {
      const cursor = walk.result
      if (!cursor) return resolve()
      const name = String(cursor.key)
      if (named.has(name)) {
        revived.set(addressOf(cursor.value, name), cursor.value)
      } else {
        dropRecording(name)
        cursor.delete()
      }
      cursor.continue()
    }
  })
  return revived
}

/** The text with the addresses that its files have in this run. */
export function withAddresses(text: string, addresses: Iterable<string>) {
  const today = new Map([...addresses].map((address) => [nameOf(address), address]))
  return text.replace(ADDRESS, (address, name) => today.get(name) ?? address)
}

/** The text with names in place of addresses, which change from run to run. */
export const withoutAddresses = (text: string) => text.replace(ADDRESS, '$1')
