/*
 * Puts the inspection services together. Plans, records, reports and the office are created once
 * for a world, and their routes are spread over hosts for the mines, the mines' reports and the
 * inspectors. The parts lean on each other: records ask the plans for schemes and the office for
 * its past, and the office is built on records and reports. The routes written out here mostly
 * join several parts, such as the approval steps or the counts on the inspectors' home.
 */
import { daysBefore, dayText } from '../../clock'
import { type ModuleServices, ok, type Samples, type ServiceTable } from '../../service'
import { areas, authority, department, mines, people } from '../../world'
import { checkTypes, dictionaries } from './dictionaries'
import { officeSamples, officeServices } from './office'
import { isOfGroup } from './office/groups'
import { createOffice, type Office } from './office/office'
import { createPlans } from './plans'
import { createInspections } from './records'
import { createSpecialReports } from './specialReports'
import { BLASTING, DIGGING, ELECTRICITY, EMPLOYMENT, reportNames, UNDERGROUND } from './specialReports/items'

const inspection: ModuleServices = (world) => {
  // Held as it was last sent. Saving replaces it whole and merges nothing, so a request has to
  // carry all the fields.
  let bookCode: unknown = { bookType: '4', bookName: '应急检记', areaCode: '安川', initialYear: '2026', teamCode: '03' }
  // The ids in this tree are what getMines takes as orgID: the authority's own id gives all the
  // mines, an area's id those of that area.
  const organisations = {
    id: authority.id,
    name: authority.city,
    children: areas.map(({ id, text }) => ({ id, name: text })),
  }

  const plans = createPlans(world)
  // The office is declared further down and needs these records itself, so it can't be passed
  // directly. The arrow looks it up when it is called; a call during createInspections would
  // throw, because a const can't be read before its declaration has run.
  const records = createInspections(world.time, plans.schemeOf, (...asked) => office.past(...asked))
  const reports = createSpecialReports(world)
  // Comes last, as it needs the finished records and the road of the reports.
  const office: Office = createOffice(world, records, reports.road)
  // Registers the counts under the names by which the mine's home asks for them; a name changed on
  // one side only would make that count 0. Each call asks the records again for the user's
  // organisation, so a writ confirmed a moment ago is no longer counted.
  for (const task of ['WRIT', 'DANGER', 'DANGER_DONE'] as const)
    world.waiting.set(task, ({ org }) => records.tasksAt(org)[task])

  // Spread into the hosts of both the mines and the inspectors, so the two sides work with the
  // same choices.
  const dictionaryServices: ServiceTable = {
    'GET /vx-slen-c/slenDictSimple/getAllDictData': () => ok(dictionaries),
    'GET /vx-slen-c/slenCheckItemTemplete/getCheckItemList': () => ok(checkTypes),
  }

  // In slenc_host a later entry replaces an earlier one with the same route: the office's wins
  // over those of plans, records and reports, and the routes written out below win over them all.
  return {
    slenc_mine_host: { ...records.mine, ...dictionaryServices },
    spec_report_host: reports.mine,
    slenc_host: {
      ...dictionaryServices,
      ...plans.services,
      ...records.inspector,
      ...reports.inspector,
      ...officeServices(office),
      'GET /vx-slen-c/slenMonitoringProcess/getOrgTreeMine': () => ok([organisations]),
      'GET /vx-slen-c/slenMonitoringProcess/getOrgTrees': () =>
        ok([{ ...organisations, children: [{ id: department.id, name: department.name }] }]),
      'GET /vx-slen-c/slenMonitoringProcess/getMines': ({ query }) =>
        ok(
          mines
            .filter(({ area }) => [area, authority.id].includes(query('orgID')))
            .map(({ code, name }) => ({ code, name })),
        ),

      'GET /vx-slen-c/slenMonitoringProcess/getApprovalTree': ({ query }) => {
        // Leaves and plans share this route. The id is looked for among the leaves first, so one
        // known to both would show the leave's steps. What approvalOf gives is returned without
        // ok, unlike the steps of a leave.
        const leaveSteps = office.leaves.stepsOf(query('relevanceId'))
        if (leaveSteps) return ok(leaveSteps)
        return plans.approvalOf(query('relevanceId'))
      },

      'GET /vx-slen-c/slenHandlingDecision/getUserInfoOfDept': () =>
        ok(
          people.filter(isOfGroup).map(({ id, name, role }) => ({
            userId: id,
            realname: name,
            isLeader: role === 'SLENC_ZUZHANG' ? '0' : '1',
          })),
        ),
      'GET /vx-slen-c/slenHandlingDecision/getHomePageCount': ({ user }) =>
        ok([
          { busiType: 'P_BTN_PLAN_APPROVE', num: plans.waiting() },
          ...records.counts(),
          ...reports.counts(),
          ...office.counts(user),
        ]),
      'GET /vx-slen-c/slenClockIn/selectClockCount': ({ user }) => ok(office.daysSigned(user)),
      'GET /vx-slen-c/slenBookCode/getSlenBookCode': () => ok(bookCode),
      'POST /vx-slen-c/slenBookCode/saveSlenBookCode': ({ body }) => {
        bookCode = body
        return ok()
      },
    },
  }
}

