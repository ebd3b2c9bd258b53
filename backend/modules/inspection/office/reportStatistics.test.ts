/*
 * These tests send requests through the app of a large world and check that different routes agree
 * on how many mines have reported. Both share one set of services, and the second changes a report
 * in it, so it compares counts taken before and after its own change instead of fixed numbers.
 */
import { expect, it } from 'vitest'
import { createServices } from '../../../services'
import { people } from '../../../world'

const services = createServices({ large: true })
// The id of each person serves as the token, which ask then sends for the person it is given by
// name.
for (const person of people) services.world.tokens.set(person.id, person)
const today = services.world.today()

async function ask(path: string, name = '周建国', method = 'GET', body?: object) {
  const token = people.find((person) => person.name === name)?.id
  const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' }
  const address = `http://services.test/services/slenc_host/vx-slen-c/${path}`
  const request = new Request(address, { method, headers, body: body && JSON.stringify(body) })
  return (await (await services.app.fetch(request)).json()).data
}
const counties = (): Promise<{ orgId: string; reportNum: number; affirmNum: number }[]> =>
  ask(`slenSpecialPushItem/getStatistotics?date=${today}`)
/**
 * A mine counts here only when all its kinds of report are in.
 */
const finished = async () => (await counties()).reduce((sum, { reportNum }) => sum + reportNum, 0)
/**
 * Type 1 asks for finished mines and 2 for unfinished ones. Only the total matters, so the page
 * size plays no part.
 */
const minesOf = (orgId: string, type: number, status: number): Promise<{ total: number }> =>
  ask(`slenSpecialPushItem/getPushPages?time=${today}&orgId=${orgId}&type=${type}&status=${status}`)

it('counts the same mines for the home, for a county and in its lists', async () => {
  const home: { busiType: string; num: number }[] = await ask('slenHandlingDecision/getHomePageCount')
  expect(home.find(({ busiType }) => busiType === 'P_BTN_SPECIAL_REPORT_MINE')?.num).toBe(await finished())

  const supervised: { orgId: string; mineNum: number }[] = await ask('slenItemMineRelation/getMineNumBySupervise')
  // Seven lists are fetched for each county, so twelve counties already make 84 requests.
  for (const { orgId, reportNum, affirmNum } of (await counties()).slice(0, 12)) {
    const total = async (type: number, ...filters: number[]) =>
      (await Promise.all(filters.map((filter) => minesOf(orgId, type, filter)))).reduce(
        (sum, own) => sum + own.total,
        0,
      )
    // No filter has the number 0, so this counts all finished mines.
    expect(await total(1, 0)).toBe(reportNum)
    expect(await total(1, 1)).toBe(affirmNum)
    // All, some or none confirmed: each finished mine fits exactly one of the three, so their sum
    // is the whole.
    expect(await total(1, 1, 2, 3)).toBe(reportNum)
    const all = supervised.find((county) => county.orgId === orgId)?.mineNum
    // Filters 4 and 5 split the unfinished mines by whether anything was reported; with the
    // finished ones they make up all mines of the county.
    expect(reportNum + (await total(2, 4, 5))).toBe(all)
  }
})

it('counts a report no longer once it was sent back', async () => {
  const reports = (): Promise<{ id: string; status: number }[]> =>
    ask(`slenSpecialPushItem/getStatistoticsDetails?mineCode=53910202&time=${new Date().toISOString()}`)
  // Has to be read before the report is sent back. The mine must be finished at this point, or the
  // count couldn't drop.
  const before = await finished()
  const ids = (await reports()).slice(0, 1).map(({ id }) => id)
  await ask('slenSpecialPushItem/agree', '何志强', 'PUT', { ids, status: 3 })
  expect(await reports()).toContainEqual(expect.objectContaining({ id: ids[0], status: 3 }))
  // Not exactly one less: in a large world, mines of other counties repeat the reports of a known
  // mine, so several can drop out together.
  expect(await finished()).toBeLessThan(before)
})
