/*
 * Sends one disposal for three alarms through `useDisposal` to the test backend, then checks what
 * was stored and which screen is open. The cases cover an answer that gets lost, a colleague who
 * is quicker, and a user who leaves the form early. They share the alarms and the router, so both
 * are set back before each case.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import type { Doubt } from '@/common/storage/drafts'
import { storeOnce, type Trial } from '@/components/form/storeOnce'
import { answer, keepScreens, loseAnswer, phoneOf, signInForTest, startForTest } from '@/testing'
import { alarmsOf, isWaiting } from '../../../../../backend/alarms'
import { dispose as disposeAs } from '../../../../../backend/modules/alarms/records'
import { people } from '../../../../../backend/world'
import { type AlarmDisposal, mineAlarmCenterApi } from '../api'
import { useDisposal } from './send'

const services = await startForTest('mine')
keepScreens()
await signInForTest('陈永福')
const { world } = services
/**
 * Chosen once, while they still wait. The cases keep using these same objects.
 */
const three = alarmsOf(world)
  .filter((alarm) => alarm.mine.code === '53910101' && alarm.sensor && isWaiting(alarm))
  .slice(0, 3)
const [first = ''] = three.map(({ id }) => id)

beforeEach(async () => {
  // Takes back what the case before has stored.
  for (const alarm of three) alarm.handled = undefined
  // The home is opened first, so that it lies before the form in the history.
  await router.push('/alarmCenter/mine')
  await router.push('/alarmCenter/WarningBatch')
})

/** A form for the three alarms, whose answers may get lost. */
function open() {
  // Shared by all sends of one form and new with each `open`, so no doubt passes from one case to
  // the next.
  const kept: { doubt?: Doubt } = {}
  let text = ''
  const { alarms, dispose } = useDisposal(
    three.map(({ id, start }) => ({ id, alarmStartTime: start })),
    {
      untilStored: (request) => request,
      once: <Id extends string | number>(trial: Trial<Id>) => storeOnce(kept, () => {}, text, trial),
    },
    {
      // The ids come from `waiting`, not from `three`, so a later send can name fewer alarms.
      call: (words, waiting) =>
        mineAlarmCenterApi.getAlarmRecordBatch({ ...words, alarmRecordIds: waiting.map(({ id }) => id) }),
      done: '批量处理成功',
      pause: 0,
      refused: '',
      unknown: '',
    },
  )
  return {
    alarms,
    dispose,
    send(written: string) {
      // Set before `dispose` is called, because `once` reads it when it runs.
      text = written
      return dispose({ situationDesc: written })
    },
  }
}
const disposals = () => three.map(({ handled }) => `${handled?.by.name}：${handled?.situation}`)

/**
 * Handles only the first alarm, directly in the backend, so the open form hears nothing of it.
 */
const quicker = () => {
  const colleague = people.find(({ phone }) => phone === phoneOf('赵军'))
  if (colleague) disposeAs(world, colleague, [first], { situationDesc: '已更换' })
}

it.each([
  ['unchanged', '传感器进水', '/platform/SystemTip'],
  ['edited', '传感器标校', '/alarmCenter/WarningPageOneDetail'],
])('counts though its answer got lost, and is sent again %s', async (_, next, path) => {
  // The notice may come as a dialog or in the query of the next screen, so both are searched
  // below. The replaced dialog answers at once.
  const told = vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  const { send } = open()
  loseAnswer(services, 'alarmRecordHandle/batch')
  await expect(send('传感器进水')).rejects.toThrow('处理失败')
  await send(next)
  // The first text stands in both cases: the edited one sent second has not replaced it.
  expect(disposals()).toEqual(Array(3).fill('陈永福：传感器进水'))
  expect(router.currentRoute.value.path).toBe(path)
  // What the services had to say is lost, which nobody may miss.
  expect(`${told.mock.calls}${router.currentRoute.value.query.param}`).toContain('提示未能收到')
})

it.each([
  ['refused', false],
  ['lost on its way', true],
])('goes out again without what a colleague has dealt with, after it was %s', async (_, isLost) => {
  const { alarms, send } = open()
  if (isLost) {
    // Here the request itself fails and nothing is stored, so the colleague can still come first.
    // Restoring the answer lets the next send through.
    const gateway = answer(services, 'alarmRecordHandle/batch', null, 504)
    await expect(send('传感器进水')).rejects.toThrow('处理失败')
    gateway.mockRestore()
  }
  quicker()
  await expect(send('传感器进水')).rejects.toThrow('其中1条已被处理，请提交其余2条')
  // The refusal has taken the handled alarm out of the form, 3 becoming 2, so the same text can go
  // out for the rest.
  expect(alarms.value).toHaveLength(2)
  await send('传感器进水')
  expect(disposals()).toEqual(['赵军：已更换', '陈永福：传感器进水', '陈永福：传感器进水'])
})

it.each([
  ['stays where he is', null, '/alarmCenter/mineSearchCenter'],
  ['reads the notice', { returnValueType: 1, content: '请提交书面分析报告' }, '/platform/SystemTip'],
])('who has left the form before its photos were stored %s', async (_, data, path) => {
  answer(services, 'alarmRecordHandle/batch', { code: 0, data })
  // Only a placeholder: the promise below puts its own `resolve` here as soon as it is made.
  let photosAreStored = (_words: AlarmDisposal) => {}
  const words = new Promise<AlarmDisposal>((resolve) => {
    photosAreStored = resolve
  })
  // Not awaited yet, since the words arrive only after the user has moved to another screen.
  const sent = open().dispose(words)
  await router.push('/alarmCenter/mineSearchCenter')
  photosAreStored({})
  await sent
  expect(router.currentRoute.value.path).toBe(path)
})
