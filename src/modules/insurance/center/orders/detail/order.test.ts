/*
 * Checks the plain functions behind the order page with tables of input and result, without
 * mounting anything. Many rows hold the same figure once as a number and once as a text, or leave
 * it out, because the service's answers may come either way.
 */
import { expect, it, vi } from 'vitest'
import { applySettings } from '@/common/config/settings'
import { sampleSettings } from '../../../../../../backend/settings'
import { countedDangers } from './dangers'
import { openOpinion } from './opinion'
import { actionsOf, questionsOf } from './order'
import { ratingText } from './rating'

// Starting, recording and ending need `code` to be true and a fitting state, whereas the comment
// depends on `contentCode` alone: with code 2 it is still offered.
it.each([
  ['待审核', { code: 1, editPlanPhotoCode: 1 }, []],
  ['待服务', { code: 1, editPlanPhotoCode: 1 }, ['开始服务']],
  ['待服务', { code: 0, editPlanPhotoCode: 1 }, []],
  ['正在服务', { code: '1', editPlanPhotoCode: '1' }, ['上传服务内容和照片', '结束服务']],
  ['正在服务', { code: 1, editPlanPhotoCode: 0 }, ['编辑服务内容和照片', '结束服务']],
  ['正在服务', { code: 2, contentCode: 1 }, ['评论']],
  ['服务完成', { code: 1, contentCode: '1' }, ['评论']],
])('an order in state "%s" with the codes %j offers %j', (serviceState, codes, offered) => {
  const detail = { ...codes, servicePlan: { uuid: 1, serviceState } }
  expect(actionsOf(detail).map(([, text]) => text)).toEqual(offered)
})

// The first of the user's places decides: in the third row 530000 comes second and doesn't count.
// In the last row both sides are empty and equal, yet a deployment without such a province asks
// the plain question.
it.each([
  ['530000', 530000, '3004', 'notes', 'opinion'],
  ['530000', '530000', '3001', 'pledge', 'plain'],
  ['530000', '500000', '3004', 'plain', 'plain'],
  ['', '', '3004', 'plain', 'plain'],
])(
  'with the pledge in "%s" a user of "%s" is asked before an order of type %s: %s, %s',
  (insuranceProvince, provCode, type, start, end) => {
    applySettings({ ...sampleSettings('http://services.test', 'center'), insuranceProvince })
    const order = { uuid: 1, serviceCode: `${type}20260101001` }
    expect(questionsOf(order, { onLineRegion: [{ provCode }, { provCode: '530000' }] })).toEqual({ start, end })
  },
)

// "1" and 2 must add up to 3 and not join to "12". Zero is a known count, while one unknown part
// makes the whole sum unknown.
it.each([
  ['1', 2, '3'],
  [0, 0, '0'],
  [null, 2, '--'],
])('%j and %j dangers make %s', (stillNotResolveRiskCount, notResolveRiskCount, sum) => {
  const mine = { stillNotResolveRiskCount, notResolveRiskCount }
  expect(countedDangers(mine, 'stillNotResolveRisk', 'notResolveRisk').count).toBe(sum)
})

// A score of 0 is shown as such. A grade outside 1 to 4 reads as unknown, and without a rating
// both parts are dashes.
it.each([
  [undefined, '-- --分'],
  [{ score: 0, grade: 4 }, '极高 0分'],
  [{ score: '82', grade: '0' }, '未知 82分'],
  [{ score: null }, '未知 --分'],
])('the rating %j reads "%s"', (rating, text) => {
  expect(ratingText(rating)).toBe(text)
})

it.each([
  ['https://files.test/1.pdf', true],
  ['HTTP://files.test/1.pdf', true],
  ['javascript:alert(1)', false],
  [' javascript:alert("https://files.test")', false],
  [null, false],
])('an opinion at %j opens: %j', (url, opens) => {
  const location = { href: '' }
  vi.stubGlobal('location', location)
  openOpinion({ url })
  // Restored before the check, so that a failing row doesn't leave the stub to the next one.
  vi.unstubAllGlobals()
  expect(location.href).toBe(opens ? url : '')
})
