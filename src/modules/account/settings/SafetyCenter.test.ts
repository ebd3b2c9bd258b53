/*
 * Checks that a finger recognised late sets a lock only for the user who was asked for it. The
 * check stays pending while, in one case, that user leaves and another signs in.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { FingerprintAuth } from '@/platform/fingerprint'
import { signInForTest, startForTest } from '@/testing'
import { useAuthorization } from '../store'
import SafetyCenter from './SafetyCenter.vue'

await startForTest()

it.each([
  [false, ['FINGERPRINT', 'PHONE_NUM']],
  [true, ['PHONE_NUM']],
])('sets a lock for nobody but the user whose finger was asked for; left meanwhile: %s', async (isLeft, kinds) => {
  vi.spyOn(toast, 'success').mockReturnValue()
  vi.spyOn(FingerprintAuth, 'isAvailable').mockResolvedValue(true)
  let recognise = (_isHis: boolean) => {}
  // Hands out the promise's resolver, so the test decides when the finger is recognised.
  vi.spyOn(FingerprintAuth, 'check').mockReturnValue(new Promise((resolve) => (recognise = resolve)))
  await signInForTest('陈永福')
  const screen = mount(SafetyCenter, { global: { plugins: [router] } })
  await expect.poll(() => screen.text()).toContain('指纹登录')
  await screen.get('[aria-label="指纹登录"]').trigger('click')
  if (isLeft) {
    await useAuthorization().logout(true)
    screen.unmount()
    await signInForTest('吴国强')
  }
  recognise(true)
  // A timer runs after the pending promise callbacks, so the screen has handled the answer before
  // loginFunc is read.
  await new Promise((resolve) => setTimeout(resolve))
  expect(useAuthorization().loginFunc).toEqual(kinds)
  // Logging out puts the lock kinds back, so the next case doesn't start with FINGERPRINT.
  await useAuthorization().logout()
})
