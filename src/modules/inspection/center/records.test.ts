/*
 * Checks how a record is begun, read, checked and sent back, how writs are prepared from it, and
 * what the panels of live data show. One simulated service serves the whole suite: it is started,
 * the inspector signs in, and the dictionaries are loaded, in that order. A test then lays its own
 * answer over a single path where the service's usual data won't do. Most tests go through `open`,
 * change the draft if needed, and look at what recordOf or problemOf makes of it.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { dbLocal } from '@/common/storage/moduleDb'
import { toast } from '@/common/toast'
import { filesOf } from '@/modules/inspection/shared/records'
import { FileUtil } from '@/platform/fileUtil'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import { loadDictionaries } from './dictionaries'
import { centerInspection } from './module'
import { livePanels } from './records/livePanels'
import { liveFindings, mineFields } from './records/mineData'
import { loadRecordDraft, problemOf, type RecordDraft, recordOf, uploadPhoto } from './records/recordDraft'
import { prepareWrit, storedWrit, writKindsOfRecord, writOf } from './writs/writDraft'
import { downloadWrit } from './writs/writs'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  await signInForTest('何志强')
  await loadDictionaries(centerInspection)
})
// Also undoes setSystemTime, so that a clock fixed by one test doesn't reach the next. `void`
// drops the return value, which the hook has no use for.
afterEach(() => void vi.useRealTimers())

/**
 * Empty ids mean a free record. A test names just the id that it needs, and reEdit stays false.
 */
const open = (query: { id?: string; planId?: string }) =>
  loadRecordDraft({ id: '', planId: '', reEdit: false, ...query })

// The clock stands at 18:00, yet the record spans the whole day, from 00:00:00 to 23:59:59.
it('begins a free record with today and the inspector himself', async () => {
  vi.setSystemTime('2026-03-04T18:00:00')
  const { form, officers } = await open({})
  expect(form).toMatchObject({ startDate: '2026-03-04 00:00:00', endDate: '2026-03-04 23:59:59' })
  expect(form).toMatchObject({ checkOrgName: '安全监察科', recorderName: '何志强' })
  expect(officers.map(({ realname }) => realname)).toEqual(['何志强'])
})

// No answer is laid over the service here, so the mine, the three groups and the three officers
// come from its own data for scheme 4.
it('begins a record of a scheme with its mine, officers, items and department', async () => {
  const draft = await open({ planId: '4' })
  expect(draft.form).toMatchObject({ planId: '4', checkOrgName: '安全监察科' })
  expect(draft.mines).toEqual([{ code: '53910101', name: '青石县宏远煤业有限公司宏远煤矿' }])
  expect(draft.groups.map(({ label }) => label)).toEqual(['安全管理', '一通三防', '机电运输'])
  expect(draft.officers).toHaveLength(3)
})

/**
 * The dictionary knows the group '1021' but not 'old', so this one record covers both ways of
 * sending an item. itemFile is JSON text, not a list.
 */
const stored = {
  id: '7',
  mineCode: '53910101',
  startDate: '2026-03-04 08:00:00',
  endDate: '2026-03-04 16:00:00',
  planPersonList: [
    { userId: '1', userName: '林晓梅' },
    { userId: '2', userName: '何志强' },
  ],
  planItemList: [
    { groupId: '1021', actuality: '1', slenCheckUpOnsiteItems: [{ question: '风量不足', itemFile: '[{"id":"f1"}]' }] },
    { groupId: 'old', actuality: '1', slenCheckUpOnsiteItems: [{ question: '旧隐患' }] },
  ],
}

// Nothing is edited between opening and sending. The known item gains its itemContent from the
// dictionary and keeps its danger and files.
it('sends a stored record back whole, with the items that the dictionary no longer names', async () => {
  answer(services, '/getEditCheckUpOnsite/7', { code: 0, data: stored })
  const sent = recordOf(await open({ id: '7' }))
  expect(sent).toMatchObject({ id: '7', mineCode: '53910101', planPersonList: stored.planPersonList })
  expect(sent.planItemList[0]).toMatchObject({
    groupId: '1021',
    itemContent: '采掘工作面风量是否满足要求',
    slenCheckUpOnsiteItems: [{ question: '风量不足', itemFile: '[{"id":"f1"}]' }],
  })
  // toEqual, not toMatchObject: an item that the dictionary doesn't name has to come back with
  // nothing lost and nothing added. Otherwise saving the record would drop its danger.
  expect(sent.planItemList[1]).toEqual(stored.planItemList[1])
})

