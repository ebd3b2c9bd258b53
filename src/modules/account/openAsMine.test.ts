/*
 * Tries one mine that may be opened and two that may not: one has no code, the other a path that
 * no route was added for. Only the first may run `keep`, navigate and become the current mine, its
 * number 5301 stored as text.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { openAsMine } from './openAsMine'
import { useAuthorization } from './stores/authorization'

it('opens a mine with a code alone, and speaks of no other', () => {
  setActivePinia(createPinia())
  router.addRoute({ path: '/mine', component: {} })
  const push = vi.spyOn(router, 'push').mockResolvedValue(undefined)
  const keep = vi.fn()
  openAsMine('/mine', { code: 5301, name: '宏远煤矿' }, keep)
  openAsMine('/mine', { code: null, name: '无编码煤矿' }, keep)
  openAsMine('/notHere', { code: 5302, name: '新源煤矿' }, keep)
  expect([keep.mock.calls.length, push.mock.calls]).toEqual([1, [['/mine']]])
  expect(useAuthorization().mineInfo).toEqual({ mineCode: '5301', mineName: '宏远煤矿' })
})
