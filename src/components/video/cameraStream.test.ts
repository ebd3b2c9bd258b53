/*
 * Checks which address is chosen for each network operator, when its name is unknown, and when no
 * name comes.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { streamOf } from './cameraStream'

const camera = { networkOperatorCode: 'CUCC', hlsUrl: 'direct', hlsUrlCloud: 'cloud' }
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

// An operator outside the table matches a camera without a code, since both fall back to the same
// value.
it.each([
  ['中国联通', camera, 'direct'],
  ['中国移动', camera, 'cloud'],
  ['某某通信', { ...camera, networkOperatorCode: null }, 'direct'],
  ['', { ...camera, networkOperatorCode: null }, 'cloud'],
  [undefined, { ...camera, networkOperatorCode: null }, 'cloud'],
])('on the network of %s it plays what that reaches', async (operator, camera, stream) => {
  vi.useFakeTimers()
  // For undefined it never answers; running the timers ends the wait.
  const getNetworkOperatorName = (answer: (name: string) => void) => operator !== undefined && answer(operator)
  vi.stubGlobal('NetworkOperatorName', { getNetworkOperatorName })
  const chosen = streamOf(camera)
  vi.runAllTimers()
  expect((await chosen).hlsUrl).toBe(stream)
})
