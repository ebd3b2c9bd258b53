/*
 * Checks that the figures on the home screens and in reports agree with the lists behind them, by
 * sending requests through the app as a client would. One app and one world serve all the tests,
 * so a change made by one is still there for the next. The last test does change records, and
 * compares with counts it has read itself just before.
 */
import { expect, it } from 'vitest'
import { daysBefore } from '../../clock'
import { createServices } from '../../services'
import { people } from '../../world'

const { app, world } = createServices()

/**
 * Signs the person in under one shared token before each request, so requests of different people
 * have to be awaited in turn. A body makes it a POST, and the name must be one of the world's
 * people.
 */
async function ask(name: string, path: string, body?: object) {
  world.tokens.set('token', people.find((person) => person.name === name) as (typeof people)[number])
  const request = new Request(`http://services.test/services/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { authorization: 'Bearer token', 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  })
  const { data } = await (await app.fetch(request)).json()
  return data
}
const inspector = (path: string, body?: object) => ask('林晓梅', `slenc_host/vx-slen-c/${path}`, body)
const writs = 'slenCheckUpOnsite/getWritPage'

// The third column is the body. Even an empty object is truthy, so the last list is asked for with
// POST and the others with GET.
it.each([
  ['P_BTN_PLAN_APPROVE', 'slenCheckUpPlan/checkUpPlanApprovalPage?type=1'],
  ['P_BTN_FIELD_RECHECK', 'slenReexamineInfo/getApprovalReexaminie?type=false'],
  ['P_BTN_SPECIFIC_CONFIRM', 'slenSpecialPushItem/pushApprovalPage?type=1'],
  ['P_BTN_DOC_GENERATED', writs, {}],
])("counts %s on the inspectors' home as its list does", async (busiType, list, body?: object) => {
  const counts: { busiType: string; num: number }[] = await inspector('slenHandlingDecision/getHomePageCount')
  const { total } = await inspector(list, body)
  // Two zeros would agree without showing anything, so the list must have entries.
  expect(total).toBeGreaterThan(0)
  expect(counts.find((count) => count.busiType === busiType)?.num).toBe(total)
})

it("lists the writs that a group's report counts, each of which opens", async () => {
  // From fourteen days ago up to yesterday, both as day texts.
  const [from, to] = [14, 1].map((days) => daysBefore(world.today(), days))
  const reports = await inspector(`slenHandlingDecision/getOperationReport?beginDate=${from}&endDate=${to}`)
  for (const { orgId, onsiteNum, reexamineNum } of reports) {
    const listOf = (type: string) => inspector(writs, { writType: [type], startTime: from, endTime: to, orgId })
    // Type 4 is the inspection record and type 5 the opinion on a review, as in the dictionaries.
    const [records, opinions] = [await listOf('4'), await listOf('5')]
    expect([records.total, opinions.total]).toEqual([onsiteNum, reexamineNum])
    expect(onsiteNum).toBeGreaterThan(0)
    expect(await inspector(`slenCheckUpOnsite/${records.records[0].id}`)).toHaveProperty('mineName')
  }
})

it("tells a mine's home what is left of its inspections", async () => {
  // The counts come in the order of the group's children, writs before dangers, and the
  // comparisons below rely on it.
  const tasks = async () => {
    const groups = await ask('陈永福', 'mine_home_host/bs-pitmon/taskItemSetting/findWorkBenchTaskInfo/0')
    const own = groups.find(({ taskItemCode }: { taskItemCode: string }) => taskItemCode === 'WBJC')
    return own.children.map(({ count }: { count: number }) => count)
  }
  const mine = (path: string, body?: object) =>
    ask('陈永福', `slenc_mine_host/vx-slen-c/slenCheckUpMineOnsite/${path}`, body)
  const [{ id }] = (await mine('getOnsiteListMineSide?type=1')).records
  const { writVoList, pendingAccidentList } = await mine(`getBooksByOnsiteForMine?onsiteId=${id}`)
  expect(await tasks()).toEqual([writVoList.length, pendingAccidentList.length])

  // The inspection's id also serves as the id of one of its books. Each of the two steps takes one
  // off its own count: 2 writs and 3 dangers would become 1 and 2.
  await mine(`confirmBook?bookId=${id}`)
  await mine('submitApply', { decisionItemId: pendingAccidentList[0].id, rectifyMeasure: '已整改' })
  expect(await tasks()).toEqual([writVoList.length - 1, pendingAccidentList.length - 1])
})
