/*
 * Feeds whole answer bodies to rowsOf and checks which become rows, which become an empty list and
 * which are refused with a reason. It also checks how times inside the rows are rewritten.
 */
import { expect, it } from 'vitest'
import { rowsOf, type TanshuiAnswer } from './answers'

/**
 * Built in local time, as the expected texts are, so the test holds in any time zone. Month 2 is
 * March.
 */
const MORNING = Number(new Date(2026, 2, 4, 8, 30))

const answer = (data: unknown) => Promise.resolve({ data }) as TanshuiAnswer<string[]>

it.each([
  [{ statusCode: 200, data: ['A'] }, ['A']],
  [{ statusCode: '200', data: null }, []],
  [{ statusCode: 200, data: {} }, []],
  [{ code: 0, data: ['A'] }, ['A']],
  [{ data: ['A'] }, ['A']],
])('reads %j', async (body, rows) => {
  await expect(rowsOf(answer(body))).resolves.toEqual(rows)
})

// The field's name decides, not the size of the number: the same moment stays a number as id. Text
// that is already written out passes unchanged.
it.each([
  ['surveyWaterDate', MORNING, '2026-03-04 08:30:00'],
  ['prospectingDateStart', String(MORNING), '2026-03-04 08:30:00'],
  ['reportTime', '2026-03-04 08:30:00', '2026-03-04 08:30:00'],
  ['predictionDate', Number(new Date(2026, 2, 4)), '2026-03-04'],
  ['maxTime', 140, 140],
  ['id', MORNING, MORNING],
])('reads as %s of %j: %j', async (field, value, read) => {
  const rows = await rowsOf(answer({ data: [{ holes: [{ [field]: value }] }] }))
  expect(rows).toEqual([{ holes: [{ [field]: read }] }])
})

// An empty object counts as no rows, but one with content is refused.
it.each([
  [{ statusCode: 500, message: '系统维护中', data: null }, '系统维护中'],
  [{ code: 1, msg: '没有权限', data: null }, '没有权限'],
  [{ statusCode: 200, data: { A: 1 } }, '获取数据失败'],
  ['<html>', '获取数据失败'],
  [null, '获取数据失败'],
])('takes %j for no empty list', async (body, reason) => {
  await expect(rowsOf(answer(body))).rejects.toThrow(reason)
})
