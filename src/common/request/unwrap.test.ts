/*
 * Checks which answers the unwrapping functions hand over, and with which words they reject. The
 * cases make a promise of an axios response by hand, or one that fails, so nothing goes over the
 * network, and compare the value or the error's message.
 */
import type { AxiosResponse } from 'axios'
import { expect, it } from 'vitest'
import type { ResponseEnvelope } from './request'
import { dataOf, listOf, unwrap } from './unwrap'

/**
 * A response with `data` alone will do, since the functions read nothing else of it; hence the
 * cast.
 */
const answer = <T>(body: unknown) => Promise.resolve({ data: body } as AxiosResponse<ResponseEnvelope<T>>)
const offline = () => Promise.reject(new Error('Network Error'))

it('hands over the data of a success, by the code that the service counts as one', async () => {
  expect(await unwrap(answer({ code: 0, data: 5 }), '加载失败')).toBe(5)
  expect(await unwrap(answer({ code: '0', data: 5 }), '加载失败')).toBe(5)
  expect(await unwrap(answer({ code: 200, data: 5 }), '加载失败', { success: 200 })).toBe(5)
  expect(await unwrap(answer({ code: 1, data: 5 }), '加载失败', { anyCode: true })).toBe(5)
  // An empty list is hollow, so the code decides here: a missing one is read as 200, and the list
  // is handed over.
  expect(await unwrap(answer({ data: [] }), '加载失败', { anyCode: true })).toEqual([])
})

it('reads null as an empty list, but a refusal as none at all', async () => {
  expect(await listOf(answer<string[]>({ code: 0, data: null }))).toEqual([])
  await expect(listOf(answer<string[]>({ code: 1, data: [] }), '加载失败')).rejects.toThrow('加载失败')
})

// The rows hold functions, not promises: an `offline()` made along with the table would reject
// before its test could handle it.
it.each([
  ['the service’s reason', () => unwrap(answer({ code: 1, msg: '无权限', data: 5 }), '加载失败'), '无权限'],
  ['the own text', () => unwrap(answer({ code: 1, msg: '无权限' }), '加载失败', { ownText: true }), '加载失败'],
  ['the own text without a reason', () => unwrap(answer({ code: 200, data: 5 }), '加载失败'), '加载失败'],
  [
    'the own text where data are needed and none came',
    () => dataOf(answer({ code: 0, data: null }), '加载失败'),
    '加载失败',
  ],
  [
    'the reason of a refusal with hollow data',
    () => unwrap(answer({ code: 1, msg: '无权限', data: { records: [], total: 0 } }), '', { anyCode: true }),
    '无权限',
  ],
  ['something without both', () => unwrap(answer('')), '请求失败'],
  ['the own text when the request failed', () => unwrap(offline(), '加载失败'), '加载失败'],
  ['the text for that alone', () => unwrap(offline(), '获取列表失败', { lost: '加载失败' }), '加载失败'],
  ['the failure itself where asked', () => unwrap(offline(), '加载失败', { ownReason: true }), 'Network Error'],
  ['the failure itself without one', () => unwrap(offline()), 'Network Error'],
])('rejects with %s', async (_, read, reason) => {
  await expect(read()).rejects.toThrow(reason)
})