// The columns are the name, the changed times, how many officers are kept, whether a writ is to be
// made, and the words expected. The first row keeps no officer at all and still expects the words
// about the times. The last two rows differ only in the writ: an open item may be saved, but not
// put into a writ.
it.each<[string, Partial<RecordDraft['form']>, number, boolean, string]>([
  ['the same time twice', { endDate: '2026-03-04 08:00:00' }, 0, false, '开始时间与结束时间不能相同'],
  ['a start in the future', { startDate: '2026-03-04 18:01:00' }, 2, false, '开始时间应在当前时间之前'],
  ['an end before the start', { endDate: '2026-03-04 07:00:00' }, 2, false, '开始时间应在结束时间之前'],
  ['one officer', {}, 1, false, '至少选择2个行政执法人员'],
  ['an open item in a writ', {}, 2, true, '有检查项未编辑隐患'],
  ['an open item in a saved record', {}, 2, false, ''],
])('checks a record: %s', async (_, times, officerCount, asWrit, words) => {
  // With the clock at 18:00, the start at 18:01 lies one minute in the future.
  vi.setSystemTime('2026-03-04T18:00:00')
  answer(services, '/getEditCheckUpOnsite/7', { code: 0, data: { ...stored, planItemList: [{ groupId: '1021' }] } })
  const draft = await open({ id: '7' })
  const changed = { ...draft, form: { ...draft.form, ...times }, officers: draft.officers.slice(0, officerCount) }
  expect(problemOf(changed, asWrit)).toContain(words)
  // Every text contains '', so the row without a problem needs this exact comparison as well.
  if (!words) expect(problemOf(changed, asWrit)).toBe('')
})

// Both items are open, but liveFindings asks only for those that isAuto accepts.
it('asks the live data for the mine’s own items that nobody has answered yet', async () => {
  answer(services, '/getEditCheckUpOnsite/7', {
    code: 0,
    data: { ...stored, planItemList: [{ groupId: '1013AUTO' }, { groupId: '1021' }] },
  })
  const { groups } = await open({ id: '7' })
  expect(Object.keys(await liveFindings(groups, '53910101', new Set()))).toEqual(['1013AUTO'])
  // Once the item counts as answered nothing is left to ask, and the result is empty without a
  // request.
  expect(await liveFindings(groups, '53910101', new Set(['1013AUTO']))).toEqual({})
  // A refusal in the answer gives no findings instead of an error, so the inspector can still
  // answer the item himself.
  answer(services, '/LoadSlenItemQctualityList', { code: 500 })
  expect(await liveFindings(groups, '53910101', new Set())).toEqual({})
})

// '矿长' is also what mineFields fills in when the service knows the mine but names no post.
it('knows a mine’s head, whose duty may be missing', async () => {
  expect(await mineFields('53910101')).toMatchObject({ corporationName: '陈永福', duty: '矿长' })
})

// With null the function returns before that default applies, so even the duty stays out. In the
// second row the address is null and is filtered out, while the post is kept.
it.each([
  [null, {}],
  [{ csMineAddr: null, csMainChargePost: '总经理' }, { duty: '总经理' }],
])('leaves a record as it is stored where the service knows nothing of its mine: %j', async (data, fields) => {
  answer(services, '/viewCoalBasicInfo/53910101', { code: 0, data })
  expect(await mineFields('53910101')).toEqual(fields)
})

