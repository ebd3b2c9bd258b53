/*
 * Checks permissions, dictionaries, the grouping of check items, and how a plan is loaded, judged
 * and sent back. The tests share one start of the services, one login and one load of the
 * dictionaries. Those that change the user or the stored dictionaries therefore put them back at
 * their end, as later tests build on both.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { dbLocal } from '@/common/storage/moduleDb'
import { toast } from '@/common/toast'
import type { DictItem } from '@/common/utils/dictUtil'
import { useAuthorization } from '@/modules/account/store'
import { planItemUtil } from '@/modules/inspection/shared/checkItems'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import { loadDictionaries, needDictionaries } from './dictionaries'
import { centerInspection } from './module'
import { type Requirement, slencPermissionUtil } from './permission'
import { loadDraft, planOf, problemOf } from './plans/planDraft'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  await signInForTest('林晓梅')
  await loadDictionaries(centerInspection)
})

// Each row has the roles, the requirement and the expected answer. ZUYUAN alone meets the pair
// under `or` but not under `and`, which needs DUIZHANG beside it. Without a requirement even a
// user with no roles is let through.
it.each<[string[], Requirement, boolean]>([
  [['ROLE_ZUYUAN_1'], 'P_FUNC_FIELD', true],
  [['ROLE_ZUYUAN_1'], 'P_BTN_PLAN_APPROVE', false],
  [['ZUYUAN_ZUZHANG'], 'P_FUNC_ATTEND_PERSON_EDIT', true],
  [['ZUYUAN', 'DUIZHANG'], { and: ['P_FUNC_PLAN_SET', 'P_FUNC_PLAN_APPROVE'] }, true],
  [['ZUYUAN'], { and: ['P_FUNC_PLAN_SET', 'P_FUNC_PLAN_APPROVE'] }, false],
  [['ZUYUAN'], { or: ['P_FUNC_PLAN_SET', 'P_FUNC_PLAN_APPROVE'] }, true],
  [[], undefined, true],
  [[], 'P_FUNC_ATTEND', false],
])('with the roles %j, %j is granted: %s', (roles, wanted, granted) => {
  const { userInfo, SET_USER_INFO } = useAuthorization()
  SET_USER_INFO({ ...userInfo, roles })
  expect(slencPermissionUtil.hasPermission(wanted)).toBe(granted)
  SET_USER_INFO(userInfo)
})

// An empty `and` is refused, not taken as met by everyone. The cast lets the test pass shapes that
// the type may forbid.
it.each([
  [{ and: [] }, 'and 权限只接受数组'],
  [{ and: ['P_FUNC_FIELD'], or: ['P_FUNC_FIELD'] }, 'and与or有且只有其中一项'],
])('refuses the requirement %j', (wanted, words) => {
  expect(() => slencPermissionUtil.hasPermission(wanted as Requirement)).toThrow(words)
})

it('keeps the dictionaries of the last login when they cannot be loaded', async () => {
  expect(centerInspection.getDictLabel('文书类型', 3)).toBe('现场检查方案')
  answer(services, '/getOrgTreeMine', { code: 1, msg: '繁忙' })
  // Whether the load rejects is of no interest here, only what can still be read after it.
  await loadDictionaries(centerInspection).catch(() => {})
  expect(centerInspection.getDict('ORG_DATA')[0]?.children).toHaveLength(3)
})

it('tells of lost dictionaries on the screen that needs them, and not at the login', async () => {
  // With nothing stored there is no earlier copy to fall back on, unlike in the test before, so
  // the failed load has to reject.
  const stored = dbLocal(centerInspection).dbGet('DICT')
  dbLocal(centerInspection).dbSet('DICT', {})
  const fail = vi.spyOn(toast, 'fail')
  const loss = answer(services, '/get', {}, 500)
  await expect(loadDictionaries(centerInspection)).rejects.toThrow()
  expect(fail).not.toHaveBeenCalled()
  await expect(needDictionaries('请假类型')).rejects.toThrow('加载字典失败')
  // Lifts the first failure, so that the next one is due to the other call alone. A refusal by
  // code in the body must give the same message as a failed request.
  loss.mockRestore()
  answer(services, '/getSelectList', { code: 1, msg: '繁忙' })
  await expect(needDictionaries('expert_edu')).rejects.toThrow('加载字典失败')
  dbLocal(centerInspection).dbSet('DICT', stored)
})

const item = (id: string): DictItem => ({ id, value: id, text: id, label: id })
/**
 * The groups are out of order on purpose. As numbers 7 comes before 12, while as text '12' would
 * come first; 'b' is no number and goes last.
 */
const dictionary = [
  { ...item('b'), children: [item('b1')] },
  { ...item('12'), children: [item('x'), item('y')] },
  { ...item('7'), children: [item('z')] },
]

it('groups check items by the dictionary, numbered groups first', () => {
  // Within a group the items keep the order of the list passed in, so 'y' stays before 'x'
  // although the dictionary has them the other way round. 'gone' is in no group and is dropped.
  const groups = planItemUtil.renderValueToDictStyleData(['b1', 'y', 'gone', 'z', 'x'], dictionary)
  expect(groups.map(({ value, selected }) => [value, ...selected.map(({ id }) => id)])).toEqual([
    ['7', 'z'],
    ['12', 'y', 'x'],
    ['b', 'b1'],
  ])
})

