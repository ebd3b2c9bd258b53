/*
 * Checks that three views of the same visits agree: the leaders' sums over a period, the list of
 * one group's days, and that group's day report. It goes through the services as a client would,
 * with a fixed clock, so the figures are compared with each other and not with numbers written
 * down here.
 */
import { expect, it } from 'vitest'
import { createServices } from '../../../services'
import { people } from '../../../world'

interface Row {
  orgId: string
  checkMineNum: number
  findAccidentNum: number
  reexamineNum: number
}
interface Visit {
  mineCode: string
  findNum: number
  reexamineNum: number
}

it("tells leaders of a group what its days add up to, and of a day what the group's own report says", async () => {
  const { app, world } = createServices({ now: () => new Date('2026-03-04T10:00:00+08:00') })
  const leader = people.find(({ name }) => name === '周建国') as (typeof people)[number]
  // Registers the token sent below, so that the requests are made as this person.
  world.tokens.set('leader', leader)
  const read = async (path: string) => {
    const request = new Request(`http://services.test/services/slenc_host/vx-slen-c/${path}`, {
      headers: { authorization: 'Bearer leader' },
    })
    return (await (await app.fetch(request)).json()).data
  }
  const span = 'startDate=2026-02-20&endDate=2026-03-04'
  const regions: { deptList: Row[] }[] = await read(`slenHandlingDecision/getCheckInfoforJuzhang?${span}`)
  const groups = regions.flatMap(({ deptList }) => deptList)
  // One group of the authority and two for each of three counties: 1 + 2 × 3.
  expect(groups).toHaveLength(7)

  for (const { orgId, ...counts } of groups) {
    const days: { date: string; datas: Visit[] }[] = await read(
      `slenHandlingDecision/getCheckInfoByDeptId?${span}&deptId=${orgId}`,
    )
    const visits = days.flatMap(({ datas }) => datas)
    const sum = (field: 'findNum' | 'reexamineNum') => visits.reduce((all, visit) => all + visit[field], 0)
    // A mine visited on several days counts once here, while its problems are added up over all
    // visits.
    expect(counts).toMatchObject({
      checkMineNum: new Set(visits.map(({ mineCode }) => mineCode)).size,
      findAccidentNum: sum('findNum'),
      reexamineNum: sum('reexamineNum'),
    })
    // Without this, a group with no visits would pass by comparing zeros.
    expect(counts.checkMineNum).toBeGreaterThan(0)

    for (const { date, datas } of days) {
      // The date comes with a time, as in '2026-03-04 00:00:00', and the report takes the day
      // alone.
      const report = await read(`report/dayReport?date=${date.slice(0, 10)}&deptId=${orgId}`)
      const own = report.checkMineInfoDtos.map((mine: Record<string, string>) => [
        mine.mineCode,
        mine.todayFindProblemCount,
        mine.todayReexamineProblemCount,
      ])
      const told = datas.map(({ mineCode, findNum, reexamineNum }) => [mineCode, String(findNum), String(reexamineNum)])
      // Both lists are sorted because the order of mines isn't part of what is compared.
      expect(told.sort()).toEqual(own.sort())
    }
  }
})