// One stored name fills the first body and leaves the second empty, and the comma is still sent.
// With no name at all, a new decision gets two default bodies.
it.each([
  ['甲', '甲', '', '甲,'],
  [undefined, '云岭省人民政府', '国家矿山应急管理部门', '云岭省人民政府,国家矿山应急管理部门'],
])('a new decision with the reconsideration body %s', async (reviewOrg, first, second, sent) => {
  answer(services, '/addSlenHandDec', {
    code: 0,
    data: { reviewOrg, legalListName: '旧', legalList: [{ accidentId: '2' }] },
  })
  const writ = await prepareWrit('1', 1)
  expect(writ).toMatchObject({ reviewOrg1: first, reviewOrg2: second, litigationOrg: '安川市人民法院', legal: '2' })
  const body = writOf(writ, 1)
  expect(body).toMatchObject({ handType: 1, reviewOrg: sent, legalList: [{ accidentId: '2' }] })
  // The service sent '旧' under this name, and it must not go back.
  expect(body).not.toHaveProperty('legalListName')
})

// The defaults belong to new writs. Put into a stored one, they would show bodies that the
// document never named.
it('a stored writ names nobody that the service did not', async () => {
  answer(services, '/getSlenHdById', { code: 0, data: { handCode: 'A' } })
  expect(await storedWrit('1')).toMatchObject({ reviewOrg1: '', reviewOrg2: '' })
  expect((await storedWrit('1')).litigationOrg).toBeUndefined()
})

// `problem` reports times that contradict each other, while `missing` reports what has to be
// filled in before a writ is generated. Both are checked on the bare kinds, without a service.
it('only generating asks for the legal basis or the deadline', () => {
  const { 1: decision, 2: order } = writKindsOfRecord
  expect(decision.problem({ startDate: '2026-03-04 08:00:00', endDate: '2026-03-04 07:00:00' })).toContain(
    '结束时间之前',
  )
  expect([decision.missing({}), order.missing({})]).toEqual(['请选择法律依据', '请填写整改期限'])
  expect(order.missing({ rectificationPeriod: '2026-03-04 08:00:00' })).toBe('')
})

// The clock stands at 08:00 on the fourth. '2026/3/4' means the midnight eight hours earlier, so
// it has expired, while the midnight of the fifth is still to come. A time after the day changes
// nothing.
it.each([
  ['2026/3/4', '证照过期'],
  ['2026/3/5', '合格'],
  ['2026/3/5 0:00:00', '合格'],
  [undefined, '无证'],
])('a certificate until %s reads %s on the fourth', async (ps_person_dutydateStr, mark) => {
  vi.setSystemTime('2026-03-04T08:00:00')
  answer(services, '/LoadRealSpecexpLst', { code: 200, data: [{ ps_person_dutydateStr }] })
  const cards = await livePanels['/Syn/SLENApi/LoadRealSpecexpLst']?.load('53910101', '2026-03-04')
  expect(cards?.[0]?.mark?.text).toBe(mark)
})

// The text 'false' is truthy in JavaScript, so this row fails if the flag is tested without
// isTrue.
it.each([
  [true, '有领导带班'],
  ['false', '无领导带班'],
])('a shift whose leader is told by %j reads %s', async (is_exist_leader, mark) => {
  // The array itself is the answer, with no code around it.
  answer(services, '/LoadNoLeaderListHis', [{ is_exist_leader }])
  const cards = await livePanels['/Person/Persons/LoadPersons']?.load('53910101', '2026-03-04')
  expect(cards?.[0]?.mark?.text).toBe(mark)
})

// The number is noon UTC on the fourth, which is the same day in zones less than twelve hours from
// UTC.
it.each(['/Date(1772625600000)/', '2026-03-04 08:00:00'])(
  'reads the day of a leader’s certificate from %s',
  async (ps_person_dutydate) => {
    answer(services, '/LoadLeaderInfoLst', {
      code: 200,
      data: [{ ps_person_dutyname: '安全资格证', ps_person_dutydate }],
    })
    const cards = await livePanels['/Syn/SLENApi/LoadLeaderInfoLst']?.load('53910101', '2026-03-04')
    expect(cards?.[0]?.rows).toContainEqual(['证照', '安全资格证（2026-03-04）'])
  },
)

// '""' is valid JSON but no list, and 'x' is no JSON. Both read as no files instead of throwing. A
// file may carry its id as id or as fileId.
it.each([
  [undefined, []],
  ['""', []],
  ['x', []],
  ['[{"id":"1","path":"/a"},{"fileId":"2"}]', ['1', '2']],
])('the file text %j holds the files %j', (text, ids) => {
  expect(filesOf(text).map(({ id }) => id)).toEqual(ids)
})

