/*
 * Drives the polling on a fake clock through a count below the cap, one above it, a failure and an
 * empty answer, then checks that unmounting ends it.
 */
import { mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { useBadges } from './badges'

afterEach(() => vi.useRealTimers())

it('asks at once and then every 20 seconds, as long as the screen is shown', async () => {
  vi.useFakeTimers()
  const fetchBadgeCountPromiseFunc = vi
    .fn<() => Promise<number | undefined>>()
    .mockResolvedValueOnce(99)
    .mockResolvedValueOnce(100)
    .mockRejectedValueOnce(new Error('网络中断'))
    .mockResolvedValue(undefined)
  const tab = { code: 'TAB', name: '', order: 0, activeIcon: '', inactiveIcon: '', component: vi.fn() }
  const screen = mount({
    setup: () => ({ badges: useBadges([{ ...tab, fetchBadgeCountPromiseFunc }]) }),
    template: '{{ badges.TAB }}',
  })

  const shown = []
  // The wait of 0 only lets the poll from mounting settle; each 20,000 fires one interval. The
  // third poll fails, so '99+' stays until the fourth clears it.
  for (const wait of [0, 20_000, 20_000, 20_000]) {
    await vi.advanceTimersByTimeAsync(wait)
    shown.push(screen.text())
  }
  expect(shown).toEqual(['99', '99+', '99+', ''])

  screen.unmount()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(fetchBadgeCountPromiseFunc).toHaveBeenCalledTimes(4)
})
