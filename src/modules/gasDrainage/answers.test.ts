/*
 * Checks what contentOf makes of response bodies: content, nothing or a rejection.
 */
import { expect, it } from 'vitest'
import { contentOf, type GasAnswer } from './answers'

const answer = (data: unknown) => Promise.resolve({ data }) as GasAnswer<string>

// The number 0 is content, while null, an empty text and an empty record are nothing.
it.each([
  [{ code: 0, data: 'A' }, 'A'],
  [{ code: '200', data: 'A' }, 'A'],
  [{ data: 'A' }, 'A'],
  [{ code: 200, data: null }, undefined],
  [{ code: 0, data: {} }, undefined],
  [{ code: 0, data: '' }, undefined],
  [{ code: 0, data: 0 }, 0],
])('reads %j', async (body, content) => {
  await expect(contentOf(answer(body))).resolves.toBe(content)
})

// A bad code refuses even where data came along; without a msg the default text is the reason.
it.each([
  [{ code: 1, msg: '密码错误', data: null }, '密码错误'],
  [{ code: '500', data: 'A' }, '获取数据失败'],
  ['<html>', '获取数据失败'],
  [null, '获取数据失败'],
])('rejects with what %j says', async (body, reason) => {
  await expect(contentOf(answer(body))).rejects.toThrow(reason)
})
