/*
 * Answers what one group did on one day: attendance, the mines it visited, the problems found or
 * looked at again, and how far each mine's signed reports are confirmed. dayReportOf gathers this
 * from the office's groups, leaves, sign-ins and stays, and both the day report service and the
 * PDF export build on its result. The services for details pick signed reports by id, or narrow a
 * list of problems by mine, grade and code before cutting it into pages. The code here only reads
 * from the office.
 */
import { daysBefore, dayText } from '../../../clock'
import { type Call, ok, page, refuse, type Samples, type ServiceTable } from '../../../service'
import { authority, department, type Mine, people } from '../../../world'
import { BLASTING, CONFIRMED, DIGGING, UNDERGROUND } from '../specialReports/items'
import { type DayReport, detonators, powder } from '../specialReports/materials'
import type { Office } from './office'
import { lastDayOut } from './signIns'
import type { Problem } from './visits'

const names = (list: string[]) => [...new Set(list)].join('、')

/** A mine is looked at again within so many days. */
const CYCLE = 30

/** What mines have signed: neither what they only saved nor what they took back. */
const reported = ({ reports }: Office) => reports.all().filter(({ known, signature }) => known && signature.createTime)

/** What the mine has reported since it was last checked, and how much of that is confirmed. */
function confirmedOf(office: Office, mine: Mine, day: string) {
  const earliest = daysBefore(day, CYCLE)
  // The window ends the day before, so a visit on the day itself doesn't reset the count: reports
  // since the previous visit still show.
  const checked = office.visits(earliest, daysBefore(day, 1)).filter((visit) => visit.mine === mine)
  const days = checked.map((visit) => visit.day)
  // Days are compared as text, so the last after sorting is the latest visit. Without a visit in
  // the window it is undefined, and earliest takes its place below.
  const last = days.sort().pop()
  const block = (code: string) => {
    // The lower end is left out and the upper one included. For 2026-03-31 with the last visit on
    // 2026-03-20, reports from 03-21 to 03-31 count; with no visit, earliest is 2026-03-01 and
    // they count from 03-02.
    const own = reported(office).filter(
      (item) => item.mine === mine && item.code === code && item.period > (last ?? earliest) && item.period <= day,
    )
    const done = own.filter(({ status }) => status === CONFIRMED)
    const open = own.filter(({ status }) => status !== CONFIRMED)
    // Each report is either done or open, so the two counts add up to shouldConfirmed. The ids are
    // those that pids takes in the services below.
    return {
      shouldConfirmed: String(own.length),
      haveConfirmed: String(done.length),
      noConfirmed: String(open.length),
      haveConfirmedPushId: done.map(({ id }) => id),
      noConfirmedPushId: open.map(({ id }) => id),
    }
  }
  return {
    lastTimeDate: last ?? null,
    minePersonnel: block(UNDERGROUND),
    device: block(BLASTING),
    mining: block(DIGGING),
  }
}

/** A group's day: who was where, and what was found at which mine. */
export function dayReportOf(office: Office, day: string, groupId: string) {
  const group = office.groups.find(({ id }) => id === groupId)
  if (!group) return undefined
  // Compares the group object itself, not its id: leaves, sign-ins and stays have to hold the very
  // objects of office.groups, as an equal copy would not match.
  const isOwn = (entry: { group: object }) => entry.group === group
  const away = office.leaves.on(day).filter(isOwn)
  // Counts leave entries, and Number lets a type kept as text, such as '3', match as well.
  const awayFor = (...types: number[]) =>
    String(away.filter(({ leaveType }) => types.includes(Number(leaveType))).length)
  // A set, because an inspector may sign in several times on a day and still counts once.
  const signed = new Set(
    office.signIns
      .on(day)
      .filter(isOwn)
      .map(({ inspector }) => inspector),
  )
  // Granted leave outweighs a sign-in: with five signed in and one of them away, normal is 4.
  for (const { inspector } of away) signed.delete(inspector)

  // Counts leave as text, and the day report service relies on that when it compares them with
  // '0'. The shift leaders are all people of the mine whose duty contains 矿长, deputies with that
  // word in their title included.
  return {
    group,
    signInfoDto: {
      normal: String(signed.size),
      goOut: awayFor(3),
      inWork: awayFor(4),
      takeLeave: awayFor(1, 2),
    },
    checkMineInfoDtos: office
      .stays(day, day)
      .filter(isOwn)
      .map(({ mine, found, reviewed }) => ({
        mineCode: mine.code,
        mineName: mine.name,
        todayFindProblemCount: String(found.length),
        todayReexamineProblemCount: String(reviewed.length),
        existingProblemsCount: String(office.openAt(mine.code, day).length),
        signMineInfoDto: {
          shiftLeader: names(
            people.filter(({ org, duty }) => org === mine.code && /矿长/.test(duty)).map(({ name }) => name),
          ),
        },
        specialReportConfirmsInfoDto: confirmedOf(office, mine, day),
      })),
  }
}

