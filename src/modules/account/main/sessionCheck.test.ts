import { beforeEach, expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import { signInForTest, startForTest } from '@/testing'
import { useAuthorization } from '../store'
import { sessionCheck } from './sessionCheck'

const { app, world } = await startForTest('mine')
const authorization = useAuthorization()

/** A restart keeps the tokens, but forgets that they were renewed. */
const restart = () => authorization.SET_TOKEN_REFRESHED(false)

beforeEach(async () => {
  await signInForTest()
})

it('opens the main screen at once after a login', async () => {
  const fetch = vi.spyOn(app, 'fetch')
  expect(await sessionCheck()).toBe(true)
  expect(fetch).not.toHaveBeenCalled()
})

it('renews the session silently after a restart', async () => {
  const { accessToken } = authorization
  restart()
  expect(await sessionCheck()).toBe(true)
  expect(authorization.accessToken).not.toBe(accessToken)
})

it.each([
  ['is refused', () => world.refreshTokens.clear()],
  ['is missing', () => authorization.SET_REFRESH_TOKEN('')],
])('leads to the login screen when the refresh token %s', async (_, spoil) => {
  const fail = vi.spyOn(toast, 'fail')
  restart()
  spoil()
  expect(await sessionCheck()).toBe('/')
  expect(fail).toHaveBeenLastCalledWith('登录失败，请重新登录')
  expect(authorization.accessToken).toBe('')
})

it('has a locked session unlocked first', async () => {
  authorization.addLoginFunc('FINGERPRINT')
  expect(await sessionCheck()).toBe(true)
  restart()
  expect(await sessionCheck()).toBe('/login/authenticationPage')
})