// The opposite of a stored record: there an item unknown to the dictionary goes back, but here it
// comes from the scheme alone and was never on the screen.
it('sends no item of a scheme that the inspector never saw', async () => {
  const scheme = { id: '9', mineCode: '53910101', slenCheckUpProjectItemList: [{ id: '77', groupId: 'old' }] }
  answer(services, '/slenCheckUpProject/9', { code: 0, data: scheme })
  expect(recordOf(await open({ planId: '9' })).planItemList).toEqual([])
})

// The lists are null, not missing, and a default value in destructuring would not catch that.
it('begins a record of a scheme that names neither officers nor items', async () => {
  const scheme = { id: '9', slenCheckUpProjectPersonList: null, slenCheckUpProjectItemList: null }
  answer(services, '/slenCheckUpProject/9', { code: 0, data: scheme })
  expect(await open({ planId: '9' })).toMatchObject({ officers: [], groups: [] })
})

// Emptying the stored dictionary forces `open` to load the lists again. The check items are needed
// for a scheme, so their refusal rejects.
it('asks again for lists that never came, and opens no record that needs them', async () => {
  dbLocal(centerInspection).dbSet('DICT', {})
  const refusal = answer(services, '/getCheckItemList', { code: 1, msg: '繁忙' })
  await expect(open({ planId: '4' })).rejects.toThrow('加载字典失败')
  // Without this the check items would stay refused, and the next step could not show that a
  // missing tree of mines alone stops neither kind of record.
  refusal.mockRestore()
  answer(services, '/getOrgTreeMine', { code: 1, msg: '繁忙' })
  expect((await open({ planId: '4' })).groups).toHaveLength(3)
  expect((await open({})).officers).toHaveLength(1)
})

// The dictionary is empty when the writ is read, so storedWrit has to see that the names are
// loaded before the label is looked up.
it('names the legal basis of a stored decision, also where the names never came', async () => {
  dbLocal(centerInspection).dbSet('DICT', {})
  answer(services, '/getSlenHdById', { code: 0, data: { legalList: [{ accidentId: '1' }] } })
  const { legal } = await storedWrit('1')
  expect(centerInspection.getDictLabel('法律条规', legal)).toContain('煤矿')
})

// Code 0 alone is not enough: without data there is no stored file to put into the record.
it('takes no photo for stored that the service does not name', async () => {
  answer(services, '/uploadFile', { code: 0, data: null })
  await expect(uploadPhoto(new File([], '风筒.png'))).rejects.toThrow('上传失败')
})

it('says in plain words that a mine’s details did not come', async () => {
  answer(services, '/viewCoalBasicInfo/53910101', {}, 500)
  await expect(mineFields('53910101')).rejects.toThrow('获取煤矿基本信息失败')
})

// The two panels tell a refusal differently, one by its code and the other because the answer is
// no array. Both have to reject.
it.each([
  ['/Syn/SLENApi/LoadHistoryAlarms', '/LoadHistoryAlarms'],
  ['/Person/Persons/LoadPersons', '/LoadNoLeaderListHis'],
])('a refusal of %s is no empty list', async (tag, service) => {
  answer(services, service, { code: 500 })
  await expect(livePanels[tag]?.load('53910101', '2026-03-04')).rejects.toThrow('加载信息失败')
})

// The download never settles, so only a time limit inside downloadWrit can end it. The fake clock
// has to be in place before the call, or that limit would run in real time.
it('gives up a download that stalls, so that the screen can be used again', async () => {
  vi.useFakeTimers()
  vi.spyOn(FileUtil, 'download').mockReturnValue(new Promise(() => {}))
  const fail = vi.spyOn(toast, 'fail')
  // Not awaited yet: the clock must move on while the download is pending, or the test would hang
  // here.
  const outcome = downloadWrit('4', '1', 'A')
  await vi.advanceTimersByTimeAsync(60_000)
  await outcome
  expect(fail).toHaveBeenCalledWith('下载失败')
})