/** What each face took of a material, brought back and used. */
function usesOf(report: DayReport, code: string) {
  const { specReportFireDeviceTakeVOList, specReportFireDeviceReturnVOList } = report
  const taken = specReportFireDeviceTakeVOList ?? []
  const returned = specReportFireDeviceReturnVOList ?? []
  // Adds up one material over the items of many rows; an item without a number counts as 0.
  const sumOf = (moved: { fireDeviceCode?: string; fireDeviceNum?: unknown }[]) =>
    moved.reduce(
      (sum, { fireDeviceCode, fireDeviceNum }) => sum + (fireDeviceCode === code ? Number(fireDeviceNum ?? 0) : 0),
      0,
    )
  // Faces come from both lists, so one that only brought something back still gets a row. When a
  // face occurs more than once, the name met last is kept.
  const faces = new Map([...taken, ...returned].map(({ workfaceId, workfaceName }) => [workfaceId, workfaceName]))
  return [...faces].map(([id, workfaceName]) => {
    const isHere = (row: { workfaceId?: string }) => row.workfaceId === id
    const takeSum = sumOf(taken.filter(isHere).flatMap((row) => row.specReportFireDeviceTakeItemVOList ?? []))
    const returnSum = sumOf(returned.filter(isHere).flatMap((row) => row.specReportFireDeviceReturnItemVOList ?? []))
    // Rounding removes what binary fractions leave behind: 0.3 taken and 0.1 returned would
    // otherwise give 0.19999999999999998 instead of 0.2.
    return { workfaceName, takeSum, returnSum, useSum: Number((takeSum - returnSum).toFixed(2)) }
  })
}

