/*
 * Follows the one toast on the screen through the page itself while fake time passes. Messages and
 * loading texts compete for it: a message wins until its time is up, then a loading text still
 * running returns.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { toast } from './toast'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

/**
 * Gives the toast 20 ms to be drawn. A closed toast may stay in the page hidden, so its display
 * style decides, not its presence.
 */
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

  // The refusal's 2000 ms are over, and the second request is still running.
  await vi.advanceTimersByTimeAsync(2000)
  expect(await shown()).toBe('验证中...')
  closeSecond()
  await vi.advanceTimersByTimeAsync(500)
  expect(await shown()).toBeUndefined()
})

it('shows every message for its whole time', async () => {
  toast.hint('再按一次退出应用')
  await vi.advanceTimersByTimeAsync(1500)
  toast.success('登录成功')
  // 3000 ms after the hint but only 1500 after the success: the hint's timer must have been
  // cancelled, or it would have removed the newer message at 2000.
  await vi.advanceTimersByTimeAsync(1500)
  expect(await shown()).toBe('登录成功')
})

it('takes back what was said of a former try', async () => {
  toast.fail('审批失败')
  expect(await shown()).toBe('审批失败')
  toast.forget()
  await vi.advanceTimersByTimeAsync(500)
  expect(await shown()).toBeUndefined()
})

it('blocks taps while something loads, though not for ever', async () => {
  const blocked = () => document.body.classList.contains('van-toast--unclickable')
  toast.loading('加载中...', 20_000)
  await vi.advanceTimersByTimeAsync(19_000)
  expect(blocked()).toBe(true)
  toast.hint('请稍后再试')
  // At 20,500 ms the loading limit has passed and taps are free, while the hint, 1500 ms old,
  // still shows.
  await vi.advanceTimersByTimeAsync(1500)
  expect(await shown()).toBe('请稍后再试')
  expect(blocked()).toBe(false)

  // A download that never answers says no limit of its own.
  toast.loading('下载中...')
  // Just beyond the default limit of 60,000 ms, without the returned function ever being called.
  await vi.advanceTimersByTimeAsync(61_000)
  expect(blocked()).toBe(false)
})

it('shows no user what the program stumbled over', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const error = new TypeError("Cannot read properties of undefined (reading 'filter')")
  toast.fail(error)
  expect(await shown()).toBe('数据异常，请稍后重试')
  expect(log).toHaveBeenCalledWith(error)
})

it('never reads a text as markup', async () => {
  toast.fail('<img src=x> 拒绝')
  expect(await shown()).toBe('<img src=x> 拒绝')
  expect(document.querySelector('.van-toast img')).toBeNull()
})