export default inspection

/**
 * Counted from the day the module loads.
 */
const daysAgo = (days: number) => daysBefore(dayText(Date.now()), days)
/**
 * Such a screen gets the names of the mine and of the report in its query, beside the id. Further
 * down, 702 and 715 also open the mine's own detail screens, so both sides can look at the same
 * report.
 */
const verified = (id: string, code: string) => ({
  query: { id, status: '2', mineName: mines[0]?.name ?? '', pushItmeName: reportNames[code] ?? '' },
})
/** A refused report, which the mine writes anew. */
const refused = { status: '3', type: '1' }

/**
 * The ids are written by hand and fit only while the services number their records as they do now;
 * a change to that numbering has to be carried over here. Dates are counted back from today
 * instead.
 */
export const samples: Samples = {
  ...officeSamples,
  '/slenc/inspectionPlan/approvalDetails': { query: { id: '1', status: '999', type: '2' } },
  '/slenc/inspectionPlan/plan': { query: { id: '4' } },
  '/slenc/fieldRecord/detail': { query: { id: '507' } },
  '/slenc/fieldRecord/addIns': { query: { id: '507' } },
  '/slenc/fieldRecord/notification': { query: { id: '507', type: '1' } },
  '/slenc/fieldRecord/instruction': { query: { id: '511', type: '2' } },
  '/slenc/fieldReview/proposal': { query: { id: '511', type: '1' } },
  '/slenc/fieldReview/hiddenDetail': { query: { id: '508' } },
  '/slenc/document/detail': { query: { id: '507' } },
  '/slenc/specialPush/digging': verified('702', DIGGING),
  '/slenc/specialPush/firer': verified('715', BLASTING),
  '/slenc/specialPush/firerInfo': { query: { id: '715' } },
  '/slenc/specialPush/user': verified('727', EMPLOYMENT),
  '/slenc/specialPush/electricity': verified('739', ELECTRICITY),
  '/slenc/specialPush/person': verified('751', UNDERGROUND),
  '/wbjc/detail': { query: { id: '507' } },
  '/wbjc/fieldRecord': { query: { id: '507', confirmStatus: '1', permission: 'true' } },
  '/wbjc/notification': { query: { id: '511', confirmStatus: '1', permission: 'true' } },
  '/wbjc/instruction': { query: { id: '511', confirmStatus: '1', permission: 'true' } },
  '/wbjc/proposal': { query: { id: '506' } },
  '/specReportFireDevice/edit': {
    query: { id: '716', status: '3', reportDate: daysAgo(4), jumpType: 'editpage', permission: 'true' },
  },
  '/specReportFireDevice/detail': { query: { id: '715', status: '2' } },
  '/specReportFireDevice/put': { query: { id: '716' } },
  '/specReportDig/put': { query: { id: '703', reportDate: daysAgo(3) } },
  '/specReportDig/detail': { query: { id: '702', status: '2' } },
  '/specReportEmploy/edit': { query: { id: '728', ...refused } },
  '/specReportElecConsume/edit': { query: { id: '740', ...refused } },
  '/downholePerson/edit': { query: { id: '752', ...refused } },
}
