/*
 * Checks that a user's record is not answered by a request still running for the user before.
 */
import { expect, it, vi } from 'vitest'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import { zovUserApi } from './api'
import { useZarov } from './store'

it('asks anew for the next user, while the last one’s record is still on its way', async () => {
  await startForTest('center')
  await signInForTest('周建国')
  const ask = vi.spyOn(zovUserApi, 'getUserInfo').mockReturnValue(new Promise(() => {}))
  // The login itself may have asked already.
  await vi.waitUntil(() => {
    // An earlier request that is still running would be shared and never reach the mock, so this
    // asks again until one does.
    useZarov().getZovUserInfo()
    return ask.mock.calls.length
  })
  ask.mockRestore()
  await useAuthorization().signOut()
  await signInForTest('高志远')
  await useZarov().getZovUserInfo()
  expect(useZarov().zov_userInfo.realname).toBe('高志远')
})
