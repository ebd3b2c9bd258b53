/*
 * These tests check how a stored record is put in order for display and correction, and how rows
 * added to it are numbered. The samples list powder first and mix numeric and text flags on
 * purpose.
 */
import { expect, it } from 'vitest'
import { blockRows, blocksOf, correctedRecord, withFaces, withKind } from './record'

const detonators = { fireDeviceType: '雷管', purchaseFlag: '0', purchaseNum: 5 }
const powder = { fireDeviceType: '火药', purchaseFlag: 1, purchaseNum: 24 }
const record = { reportDate: '2026-12-20', fireDevsInfo: [], purchaseList: [powder, detonators] }

it('puts detonators first, with their own units', () => {
  const blocks = blocksOf(record)
  expect(correctedRecord(record, { entries: [], blocks }, '7')).toMatchObject({
    pid: '7',
    purchaseList: [detonators, powder],
  })
  // The slice skips the kind, capacity and audited amount, which are never hidden. The detonators'
  // 5 is not shown, because their flag is "0", though `correctedRecord` still sends it.
  expect(blocks.map((block, index) => blockRows(block, index).slice(3))).toEqual([
    [['是否新增购买', '否']],
    [
      ['是否新增购买', '是'],
      ['购买量（千克）', '24'],
    ],
  ])
  expect(() => blocksOf({ ...record, purchaseList: [powder] })).toThrow('加载失败')
})

it('numbers what is added behind what was there', () => {
  const face = { workfaceId: 'f1', workfaceName: '3101工作面' }
  const [first, second] = withKind([withFaces({ deviceName: '火药', deviceNum: 3 }, [face])], '火药')
  expect(first).toMatchObject({ index: 0, deviceNum: 3, usageList: [{ index: 0, ...face }] })
  expect(second).toMatchObject({ index: 1, deviceName: '火药', dictCode: '火药', usageList: [] })
})
