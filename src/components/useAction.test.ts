/*
 * Runs an action twice, first under a loading toast and then without one, and counts how often the
 * back button gets through to its handler.
 */
import { expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import { onBackButton } from '@/platform/shell'
import { useAction } from './useAction'

const pressBack = () => document.dispatchEvent(new Event('backbutton'))

it('nobody leaves by the back button while a save blocks taps, but anything else that takes its time', async () => {
  const leave = vi.fn()
  const release = onBackButton(leave)
  const { run } = useAction()
  // Each run puts its own resolver here, so the test decides when the action ends.
  let end = () => {}
  const action = () =>
    new Promise<void>((resolve) => {
      end = resolve
    })

  const saving = run(action)
  const closeLoading = toast.loading('加载中...')
  pressBack()
  expect(leave).not.toHaveBeenCalled()
  closeLoading()
  end()
  await saving

  // No toast blocks taps now, so a running action alone doesn't hold the button.
  const calling = run(action)
  pressBack()
  expect(leave).toHaveBeenCalledTimes(1)
  end()
  await calling
  pressBack()
  expect(leave).toHaveBeenCalledTimes(2)
  release()
})
