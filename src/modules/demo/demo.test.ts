import { expect, it, vi } from 'vitest'
import { signInForTest, startForTest } from '@/testing'
import { demo } from './module'
import { useDemo } from './store'

it('has its dictionary ten seconds after a login', async () => {
  await startForTest()
  await import('./dictionary')
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  await signInForTest()
  await vi.advanceTimersByTimeAsync(9_999)
  expect(demo.getDict('DemoDict')).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  expect(demo.getDict('DemoDict').map(({ text }) => text)).toEqual(['A', 'B'])
  expect(demo.getDictLabel('1', '1-2')).toBe('A-2')
  vi.useRealTimers()
})

it('greets with its default until somebody sets another message', () => {
  expect(useDemo().demoMsg).toBe('默认消息')
  useDemo().setupMsg('注意通风')
  expect(useDemo().demoMsg).toBe('注意通风')
})
