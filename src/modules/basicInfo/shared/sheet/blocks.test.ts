/*
 * Checks how the blocks and lists of a mine's record look once mounted, for the mine's own pages
 * and for the center's. Most cases go through show, which feeds LoadedBlock a prepared answer, and
 * textBeside, which picks the text next to one label. The rest cover failed requests and pictures
 * that are still loading.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import { coalRecordApi } from '@/modules/basicInfo/center/api'
import { mineGeneralInfo } from '@/modules/basicInfo/center/record/enterprise'
import { fieldInfo, miningLayout as layoutAtCenter } from '@/modules/basicInfo/center/record/mining'
import { disasterInfo } from '@/modules/basicInfo/center/record/safety'
import ThirdOrg from '@/modules/basicInfo/center/record/ThirdOrg.vue'
import { coalMineInfo, mineWellInfo } from '@/modules/basicInfo/mine/sections/enterprise'
import { miningLayout } from '@/modules/basicInfo/mine/sections/wellField'
import LicenceList from '@/modules/basicInfo/shared/LicenceList.vue'
import type { MineRecord, MineRecords } from '@/modules/basicInfo/shared/records'
import type { Block } from './blocks'
import LoadedBlock from './LoadedBlock.vue'

/**
 * Both methods give the same answer whatever kind is asked for, so the caller must pass the shape
 * that the block expects: one record or an array. The flush lets the answer reach the page before
 * the view is returned.
 */
async function show(block: Block | undefined, answer: Promise<MineRecord | MineRecord[]>) {
  const records = { record: () => answer, list: () => answer } as unknown as MineRecords
  const props = { block: block as Block, records, orgCode: '1' }
  const view = mount(LoadedBlock, { props })
  await flushPromises()
  return view
}

/** What stands beside or above a label. */
async function textBeside(block: Block | undefined, record: MineRecord, label: string) {
  // fieldInfo[1] is the one block in the table below that reads a list. Another list block would
  // have to be added here to get its record in an array.
  const isList = block === fieldInfo[1]
  const view = await show(block, Promise.resolve(isList ? [record] : record))
  // The label must match exactly, with its colon. An unknown label gives undefined, which fails
  // the comparison.
  const pair = view.findAll('dl > div').find((row) => row.get('dt').text() === label)
  return pair?.get('dd').text()
}

// Only a run of seven or more digits is masked, so 0871-6650111 keeps its area code and becomes
// 0871-665****0111. The two sides also write nothing differently: —— at the mine, - at the center.
it.each<[string, MineRecord, string, Block | undefined]>([
  ['主要负责人手机号：', { csMainChargePhone: '13812345678' }, '138****5678', coalMineInfo[0]],
  ['主要负责人手机号：', { csMainChargePhone: '0871-6650111' }, '0871-665****0111', coalMineInfo[0]],
  ['法定代表人电话：', { csLegalTel: 13812345678 }, '13812345678', coalMineInfo[0]],
  ['调度室主任手机号：', { csDispatchDirectorTel: null }, '--', coalMineInfo[0]],
  ['改扩建：', { csReconstructionFlag: 1 }, '是', mineWellInfo[0]],
  ['长期停产停建：', { csStopProdFlag: true }, '是', mineWellInfo[0]],
  ['建设时间', { csBuildTime: '1987-03-01 00:00:00' }, '1987-03-01', mineWellInfo[0]],
  ['投产时间', {}, '——', mineWellInfo[0]],
  ['现开采水平', { csRecoverLevel: '-320' }, '-320米', miningLayout[0]],
  ['现开采水平', { csRecoverLevel: 0 }, '——', miningLayout[0]],
  ['综采面', { csCoalMineFull: '3' }, '3个', miningLayout[0]],
  ['建设时间', { csBuildTime: null }, '-', mineGeneralInfo],
  ['设计生产能力', { csDesignOutput: '' }, '-万吨/年', mineGeneralInfo],
  ['设计生产能力', {}, '', mineGeneralInfo],
  ['改扩建', { csReconstructionFlag: 1 }, '是', mineGeneralInfo],
  ['普采面', { csCoalMineNormal: '0' }, '-', layoutAtCenter],
  ['平均厚度', { csAverageThickness: 0 }, '0米', fieldInfo[1]],
  ['最后一次事故日期', { csLastAccidentDate: 0 }, '-', disasterInfo],
])('writes %s of %o as "%s"', async (label, record, text, block) => {
  expect(await textBeside(block, record, label)).toBe(text)
})

// The text is the title, the error's own message and the retry button. The fake records ignore the
// block's failure text, so it does not appear.
it('says why in place of a record that did not arrive', async () => {
  vi.spyOn(toast, 'hint').mockReturnValue()
  const view = await show(mineWellInfo[0], Promise.reject(new Error('系统维护中')))
  expect(view.text()).toBe('矿井概要信息系统维护中重试')
})

// Lists succeed with no rows while single records fail, so the message must stand under 托管单位
// alone, and the rescue teams still follow it.
it('names the group of which nothing arrived', async () => {
  vi.spyOn(toast, 'hint').mockReturnValue()
  vi.spyOn(coalRecordApi, 'list').mockResolvedValue([])
  vi.spyOn(coalRecordApi, 'record').mockRejectedValue(new Error('系统维护中'))
  const view = mount(ThirdOrg, { props: { orgCode: '1' } })
  await flushPromises()
  expect(view.text()).toBe('施工单位监理单位托管单位系统维护中重试应急救援队伍')
})

it('looks busy, not empty, while the pictures of the licences are on their way', async () => {
  // Replaced by the real resolver once pictureOf is called. The licences arrive at once, so after
  // the first flush only the picture is pending; it then resolves to undefined, and the licence
  // must show without one.
  let arrive = (_picture?: string) => {}
  const pictureOf = () => new Promise<string | undefined>((resolve) => (arrive = resolve))
  const load = async () => [{ csLicenseTypeName: '采矿许可证' }]
  const view = mount(LicenceList, { props: { load, pictureOf, expiryLabel: '失效日期：' } })
  await flushPromises()
  expect(view.find('.van-loading').exists()).toBe(true)
  arrive()
  await flushPromises()
  expect(view.find('.van-loading').exists()).toBe(false)
  expect(view.text()).toContain('采矿许可证')
})