/** What a group did on a day. */
export function services(office: Office): ServiceTable {
  const reportsBy =
    (write: (report: object) => object) =>
    ({ query }: Call) => {
      const ids = query('pids').split(',')
      // Ids that are unknown or belong to unsigned reports drop out silently, and the rows follow
      // the order of the store, not that of pids.
      const items = reported(office).filter(({ id }) => ids.includes(id))
      // A report without content is written from an empty object, which still gives a row with its
      // date.
      return ok(items.map(({ period, report }) => ({ reportDate: period, ...write(report?.() ?? {}) })))
    }

  const rowOf = ({ serious, time, code, content, opinion }: Problem) => ({
    hiddenTrouble: serious ? '1' : '0',
    createTime: time,
    handCode: code,
    accidentContent: content,
    opinion,
  })
  const pageOfProblems = (call: Call, problems: Problem[]) => {
    // The same filters arrive in the query of a GET or the body of a POST; the query wins unless
    // it is empty.
    const asked = (field: string) => call.query(field) || String(call.body[field] ?? '')
    const grade = asked('hiddenProbleam')
    // The mine has to match exactly, while handCode may be just a part of the code. An empty grade
    // lets both kinds through, '1' keeps the serious ones and another value the rest.
    const wanted = problems.filter(
      ({ mine, serious, code }) =>
        mine.code === asked('mineCode') && (!grade || serious === (grade === '1')) && code.includes(asked('handCode')),
    )
    return page(call, wanted.map(rowOf))
  }
  const byGroup = (problems: Problem[], groupId: string) => problems.filter(({ group }) => group.id === groupId)

  return {
    'GET /vx-slen-c/slenOrg/getWrxzOrgAll': ({ query }) =>
      ok(query('orgId') === authority.code ? office.groups.map(({ id, name }) => ({ id, name })) : []),
    'GET /vx-slen-c/report/dayReport': ({ query }) => {
      const report = dayReportOf(office, query('date'), query('deptId'))
      if (!report) return refuse('没有找到该小组')
      const { group: _, ...rest } = report
      // A day without visits, sign-ins or leave is answered with null, which differs from the
      // refusal for an unknown group.
      const isEmpty = !rest.checkMineInfoDtos.length && Object.values(rest.signInfoDto).every((count) => count === '0')
      return ok(isEmpty ? null : rest)
    },
    'GET /vx-slen-c/report/signInfo': ({ query }) => {
      // One inspector may appear in several clockInUserDtos, one for each sign-in, but only once
      // in the joined names.
      const signed = office.signIns.on(query('date')).filter(({ group }) => group.id === query('deptId'))
      return ok({
        inMinePerson: names(signed.filter(({ mineCode }) => mineCode).map(({ inspector }) => inspector.name)),
        downholeMinePerson: names(
          signed.filter(({ underground }) => underground).map(({ inspector }) => inspector.name),
        ),
        clockInUserDtos: signed.map(({ inspector, time, group: _, underground: __, ...signIn }) => ({
          userName: inspector.name,
          position: inspector.position,
          clockInTime: time,
          ...signIn,
        })),
      })
    },

    'GET /vx-slen-c/report/minePersonnel': reportsBy((report) => report),
    'GET /vx-slen-c/report/mining': reportsBy((report) => report),
    'GET /vx-slen-c/report/device': reportsBy((report: DayReport) => ({
      tubeInfos: usesOf(report, detonators.fireDeviceCode),
      fireInfos: usesOf(report, powder.fireDeviceCode),
    })),

    'POST /vx-slen-c/report/findProblem': (call) => {
      const { endDate = '', mineCode = '', deptId = '', type } = call.body
      // Functions rather than lists, so that just the chosen one is worked out. Types 1 and 2 go
      // by group and day, type 3 by mine whatever the group; an unknown type gives an empty page.
      const problems = {
        1: () => byGroup(office.found(endDate, endDate), deptId),
        2: () => byGroup(office.reviewed(endDate, endDate), deptId),
        3: () => office.openAt(mineCode, endDate),
      }[Number(type)]
      return pageOfProblems(call, problems?.() ?? [])
    },
    'GET /vx-slen-c/slenCheckUpOnsite/getFindQuestionByDate': (call) => {
      // checkDate stands in when endDate is empty, and the single day serves as both ends of the
      // range.
      const day = call.query('endDate') || call.query('checkDate')
      return pageOfProblems(call, byGroup(office.found(day, day), call.query('deptId')))
    },
    'GET /vx-slen-c/slenHandlingDecision/getReexamineQuestionByDate': (call) => {
      const day = call.query('endDate') || call.query('checkDate')
      return pageOfProblems(call, byGroup(office.reviewed(day, day), call.query('deptId')))
    },
  }
}

/**
 * Worked out once, when the module loads.
 */
const date = lastDayOut(dayText(Date.now()))
const group = { deptId: department.id, deptName: department.name }
const report = (id: string) => ({ query: { mineName: '青石县宏远煤业有限公司宏远煤矿', id } })

export const samples: Samples = {
  '/slenc/daily/normalDaily': { query: { date, ...group } },
  '/slenc/daily/attence': { query: { date, ...group } },
  '/slenc/daily/leader': { query: { mineName: '宏远煤矿' } },
  '/slenc/daily/extantList': {
    query: {
      type: 'all',
      mineCode: '53910101',
      mineName: '宏远煤矿',
      date: dayText(Date.now()),
      deptId: department.id,
    },
  },
  '/slenc/daily/person': report('751,754'),
  '/slenc/daily/tnt': report('715,718'),
  '/slenc/daily/digging': report('702,704'),
}
