/*
 * Runs the experts' dictionary against started test services: the first load fills it, and a
 * refused second load must reject and show the service's message while the entries of the first
 * remain.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../backend/services'
import { rescueDict } from './dictionaries'
import { rescue } from './module'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  await signInForTest('周建国')
})

it('loads unseen what experts are known for, and keeps it when the service refuses', async () => {
  const [loading, hint] = [vi.spyOn(toast, 'loading'), vi.spyOn(toast, 'hint').mockReturnValue()]
  vi.spyOn(console, 'error').mockReturnValue()
  await rescueDict(rescue)
  const types = rescue.getDict('ExpertType')
  expect(types[0]).toMatchObject({ value: 'CK', text: '采矿' })

  answer(services, '/getExpertDictSimple', { code: 1, msg: '系统维护中' })
  await expect(rescueDict(rescue)).rejects.toThrow()
  expect(hint.mock.lastCall?.map(String)).toEqual([expect.stringContaining('系统维护中')])
  expect(rescue.getDict('ExpertType')).toEqual(types)
  // Covers both loads, the answered and the refused one, since the spy was set before the first.
  expect(loading).not.toHaveBeenCalled()
})
