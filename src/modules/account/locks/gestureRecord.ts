import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js'
import { dbLocal } from '@/common/storage/moduleDb'
import { account } from '../module'

/** What is kept of a pattern: enough to recognise it, never the pattern itself. */
interface GestureRecord {
  username: string
  patternSalt: string
  patternDigest: string
}

const KEY = 'gesture'
const digest = (salt: string, pattern: string) => bytesToHex(sha256(utf8ToBytes(salt + pattern)))

export function keepGesture(username: string, pattern: string) {
  const patternSalt = bytesToHex(randomBytes(16))
  const record: GestureRecord = { username, patternSalt, patternDigest: digest(patternSalt, pattern) }
  dbLocal(account).dbSet(KEY, record)
}

/** Whether this is the pattern of this account; another user's pattern opens nothing. */
export function isOwnGesture(username: string | undefined, pattern: string) {
  const record = dbLocal(account).dbGet<GestureRecord>(KEY)
  if (!record || !username || record.username !== username) return false
  return digest(record.patternSalt, pattern) === record.patternDigest
}
