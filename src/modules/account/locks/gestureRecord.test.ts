/*
 * Follows a kept record from the quick digest to scrypt, through real hashing and the module's
 * local storage.
 */
import { expect, it } from 'vitest'
import { dbLocal } from '@/common/storage/moduleDb'
import { account } from '../module'
import { type GestureRecord, isOwnGesture } from './gestureRecord'

const USER = '13800000001'
/** The SHA-256 of the salt followed by "1236". */
const OLD: GestureRecord = {
  username: USER,
  patternSalt: '00112233445566778899aabbccddeeff',
  patternDigest: 'f03781fd3ae5d70be5f5a853bf7d1834e6c162d804b1ca624ac9c464692641d2',
}
const kept = () => dbLocal(account).dbGet<GestureRecord>('gesture')

it('opens by an old record, and renews it by the right pattern alone', async () => {
  dbLocal(account).dbSet('gesture', OLD)
  // Neither a wrong pattern nor another user's right one may touch the record, or the old digest
  // would be lost without a login.
  expect(await isOwnGesture(USER, '1235')).toBe(false)
  expect(await isOwnGesture('13800000002', '1236')).toBe(false)
  expect(kept()).toEqual(OLD)

  expect(await isOwnGesture(USER, '1236')).toBe(true)
  const renewed = kept()
  expect(renewed).toMatchObject({ username: USER, method: 'scrypt' })
  expect(await isOwnGesture(USER, '1235')).toBe(false)
  expect(await isOwnGesture(USER, '1236')).toBe(true)
  // A record that already uses scrypt is not written again: a renewal would have drawn a new salt.
  expect(kept()).toEqual(renewed)

  // Nobody opens it by the quick digest.
  dbLocal(account).dbSet('gesture', { ...OLD, method: 'scrypt' })
  // The record's `method` decides how the pattern is hashed, so a SHA-256 digest labelled scrypt
  // matches nothing.
  expect(await isOwnGesture(USER, '1236')).toBe(false)
})
