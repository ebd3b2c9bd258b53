/*
 * Checks the rules of a planned order as pure functions on a draft: which gap is named next, which
 * days are allowed and what a change of type does to the chosen mines. Each test starts from
 * `emptyDraft` and needs neither a page nor a service.
 */
import { expect, it } from 'vitest'
import { days, emptyDraft, type Plan, problemOf, withType } from './plan'

const named = (...names: string[]) => names.map((name) => ({ id: name, name }))

it('names the next gap, from the top of the form down', () => {
  // Each step adds to the same plan and names the gap that is left afterwards. A place of a single
  // blank still counts as empty, so its message comes twice.
  const steps: [Partial<Plan>, string | undefined][] = [
    [{}, '请选择服务类别!'],
    [{ serviceType: '安全教育培训' }, '请选择服务开始日期!'],
    [{ establishOrgTime: '2026-03-04' }, '请选择服务结束日期!'],
    [{ establishOrgEndTime: '2026-03-04' }, '请输入服务地点!'],
    [{ servicePlace: ' ' }, '请输入服务地点!'],
    [{ servicePlace: '青石县' }, '请选择服务专家!'],
    [{ experts: named('魏东林') }, '请选择服务煤矿!'],
    [{ mines: named('金河煤矿') }, '请输入服务详情!'],
    [{ serviceText: '井下检查' }, undefined],
  ]
  const { plan } = emptyDraft()
  for (const [entry, missing] of steps) expect(problemOf(Object.assign(plan, entry))).toBe(missing)
})

// Days are compared as texts, which works because they are written year first. A service may begin
// and end on the same day, and a day not chosen yet forbids nothing.
it.each([
  [0, '2026-03-04', '2026-03-05', '服务开始日期不可以在结束日期之后!'],
  [0, '2026-03-04', '2026-03-04', ''],
  [0, '', '2026-03-05', ''],
  [1, '2026-03-04', '2026-03-03', '服务结束日期不可以在开始日期之前!'],
  [1, '2026-03-04', '2026-03-04', ''],
  [1, '', '2026-03-03', ''],
] as const)('day %i of a service, beside "%s", may be %s: "%s"', (place, other, day, problem) => {
  // Both days can be set to `other`, since each check reads just the opposite one.
  const plan = { ...emptyDraft().plan, establishOrgTime: other, establishOrgEndTime: other }
  expect(days[place].dayProblem(plan, day)).toBe(problem)
})

// Two mines are too many for type 3004, and both are dropped instead of one being picked for the
// user. The code may be a number, which `withType` turns into text.
it.each([
  { typeCode: '3004', mines: ['金河煤矿', '宏远煤矿'], left: [] },
  { typeCode: 3004, mines: ['金河煤矿'], left: ['金河煤矿'] },
  { typeCode: '3001', mines: ['金河煤矿', '宏远煤矿'], left: ['金河煤矿', '宏远煤矿'] },
])('a service of type $typeCode planned for $mines is then for $left', ({ typeCode, mines, left }) => {
  let draft = emptyDraft()
  // The second time as the first: in between, mines were chosen anew.
  for (const _ of [1, 2]) {
    draft = {
      ...draft,
      plan: { ...draft.plan, mines: named(...mines) },
      ticked: { experts: [], mines: named(...mines) },
    }
    draft = withType(draft, { typeCode, typeName: '专家现场会诊' })
    // The ticks have to follow the plan, or the selector would still show mines that the plan no
    // longer has.
    expect([draft.plan.mines, draft.ticked.mines]).toEqual([named(...left), named(...left)])
  }
})
