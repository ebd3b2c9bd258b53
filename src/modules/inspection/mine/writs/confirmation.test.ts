/*
 * Checks that a writ can be confirmed only in state 1 and with the right, both given as text.
 */
import { expect, it } from 'vitest'
import { mayConfirm } from './confirmation'

it.each([
  ['1', 'true', true],
  ['1', 'false', false],
  ['1', undefined, false],
  ['2', 'true', false],
  [undefined, 'true', false],
])('a writ in the state %s with the right "%s" can be confirmed: %s', (confirmStatus, permission, may) => {
  expect(mayConfirm({ confirmStatus, permission } as Parameters<typeof mayConfirm>[0])).toBe(may)
})
