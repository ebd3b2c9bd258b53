import { scryptAsync } from '@noble/hashes/scrypt.js'
import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js'
import { dbLocal } from '@/common/storage/moduleDb'
import { account } from '../module'

/** What is kept of a pattern: enough to recognise it, never the pattern itself. */
export interface GestureRecord {
  username: string
  patternSalt: string
  patternDigest: string
  /** Missing in old records, which have the quick `sha256`. */
  method?: keyof typeof digests
}

const KEY = 'gesture'

/** There are few patterns: whoever reads a quick digest finds its pattern in seconds, by trying them all. */
const digests = {
  sha256: async (salt: string, pattern: string) => sha256(utf8ToBytes(salt + pattern)),
  scrypt: (salt: string, pattern: string) => scryptAsync(pattern, salt, { N: 2 ** 13, r: 8, p: 1 }),
}

export async function recordOf(username: string, pattern: string): Promise<GestureRecord> {
  const method = 'scrypt'
  const patternSalt = bytesToHex(randomBytes(16))
  const patternDigest = bytesToHex(await digests[method](patternSalt, pattern))
  return { username, patternSalt, patternDigest, method }
}

export const keepGesture = (record: GestureRecord) => dbLocal(account).dbSet(KEY, record)

/** Whether this is the pattern of this account; another user's pattern opens nothing. */
export async function isOwnGesture(username: string | undefined, pattern: string) {
  const record = dbLocal(account).dbGet<GestureRecord>(KEY)
  if (!record || !username || record.username !== username) return false
  const { method = 'sha256', patternSalt, patternDigest } = record
  if (bytesToHex(await digests[method](patternSalt, pattern)) !== patternDigest) return false
  if (method === 'sha256') await recordOf(username, pattern).then(keepGesture, console.error)
  return true
}
