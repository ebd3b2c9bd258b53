/*
 * Checks where a start with kept tokens leads: into the main screen, to the lock screen, to the
 * login screen, or nowhere. The tests share one started mine edition and one store, so beforeEach
 * puts the lock kinds back to the phone number and signs in anew. Calling restart() then clears
 * tokenRefreshed, without which sessionCheck returns true before it asks the service anything.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { answer, phoneOf, signInForTest, startForTest } from '@/testing'
import { useAuthorization } from '../store'
import { sessionCheck } from './sessionCheck'

const services = await startForTest('mine')
const { app, world } = services
const authorization = useAuthorization()

/** A restart keeps the tokens, but forgets that they were renewed. */
const restart = () => authorization.SET_TOKEN_REFRESHED(false)

beforeEach(async () => {
  authorization.SET_LOGIN_FUNC(['PHONE_NUM'])
  await signInForTest()
})

it('opens the main screen at once after a login', async () => {
  const fetch = vi.spyOn(app, 'fetch')
  expect(await sessionCheck()).toBe(true)
  expect(fetch).not.toHaveBeenCalled()
})

it('renews the session silently after a restart', async () => {
  const { refreshToken } = authorization
  restart()
  expect(await sessionCheck()).toBe(true)
  expect(authorization.refreshToken).not.toBe(refreshToken)
})

it('renews a session once, however many screens ask, and keeps of the account what the answer lacks', async () => {
  const usual = app.fetch
  // Blanks the username in each token answer, so the name expected below can only be one that the
  // store kept.
  vi.spyOn(app, 'fetch').mockImplementation(async (request, ...rest) => {
    const answer = await usual(request, ...rest)
    return request.url.includes('/oauth/token') ? Response.json({ ...(await answer.json()), username: null }) : answer
  })
  restart()
  expect(await Promise.all([sessionCheck(), sessionCheck()])).toEqual([true, true])
  expect(authorization.accountInfo.username).toBe(phoneOf('陈永福'))

  // The mock still blanks the username, so this would fail if the former user's name were carried
  // over to another login.
  await signInForTest('吴国强')
  expect(authorization.accountInfo.username).toBe(phoneOf('吴国强'))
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
  // A lock kind alone locks nothing: the session counts as locked only once restart() has cleared
  // tokenRefreshed.
  expect(await sessionCheck()).toBe(true)
  restart()
  expect(await sessionCheck()).toBe('/login/authenticationPage')
})

it('asks whoever lost an answer to try again, and for no second unlocking', async () => {
  authorization.addLoginFunc('FINGERPRINT')
  restart()
  // The lost modules answer sets `interruption`, which lets sessionCheck past the lock to try
  // again. While the 503 lasts that try ends at the lock screen; afterwards it gives true with no
  // unlocking.
  const lost = answer(services, '/myModule', {}, 503)
  await expect(authorization.loginUnionByRefreshToken()).rejects.toThrow('服务不可用')
  expect(await sessionCheck()).toBe('/login/authenticationPage')
  lost.mockRestore()
  expect(await sessionCheck()).toBe(true)
})

it.each([
  ['leads to the login screen when the next try is refused', 401, async () => {}, '/'],
  ['leaves whoever changes the account meanwhile where he is', 200, () => authorization.logout(true), false],
])('%s', async (_, status, meanwhile, outcome) => {
  restart()
  await router.push('/login/authenticationPage')
  const usual = app.fetch
  vi.spyOn(app, 'fetch').mockImplementation(async (request, ...rest) => {
    if (!request.url.includes('/myModule')) return usual(request, ...rest)
    // Runs while the modules request is open. After the logout, the good answer reaches a login
    // that is over, and as the route is no longer the lock screen the outcome is false instead of
    // '/'.
    await meanwhile()
    return Response.json({ code: 0, data: [] }, { status })
  })
  expect(await sessionCheck()).toBe(outcome)
  expect(authorization.accessToken).toBe('')
})
