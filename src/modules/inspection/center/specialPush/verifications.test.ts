/*
 * Runs the loaders in `readings` against a test service whose answer each case sets itself. The
 * service is started and signed in to once, before the first test. `read` then puts the answer in
 * place, calls the loader of one report kind and flattens its parts, so the cases compare titles
 * and values without the grouping.
 */
import { beforeAll, expect, it } from 'vitest'
import type { ReportCode } from '@/modules/inspection/shared/reports'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import { readings } from './verifications'

let services: Services

beforeAll(async () => {
  services = await startForTest('center')
  await signInForTest('何志强')
})

/** What an inspector reads of a report that a service answers so. */
async function read(code: ReportCode, body: unknown) {
  answer(services, 'specReport', body)
  return (await readings[code]('1')).flatMap(({ lines }) => lines)
}

it('counts and adds up the faces of a digging report, text or not', async () => {
  const faces = [{ dayDriveLength: '3.5', coalOutput: 0.1 }, { dayDriveLength: 2.2 }]
  // The entries of `digWfaces` come first and count towards 回采: '3.5' as text plus 2.2 as a number
  // gives 5.7. The null list still gets its 0个 and a total of 0.
  const lines = await read('1', { createTime: '2026-12-22 08:00:00', digWfaces: faces, pickWFaces: null })
  expect(lines.filter(([title]) => /总/.test(title))).toEqual([
    ['总计', '2个'],
    ['总计', '0个'],
    ['今日掘进总长度', '0'],
    ['今日回采总长度', '5.7'],
    ['今日原煤总产量', '0.10'],
  ])
})

it('leads to the persons of a shift only where a system has counted them', async () => {
  const persons = [{ psPersonName: '王伟' }]
  const shift = { operatorPosNum: 1, operatorDetailList: persons }
  const peopleInfo = [{ ...shift, datasource: '系统自动获取' }, shift]
  // The second shift carries the same persons but no `datasource`, so its count must become a dash
  // that leads nowhere.
  const lines = await read('5', { code: 0, data: { peopleInfo } })
  expect(lines.filter(([title]) => title.startsWith('人员定位'))).toEqual([
    ['人员定位系统联网井下人数', 1, persons],
    ['人员定位系统联网井下人数', '-'],
  ])
})

it('gives each blasting material its own unit', async () => {
  const part = { fireDevsInfo: [{ deviceNum: 5 }], purchase: { capacity: 9 } }
  // 雷管 has no purchase here, so only its quantity line remains.
  const lines = await read('2', { code: 0, data: { fire: part, tube: { ...part, purchase: null } } })
  expect(lines.flatMap(([title]) => (title.includes('量') ? title : []))).toEqual([
    '数量（kg）',
    '库存容量（kg）',
    '本月县（区）局审核量（kg）',
    '购买量（kg）',
    '数量（发）',
  ])
})

it.each([
  ['1', { code: 1, msg: '无权查看' }, '无权查看'],
  ['1', [], '加载采掘详情失败'],
  ['2', { code: 1, msg: 'x' }, '加载火工品领销详情失败'],
  ['3', { code: 1, msg: 'x' }, '加载用工详情失败'],
  ['4', { code: 0, data: null }, '煤矿尚未汇报'],
] as const)('shows no report of kind %s for %j, but why', async (code, body, reason) => {
  // Only the digging report passes on the service's `msg`; kinds 2 and 3 replace it with their own
  // text.
  await expect(read(code, body)).rejects.toThrow(reason)
})