it('shows stored answers and dangers, and lets what the mine itself reports be answered anew', () => {
  // One item is known by `groupId` and the other by `id`; both must be found in the dictionary.
  const stored = [
    { groupId: 'x', actuality: '1', slenCheckUpOnsiteItems: [{ question: '风量不足', hiddenTrouble: 0 }] },
    { id: 'y', actuality: '0', checkResult: '正常' },
  ]
  const known = planItemUtil.handlePlanItemList(stored, dictionary)
  // Applies the mine's own finding for 'y', with the items in `decided` counted as already
  // answered. Both items are in group '12', hence the first group.
  const after = (decided: string[]) =>
    planItemUtil.withFindings(known, { y: '2 处报警' }, new Set(decided))[0]?.selected ?? []
  const [x, y] = after([])
  expect(x).toMatchObject({ actuality: '1', slenCheckUpOnsiteItems: [{ groupId: 'x', hiddenTrouble: '0' }] })
  // The stored answer '0' is cleared and an empty danger is ready to be filled in, because the
  // finding calls for a new answer. Once 'y' is decided, its '0' stays and only the result text is
  // replaced.
  expect(y).toMatchObject({ actuality: '', checkResult: '2 处报警', slenCheckUpOnsiteItems: [{ question: '' }] })
  expect(after(['y'])[1]).toMatchObject({ actuality: '0', checkResult: '2 处报警' })
})

it('asks for what a new plan lacks, in order', async () => {
  const draft = await loadDraft('')
  expect(draft.form).toMatchObject({ planName: '安全执法检查', checkOrgName: '安全监察科', sendToMine: 'true' })
  const mines = [{ code: '1', name: '金河煤矿' }]
  const groups = [{ value: '102', label: '一通三防', selected: [item('1021')] }]
  const [first] = draft.officers
  if (!first) throw new Error('no officers')
  const sameTime = { ...draft.form, endDate: draft.form.startDate }
  const otherType = { ...draft.form, planType: 'CHECKUP_ZXJC' }
  // This draft lacks a mine, items and a second officer, but one problem is told at a time: first
  // the mine, then the items, and the officers after both.
  expect(problemOf({ ...draft, officers: [first] }, 'save')).toBe('请选择被检查单位')
  expect(problemOf({ ...draft, officers: [first], mines }, 'save')).toBe('请选择检查项')
  expect(problemOf({ ...draft, form: otherType, mines, groups }, 'save')).toContain('与检查类型不符')
  expect(problemOf({ ...draft, officers: [first], mines, groups }, 'save')).toContain('至少选择2个')
  expect(problemOf({ ...draft, form: sameTime, mines, groups }, 'save')).toBe('开始时间不能大于等于结束时间')
  expect(problemOf({ ...draft, mines, groups }, 'save')).toBe('')
})

it('sends a stored plan back with the leader and the items that no dictionary knows any more', async () => {
  // Ids and user types come as numbers and as text, to show that what is sent has one form: 1021
  // becomes '1021', and '1' becomes 1.
  const plan = {
    planType: 'CHECKUP_WRXZJC',
    planTypeName: '五人小组',
    sendToMine: false,
    planMineList: [{ mineName: '金河煤矿', mineCode: '1' }],
    planPersonList: [
      { userId: '1', userName: '林晓梅', userType: 0 },
      { userId: '2', userName: '何志强', userType: '1' },
    ],
    planItemList: [{ groupId: 1021 }, { groupId: 'old', itemContent: '已停用的检查项' }],
  }
  answer(services, '/slenCheckUpPlan/5', { code: 0, data: plan })
  const draft = await loadDraft('5')
  const sent = planOf(draft)
  expect(sent).toMatchObject({ sendToMine: 'false', planMineList: plan.planMineList })
  expect(sent.planPersonList.map(({ userType }) => userType)).toEqual([0, 1])
  // The known item gets its text and names from the dictionary. The unknown one goes back exactly
  // as it came.
  expect(sent.planItemList).toEqual([
    {
      groupId: '1021',
      itemContent: '采掘工作面风量是否满足要求',
      groupName: '一通三防',
      itemName: '五人小组',
    },
    plan.planItemList[1],
  ])
  expect(planOf({ ...draft, form: { ...draft.form, planType: 'CHECKUP_ZXJC' } }).planItemList).toHaveLength(1)
})

it('opens a plan for which the service lists nothing', async () => {
  // The service may send null for a list; the draft must have empty arrays instead, for a stored
  // plan and for the officers of a new one.
  const plan = { planType: 'CHECKUP_WRXZJC', planMineList: null, planPersonList: null, planItemList: null }
  answer(services, '/slenCheckUpPlan/5', { code: 0, data: plan })
  expect(await loadDraft('5')).toMatchObject({ mines: [], officers: [], groups: [] })
  answer(services, '/getUserInfoOfDept', { code: 0, data: null })
  expect((await loadDraft('')).officers).toEqual([])
})
