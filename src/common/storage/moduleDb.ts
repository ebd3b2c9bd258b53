import { currentAppInfo } from '../config/editions'

export type DbKind = 'local' | 'session'

/** All that names a document: a module's handle, or anything else with its key. */
export interface DbOwner {
  moduleKey: string
}

type Document = Record<string, unknown>

const storageOf = (kind: DbKind) => (kind === 'local' ? localStorage : sessionStorage)
const opened: Record<DbKind, Map<string, ModuleDb>> = { local: new Map(), session: new Map() }

const copy = <T>(value: T): T => (value === undefined ? value : JSON.parse(JSON.stringify(value)))

let writeFailureLogged = false

/** One module's JSON document, held in memory and stored whole on every write. */
export class ModuleDb {
  private document: Document

  constructor(
    private readonly kind: DbKind,
    private readonly storageKey: string,
  ) {
    const stored = this.read()
    this.document = stored ?? {}
    if (!stored) this.write()
  }

  dbSet(key: string, value: unknown = '') {
    if (!key) return
    this.document[key] = value
    this.write()
  }

  /** A deep copy: callers may change what they get. */
  dbGet<T>(key: string): T | undefined {
    return copy(this.dbPeek<T>(key))
  }

  /** The value itself, for reading only, where a copy of a large value would cost too much. */
  dbPeek<T>(key: string): Readonly<T> | undefined {
    return this.document[key] as T | undefined
  }

  dbClear() {
    this.document = {}
    this.write()
  }

  /** Forgets everything without storing the empty document again. */
  forget() {
    this.document = {}
  }

  private read(): Document | undefined {
    try {
      const stored = JSON.parse(storageOf(this.kind).getItem(this.storageKey) ?? 'null')
      if (stored && typeof stored === 'object' && !Array.isArray(stored)) return stored
    } catch {
      // Stored text that another program has spoilt must not end every start.
    }
  }

  private write() {
    try {
      storageOf(this.kind).setItem(this.storageKey, JSON.stringify(this.document))
    } catch (error) {
      // A full storage costs the next start its saved state, but never this run.
      if (!writeFailureLogged) console.error('本地存储写入失败，数据仅保留在内存中', error)
      writeFailureLogged = true
    }
  }
}

function open(kind: DbKind, { moduleKey }: DbOwner) {
  if (!moduleKey) throw new Error(`获取${kind === 'local' ? 'dbLocal' : 'dbSession'}必须配置模块Key值`)
  const storageKey = `[${currentAppInfo.packageName}]-[${moduleKey}]`
  let db = opened[kind].get(storageKey)
  if (!db) {
    db = new ModuleDb(kind, storageKey)
    opened[kind].set(storageKey, db)
  }
  return db
}

export const dbLocal = (owner: DbOwner) => open('local', owner)
export const dbSession = (owner: DbOwner) => open('session', owner)

/** Empties a whole storage and every open document with it, so that no later write brings the old content back. */
export function clearDB(kind: DbKind = 'local') {
  storageOf(kind).clear()
  for (const db of opened[kind].values()) db.forget()
}
