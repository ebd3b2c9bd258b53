/*
 * These tests feed mocked service answers to `auditOf` and `file`, and check what each accepts,
 * drops or throws. The two judge differently: `auditOf` also takes a bare record or an empty body,
 * while `file` wants the exact message "success". `withoutFound` is checked with the kind of
 * values that `auditOf` returns.
 */
import { expect, it, vi } from 'vitest'
import { specialReportApi } from '../api'
import { auditOf, withoutFound } from './audit'
import { writtenOf } from './dayReport'
import { file } from './filing'

/**
 * The null date and the absent powder both become empty text and are dropped, so just the name and
 * "900" are left in `said`.
 */
const audit = { auditOrgName: '县局', auditDate: null, devices: [{ fireDeviceCode: 'minetube', auditNum: 900 }] }
const said = { auditOrgName: '县局', detonatorNum: '900' }

it.each([
  ['a bare record', audit, said],
  ['one in an envelope', { code: 0, data: audit }, said],
  ['an envelope without one', { code: 0, data: null }, {}],
  ['nothing', '', {}],
])('reads of an audit only what is there: %s', async (_, data, found) => {
  vi.spyOn(specialReportApi, 'getAuditCount').mockResolvedValue({ data } as never)
  expect(await auditOf('2026-12-01')).toEqual(found)
})

it('tells a refusal from an audit', async () => {
  vi.spyOn(specialReportApi, 'getAuditCount').mockResolvedValue({ data: { code: 1, msg: '无权查看' } } as never)
  await expect(auditOf('2026-12-01')).rejects.toThrow('无权查看')
})

it('keeps what was typed, not what was found, for another day', () => {
  const typed = { ...writtenOf({}).audit, fireDeviceNum: '5' }
  expect(withoutFound({ ...typed, ...said }, said)).toEqual(typed)
})

// A code of 0 is not enough here. Without a message, the error falls back to the text that the
// caller passed in.
it.each([
  [{ code: 0, msg: '该日已确认' }, '该日已确认'],
  [{ code: 0 }, '提交失败'],
  ['', '提交失败'],
])('takes no other answer than "success" for one: %j', async (data, reason) => {
  const add = vi.spyOn(specialReportApi, 'specReportFireDeviceAdd').mockResolvedValue({ data } as never)
  await expect(file({}, '提交失败')).rejects.toThrow(reason)
  add.mockResolvedValue({ data: { code: 200, msg: 'success' } } as never)
  await file({}, '提交失败')
})
