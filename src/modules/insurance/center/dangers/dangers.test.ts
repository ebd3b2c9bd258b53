/*
 * Follows a hidden danger through the app: the filter with which its list opens, the draft that an
 * expert writes, the actions offered by role and state, and a decision whose answer fails. The
 * later tests start from one open danger and overlay copies of it. Those on decisions replace the
 * calls of the risk API by spies and restore them at their end, since other tests use the real
 * functions.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { AxiosError } from 'axios'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import { signInForTest, startForTest } from '@/testing'
import { type Danger, zovOrderApi, zovRiskApi } from '../api'
import { useZarov } from '../store'
import DangerActions from './DangerActions.vue'
import { actionsOf, type LoadedDanger } from './detail'
import { entryOf } from './entry'
import { dangerOf, draftOf, problemOf, withFinding } from './written'

beforeAll(() => startForTest('center'))
// The name matters: a trace in the record counts as the user's own only if its expert bears the
// name of the signed-in user.
beforeEach(() => signInForTest('魏东林'))

const period = { sTime: '2026-03', eTime: '2026-04' }
/**
 * The report's data travels as JSON text within the query. The row is spread last, so a case could
 * also override the period.
 */
const reported = (row: object) => ({
  link: 'report',
  data: JSON.stringify({ mineId: 7, mineName: '宏远', ...period, ...row }),
})
// Resolved dangers of a report keep "sTime" and "eTime" and drop the grade; the other kinds get
// the period as "diagnoseDateStart" and "diagnoseDateEnd", and a grade of 3602 becomes text.
// "mineIsResolve" stays in the filter only when it comes alone; beside a mine's data it gives way
// to code "0". An empty "corp_id" is still passed on, whereas a bare "mineId" is ignored.
it.each([
  [
    { corp_id: '7', corp_name: '宏远', code: '2', uuids: 'a,b' },
    { diagnoseMineId: '7', code: '2', uuids: 'a,b' },
  ],
  [
    { data: '{"corp_id":7,"corp_name":"宏远"}', mineIsResolve: '已整改' },
    { diagnoseMineId: '7', code: '0' },
  ],
  [{ data: '{"corp_id":7,"corp_name":null}' }, { diagnoseMineId: '7', code: '0' }],
  [
    { corp_id: '', code: '2', uuids: 'a,b' },
    { diagnoseMineId: '', code: '2', uuids: 'a,b' },
  ],
  [reported({ type: '核销隐患', typeVal: '3602' }), { diagnoseMineId: '7', code: '1', ...period }],
  [
    reported({ type: '重大隐患', typeVal: 3602 }),
    { diagnoseMineId: '7', riskGrade: '3602', diagnoseDateStart: '2026-03', diagnoseDateEnd: '2026-04' },
  ],
  [reported({ type: '新增隐患' }), { diagnoseMineId: '7', diagnoseDateStart: '2026-03', diagnoseDateEnd: '2026-04' }],
  [{ mineIsResolve: '未整改' }, { mineIsResolve: '未整改', code: '2' }],
  [{ mineId: '7' }, {}],
])('opened with %o, a list of dangers is narrowed to %o', (query, filter) =>
  expect(entryOf(query).filter).toEqual(filter),
)

it('numbers findings from the bottom, and names the next thing that is missing', () => {
  const draft = draftOf()
  // Each problem is read at once, because the same draft is filled in further below.
  const missing = [problemOf(draft)]
  Object.assign(draft, { mine: [{ id: '7', name: '宏远' }] })
  missing.push(problemOf(draft))
  Object.assign(draft, { riskType: '顶板管理', mineSafe: '3602', findings: [{ content: '漏顶', suggest: '' }] })
  // The new finding is empty and must go into a copy: the old draft is still expected to have no
  // problem afterwards.
  const two = withFinding(draft)
  expect([...missing, problemOf(draft), problemOf(two)]).toEqual([
    '请选择服务对象!',
    '请选择风险等级!',
    '',
    '风险内容不能为空!',
  ])
  // The grade is matched across types, "3602" in the draft with 3602 in the dictionary. The newest
  // finding stands on top with code 2, so the older one keeps its 1.
  const { contentList, mineSafeName } = dangerOf(two, [{ dictCode: 3602, dictName: '重大隐患' }])
  expect([mineSafeName, JSON.parse(contentList)]).toEqual([
    '重大隐患',
    [
      { content: '', suggest: '', code: 2 },
      { content: '漏顶', suggest: '', code: 1 },
    ],
  ])
})

it('holds just the dangers that an order has counted, also those resolved since', async () => {
  const { data: order } = await zovOrderApi.getOrderDetail('dd-11')
  const [mine] = order.data?.mineRiskCountList ?? []
  const { data: page } = await zovRiskApi.getRiskListByCondition({ code: '2', uuids: mine?.newRisks?.join() ?? '' })
  expect(page).toMatchObject({ total: mine?.newRiskCount })
})

