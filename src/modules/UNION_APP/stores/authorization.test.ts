/*
 * Signs in against services started for 'mine' and checks whose name the store holds.
 */
import { beforeAll, expect, it } from 'vitest'
import { signInForTest, startForTest } from '@/testing'
import { useAuthorization } from '../store'

beforeAll(() => startForTest('mine'))

it('signs in', async () => {
  await signInForTest()
  expect(useAuthorization().userInfo.userDTO?.realname).toBe('陈永福')
})
