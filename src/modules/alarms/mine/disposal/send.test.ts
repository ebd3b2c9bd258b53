import { beforeAll, expect, it } from 'vitest'
import { router } from '@/common/router/router'
import type { AlarmDisposal } from '../api'
import { sendDisposal } from './send'

beforeAll(() => {
  const paths = ['mine', 'WarningPageOne', 'mineSearchCenter'].map((screen) => `/alarmCenter/${screen}`)
  for (const path of [...paths, '/platform/SystemTip']) router.addRoute({ path, component: {}, meta: { anon: true } })
})

it.each([
  ['stays where he is', null, '/alarmCenter/mineSearchCenter'],
  ['reads the notice', { returnValueType: 1, content: '请提交书面分析报告' }, '/platform/SystemTip'],
])('who has left the form before its photos were stored %s', async (_, data, path) => {
  await router.push('/alarmCenter/mine')
  await router.push('/alarmCenter/WarningPageOne')
  let photosAreStored = (_disposal: AlarmDisposal) => {}
  const disposal = new Promise<AlarmDisposal>((resolve) => {
    photosAreStored = resolve
  })
  const texts = { done: '处理成功', pause: 0, refused: '', unknown: '' }
  const sent = sendDisposal(async () => ({ data: { code: 0, data } }) as never, disposal, ['7'], texts)
  await router.push('/alarmCenter/mineSearchCenter')
  photosAreStored({})
  await sent
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(router.currentRoute.value.path).toBe(path)
})
