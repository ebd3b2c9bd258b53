/*
 * Checks the JSON documents through both their handles and the raw text in storage. Open documents
 * stay in a map for the whole file, so each test takes module keys of its own.
 */
import { expect, it, vi } from 'vitest'
import { clearDB, dbLocal, dbSession } from './moduleDb'

const stored = (moduleKey: string) => localStorage.getItem(`[com.vornix.strataweb.ent]-[${moduleKey}]`)

it('keeps one document a module and hands out copies', () => {
  dbLocal({ moduleKey: 'A' }).dbSet('list', { rows: [1] })
  dbLocal({ moduleKey: 'A' }).dbSet('text')
  // An empty key is ignored, so 'lost' never reaches the stored text.
  dbLocal({ moduleKey: 'A' }).dbSet('', 'lost')
  expect(stored('A')).toBe('{"list":{"rows":[1]},"text":""}')
  dbLocal({ moduleKey: 'A' }).dbGet<{ rows: number[] }>('list')?.rows.push(2)
  expect(dbLocal({ moduleKey: 'A' }).dbGet('list')).toEqual({ rows: [1] })
  expect(dbSession({ moduleKey: 'A' }).dbGet('list')).toBeUndefined()
  expect(() => dbSession({ moduleKey: '' })).toThrow('获取dbSession必须配置模块Key值')
})

it('leaves nothing behind when the storage is cleared', () => {
  const db = dbLocal({ moduleKey: 'B' })
  db.dbSet('user', '陈永福')
  clearDB('local')
  expect(localStorage).toHaveLength(0)
  // The handle was opened before the clearing and is still in use: its memory must be emptied too,
  // or the next write would store the old user again.
  expect(db.dbGet('user')).toBeUndefined()
  db.dbSet('other', 1)
  expect(stored('B')).toBe('{"other":1}')
  db.dbClear()
  expect(stored('B')).toBe('{}')
})

it.each([
  ['{"user":"陈永福"}', '陈永福', '{"user":"陈永福"}'],
  ['{"user":"cut', undefined, '{}'],
  ['[1]', undefined, '{}'],
  ['null', undefined, '{}'],
  ['"text"', undefined, '{}'],
])('starts with the stored text %s, or afresh if it is spoilt', (text, user, kept) => {
  // A key already opened would be answered from memory without reading the text set here.
  const moduleKey = `C${text}`
  localStorage.setItem(`[com.vornix.strataweb.ent]-[${moduleKey}]`, text)
  expect(dbLocal({ moduleKey }).dbGet('user')).toBe(user)
  // Opening writes an empty document over spoilt text at once, but leaves sound text as it was.
  expect(stored(moduleKey)).toBe(kept)
})

it('goes on in memory when the storage is full, and says so once', () => {
  const db = dbLocal({ moduleKey: 'D' })
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const setItem = () => {
    throw new DOMException('full', 'QuotaExceededError')
  }
  vi.stubGlobal('localStorage', { setItem })
  db.dbSet('a', 1)
  db.dbSet('b', 2)
  expect(db.dbGet('b')).toBe(2)
  // The flag behind this is shared by all documents and never reset, so an earlier failed write in
  // this file would make the count 0.
  expect(log).toHaveBeenCalledTimes(1)
  vi.unstubAllGlobals()
})
