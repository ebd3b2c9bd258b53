/*
 * Adds up the visits of all groups for those above them, by region, group, day, month or running
 * period. Nearly everything starts from office.stays, where a stay is one group's day at one mine
 * with the problems found and reviewed, and countsOf turns a list of stays into figures. checksBy
 * feeds both the table on screen and the spreadsheet, so the two can't drift apart.
 */
import { daysBefore, dayText } from '../../../clock'
import { type Call, ok, type Samples, type ServiceTable } from '../../../service'
import { department } from '../../../world'
import { xlsx } from '../xlsx'
import type { Group } from './groups'
import type { Office } from './office'
import { countProblems, type Stay } from './visits'

/** What a serious danger counts against the manager of the mine. */
const POINTS = 4

/**
 * Counts distinct mine objects, so several stays at one mine count as one.
 */
const minesOf = (stays: Stay[]) => new Set(stays.map(({ mine }) => mine)).size
const foundIn = (stays: Stay[]) => stays.flatMap(({ found }) => found)
const countsOf = (stays: Stay[]) => ({
  checkMineNum: minesOf(stays),
  findAccidentNum: foundIn(stays).length,
  reexamineNum: stays.flatMap(({ reviewed }) => reviewed).length,
})

/** What all groups have done, for those above them. */
export function services(office: Office): ServiceTable {
  const { groups, signIns, world } = office
  // Groups of one region share the same organisation object, which lets the set find each region
  // once, in the order of the groups.
  const organisations = [...new Set(groups.map(({ organisation }) => organisation))].map((organisation) => ({
    orgName: organisation.name,
    own: groups.filter((group) => group.organisation === organisation),
  }))

  /** What each group has checked, below its region's sum. */
  function checksBy({ query }: Call) {
    // Each group starts with an empty list, so one without visits still gets a row of zeros. The
    // stays are then sorted into the lists in a single pass.
    const byGroup = new Map(groups.map((group) => [group, [] as Stay[]]))
    for (const stay of office.stays(query('startDate'), query('endDate'))) byGroup.get(stay.group)?.push(stay)
    const staysOf = (group: Group) => byGroup.get(group) ?? []
    // The region is counted from its stays, not by adding its groups. If one group visited mines A
    // and B and another B and C, the region has 3 mines and not 4.
    return organisations.map(({ orgName, own }) => ({
      orgName,
      ...countsOf(own.flatMap(staysOf)),
      deptList: own.map((group) => ({ orgId: group.id, orgName: group.name, ...countsOf(staysOf(group)) })),
    }))
  }

  function mineRowOf({ day, group, mine, found, reviewed }: Stay) {
    // Limited to this group's sign-ins at this mine, as other groups may have been there on the
    // same day.
    const there = signIns.on(day, [group]).filter(({ mineCode }) => mineCode === mine.code)
    const names = (signed: typeof there) => [...new Set(signed.map(({ inspector }) => inspector.name))].join('、')
    return {
      mineCode: mine.code,
      mineName: mine.name,
      findNum: found.length,
      reexamineNum: reviewed.length,
      arrivePeople: names(there),
      wellPeople: names(there.filter(({ underground }) => underground)),
    }
  }

  // Takes 31 as the end of whatever month is asked for; for 2026-02 the range ends at 2026-02-31,
  // which is a bound and not a real day.
  const staysIn = ({ query }: Call) => office.stays(`${query('month')}-01`, `${query('month')}-31`)

  // In the spreadsheet each region starts with its sum, labelled 合计, followed by its groups. A
  // group's own orgName fills the second column, which is why the region's name is renamed first.
  return {
    'GET /vx-slen-c/report/getDayReportforJuzhang': ({ query }) => {
      const arrived = office.arrived(query('date'))
      return ok(
        organisations.map(({ orgName, own }) => {
          // Groups that haven't arrived are the remainder, so the two numbers add up to the groups
          // of the region.
          const hasArriveNum = own.filter((group) => arrived.has(group)).length
          return {
            orgName,
            hasArriveNum,
            unArriveNum: own.length - hasArriveNum,
            dayReportDeptInfoDtos: own.map((group) => ({
              deptId: group.id,
              deptName: group.name,
              hasArrive: arrived.has(group),
            })),
          }
        }),
      )
    },

    'GET /vx-slen-c/slenHandlingDecision/getCheckInfoforJuzhang': (call) => ok(checksBy(call)),
    'GET /vx-slen-c/slenHandlingDecision/getCheckInfoExcel': (call) =>
      xlsx('五人小组检查情况统计', [
        ['行政区域', '五人小组', '检查煤矿', '发现问题', '复查问题'],
        ...checksBy(call).flatMap(({ orgName: region, deptList, ...sum }) =>
          [{ orgName: '合计', ...sum }, ...deptList].map((row) => [
            region,
            row.orgName,
            row.checkMineNum,
            row.findAccidentNum,
            row.reexamineNum,
          ]),
        ),
      ]),
    'GET /vx-slen-c/slenHandlingDecision/getCheckInfoByDeptId': ({ query }) => {
      const stays = office
        .stays(query('startDate'), query('endDate'))
        .filter(({ group }) => group.id === query('deptId'))
      // Newest day first; sorting the day texts gives the order by date. Only days with a stay
      // appear.
      const days = [...new Set(stays.map(({ day }) => day))].sort().reverse()
      return ok(
        days.map((date) => ({
          date: `${date} 00:00:00`,
          datas: stays.filter(({ day }) => day === date).map(mineRowOf),
        })),
      )
    },

    'GET /vx-slen-c/slenCheckUpOnsite/getCheckInfoStatistics': () => {
      const today = world.today()
      // Days since Monday, as getUTCDay starts with Sunday as 0. Wednesday 2026-03-04 gives (3 +
      // 6) % 7 = 2, so the week begins on 2026-03-02; a Sunday gives 6.
      const weekday = (new Date(today).getUTCDay() + 6) % 7
      const periods = [
        { name: 'Year', checks: 'onsiteYear', from: `${today.slice(0, 4)}-01-01` },
        { name: 'Month', checks: 'onsilteMonth', from: `${today.slice(0, 7)}-01` },
        { name: 'Week', checks: 'onsiiteWeek', from: daysBefore(today, weekday) },
      ]
      // The name of the period is part of each key, so the three results can be merged without
      // overwriting each other. Clients read these exact spellings, so the keys must stay as they
      // are.
      const counts = periods.map(({ name, checks, from }) => {
        const stays = office.stays(from, today)
        return {
          [checks]: office.visits(from, today).length,
          [`reexaminie${name}`]: stays.filter(({ reviewed }) => reviewed.length).length,
          [`coverMineNum${name}`]: minesOf(stays),
          [`checkMineNum${name}`]: stays.length,
        }
      })
      return ok(Object.assign({}, ...counts))
    },
    'GET /vx-slen-c/slenHandlingAccident/zhtjAccdentData': (call) => ok(countProblems(foundIn(staysIn(call)))),
    'GET /vx-slen-c/spass/addSpecReportBase': (call) => {
      // Only stays with at least one serious problem count towards checkupNum and mineMangerNum.
      // Two such stays at one mine, with 1 and 2 serious problems, give 2 checks, 1 manager and 3
      // × 4 = 12 points.
      const scored = staysIn(call).filter(({ found }) => found.some(({ serious }) => serious))
      return ok({
        checkupNum: scored.length,
        mineMangerNum: minesOf(scored),
        scoreCountNum: POINTS * foundIn(scored).filter(({ serious }) => serious).length,
      })
    },
  }
}

const today = dayText(Date.now())

/**
 * The group travels as JSON text, since a query value can't hold an object.
 */
export const samples: Samples = {
  '/slenc/daily/leaderStatisticDetail': {
    query: {
      item: JSON.stringify({ orgId: department.id, orgName: department.name }),
      start: daysBefore(today, 14),
      end: today,
    },
  },
}
