import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { toast } from './toast'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const shown = async () => {
  await vi.advanceTimersByTimeAsync(20)
  const element = document.querySelector<HTMLElement>('.van-toast')
  return element && element.style.display !== 'none' ? element.textContent?.trim() : undefined
}

it('shows why one request was refused while others start and end', async () => {
  const closeFirst = toast.loading('加载中...')
  expect(await shown()).toBe('加载中...')
  toast.fail('密码错误或用户不存在')
  const closeSecond = toast.loading('验证中...')
  closeFirst()
  expect(await shown()).toBe('密码错误或用户不存在')

  await vi.advanceTimersByTimeAsync(2000)
  expect(await shown()).toBe('验证中...')
  closeSecond()
  await vi.advanceTimersByTimeAsync(500)
  expect(await shown()).toBeUndefined()
})

it('never reads a text as markup', async () => {
  toast.fail('<img src=x> 拒绝')
  expect(await shown()).toBe('<img src=x> 拒绝')
  expect(document.querySelector('.van-toast img')).toBeNull()
})
