import { polyphonic } from 'pinyin-pro'
import type { AddressBookUser } from './api'

const letters = new Map<string, string | undefined>()

/** The first reading's first letter, looked up once a character: a large region has few surnames. */
function firstLetterOf(name?: string | null) {
  const [character = ''] = name ?? ''
  if (!letters.has(character)) {
    const [readings = []] = character
      ? polyphonic(character, { pattern: 'first', toneType: 'none', type: 'array' })
      : []
    letters.set(character, /^[a-z]/i.test(readings[0] ?? '') ? readings[0] : undefined)
  }
  return letters.get(character)
}

export const addFirstLetters = (users: readonly AddressBookUser[]): AddressBookUser[] =>
  users.map((user) => ({ ...user, firstLetter: firstLetterOf(user.realname) }))