/**
 * The state is text here and 0 in a case below, as the service may send either. No expert is
 * listed, so nobody has left a trace yet.
 */
const open: LoadedDanger = {
  srvExpertDiagnose: { diagnoseId: 'yh-1', riskCode: 'YH1', isResolve: '未核销', mineIsResolve: '未整改' } as Danger,
  msg: '可以编辑',
  state: '1',
  srvDiagnoseExpertInfoCount: '1',
}
const changed = (danger: Partial<Danger>, more = {}) => ({
  ...open,
  ...more,
  srvExpertDiagnose: { ...open.srvExpertDiagnose, ...danger },
})
// A resolved danger offers nothing to anyone, as that is asked before the role. For role 65 the
// message opens editing and the state opens the two decisions, each on its own.
it.each([
  ['65', open, '编辑 隐患仍存在 已整改'],
  ['65', { ...open, msg: '不可编辑', state: 0 }, ''],
  ['65', changed({ isResolve: '已核销' }), ''],
  ['50', open, '已整改完成，提交申请'],
  ['50', changed({ mineIsResolve: '已整改' }), ''],
  ['70', open, ''],
])('offers a user of role %s what he may do', (role, detail, texts) =>
  expect(
    actionsOf(role, detail)
      .map(([, text]) => text)
      .join(' '),
  ).toBe(texts),
)

/**
 * A lost answer leaves open whether the decision was stored; a refusal is certain. They are
 * functions so that a promise is rejected only once a test calls for it.
 */
const answers = {
  lost: () => Promise.reject(new AxiosError('接口请求超时')),
  refused: async () => ({ data: { code: 1 } }) as never,
}
const seenBy = (expertName: string) => changed({}, { srvDiagnoseExpertInfos: [{ expertName }] })
// After a lost answer the record, loaded anew, decides: the user's own trace means success,
// another expert's does not. After a refusal even his own trace changes nothing.
it.each<[string, keyof typeof answers, LoadedDanger, boolean]>([
  ['隐患仍存在', 'lost', seenBy('魏东林'), false],
  ['隐患仍存在', 'lost', seenBy('李专家'), true],
  ['隐患仍存在', 'lost', open, true],
  ['隐患仍存在', 'refused', seenBy('魏东林'), true],
  ['已整改', 'lost', changed({ isResolve: '已核销' }), false],
  ['已整改', 'lost', open, true],
])('after "%s" was %s, a failure is told only where there is one', async (text, answer, latest, fails) => {
  // Fills the store with the name that traces are compared with.
  await useZarov().getZovUserInfo()
  const decide = vi.spyOn(zovRiskApi, 'resolveDiagnose').mockImplementation(answers[answer])
  vi.spyOn(zovRiskApi, 'getMineDiagnosedDetail').mockResolvedValue({ data: latest } as never)
  const told = vi.spyOn(toast, 'fail')
  const actions = mount(DangerActions, { props: { detail: open } })
  const button = actions.findAll('button').find((each) => each.text() === text)
  await button?.trigger('click')
  // The second click must not send a second decision.
  await button?.trigger('click')
  await flushPromises()
  expect([decide.mock.calls.length, told.mock.calls.length > 0, actions.emitted('changed')?.length]).toEqual([
    1,
    fails,
    1,
  ])
  // Until the danger is there anew, nobody decides a second time.
  expect(actions.findAll('button')).toHaveLength(0)
  vi.restoreAllMocks()
})

it('counts no expert twice whose answer got lost with the network', async () => {
  await useZarov().getZovUserInfo()
  const lost = new AxiosError('接口请求超时')
  const decide = vi.spyOn(zovRiskApi, 'resolveDiagnose').mockRejectedValue(lost)
  const load = vi.spyOn(zovRiskApi, 'getMineDiagnosedDetail').mockRejectedValue(lost)
  const actions = mount(DangerActions, { props: { detail: open } })
  // Sets the time of the click by hand, so that two clicks lie a second apart without waiting. An
  // event's own timestamp is read-only, hence the defined property.
  const stillThere = async (timeStamp: number) => {
    actions
      .findAll('button')[1]
      ?.element.dispatchEvent(Object.defineProperty(new Event('click'), 'timeStamp', { value: timeStamp }))
    await flushPromises()
  }
  await stillThere(0)
  // The record had no entry of this user before the first click and has one now: the lost decision
  // did arrive. The second click therefore reports success without sending again.
  load.mockResolvedValue({ data: seenBy('魏东林') } as never)
  await actions.setProps({ detail: seenBy('魏东林') })
  const told = vi.spyOn(toast, 'success')
  await stillThere(1000)
  expect([decide.mock.calls.length, told.mock.calls]).toEqual([1, [['处理成功']]])
  vi.restoreAllMocks()
})
