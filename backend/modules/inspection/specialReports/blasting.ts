/*
 * Takes in and gives out a mine's daily blasting materials. A day's report can be built up from
 * saved parts and then committed, sent whole, or sent as a corrected item record that is first
 * turned back into a day report. These paths meet in file, which hands the report to the road
 * under the day and the mine's user. Audits sent without a report date go another way, into a map
 * that lives as long as these services do.
 */
import { type Call, ok, page, refuse, type ServiceTable } from '../../../service'
import { workfacesOf } from '../../../underground'
import { mines, type World } from '../../../world'
import { BLASTING, mayReport, SAVED } from './items'
import { contradictionIn, type DayReport, dayReportOf, type ItemRecord, itemRecordOf } from './materials'
import type { Read } from './readings'
import type { Road } from './road'
import { auditOf } from './usualReports'

/**
 * The add route takes three kinds of body, and this type covers them together; which one came is
 * told by the fields that are present.
 */
type Sent = DayReport & ItemRecord & { reportDate?: string; pid?: string; status?: number }

/** A mine's blasting materials: filed by the day, in parts or whole, or corrected by the item. */
export function blastingServices(world: World, road: Road, read: Read): ServiceTable {
  /** What mines filed of an audit without a day's report, by mine and month. */
  const audits = new Map<string, object>()

  const itemOn = ({ user }: Call, day: string) => road.ownItems(user, BLASTING).find(({ period }) => period === day)
  // A day without an item, or with one that has no report yet, gives an empty report, so callers
  // can spread it or read from it without a check.
  const reportOn = (call: Call, day: string): DayReport => itemOn(call, day)?.report?.() ?? {}

  function file({ user }: Call, { reportDate: period, pid }: Sent, report: object, saved: boolean) {
    const answer = road.answer(user, { code: BLASTING, period, pid, report, saved })
    // A nonzero code is passed on unchanged, so the caller learns why the road turned the report
    // down.
    return answer.code ? answer : ok(null, 'success')
  }
  const savePart = (part: keyof DayReport) => (call: Call) => {
    // The body is a bare list of rows, and its first row decides the day for them all.
    const rows = call.body as unknown as { reportDate: string }[]
    const day = rows[0]?.reportDate ?? ''
    // Only the named part is replaced. Saving the returned rows after the taken ones keeps both,
    // because the report filed so far is spread first.
    return file(call, { reportDate: day }, { ...reportOn(call, day), [part]: rows }, true)
  }

  function fileAudit({ user }: Call, { fireDeviceAuditVo: audit }: Sent) {
    if (!mayReport(user)) return refuse('没有权限')
    // An empty date text falls through to the next choice as a missing one does, and today is the
    // last resort.
    const month = audit?.fireAuditDate || audit?.auditDate || world.today()
    // The key holds the year and month only, so a second audit filed for the same month replaces
    // the first.
    audits.set(`${user.org} ${month.slice(0, 7)}`, { ...audit })
    return ok(null, 'success')
  }

  function correct(call: Call, record: Sent) {
    // The sums are checked before anything is filed, so a contradictory record leaves the day's
    // report as it was.
    const wrong = contradictionIn(record)
    if (wrong) return refuse(`${wrong.deviceName}：各工作面数量之和与领销数量不符`)
    return file(call, record, dayReportOf(record, reportOn(call, record.reportDate ?? '')), false)
  }

  // Makes the handler for headings (true) or for the other faces (false). Without an organisation
  // in the query the user's own counts, and an unknown one gives an empty page.
  const facesToChoose = (heading: boolean) => (call: Call) => {
    const owner = call.query('csOrgCode') || call.user.org
    const mine = mines.find(({ code }) => code === owner)
    const faces = mine ? workfacesOf(world, mine).filter((face) => face.heading === heading) : []
    return page(
      call,
      faces.map(({ code, name }) => ({ csWorkFaceCode: code, csWorkFaceName: name })),
    )
  }

  return {
    'GET /vx-slen-c/specReportFireDevice/getAllInfo/:day': (call) => {
      const day = call.param('day')
      const last = road.lastBefore(call.user, BLASTING, day) as DayReport | undefined
      const report = reportOn(call, day)
      // The order of the spread matters: the null stands only where the report has no taken rows,
      // while the day and the status after it override whatever the report carries.
      return ok({
        specReportFireDeviceTakeVOList: null,
        ...report,
        reportDate: day,
        status: itemOn(call, day)?.status ?? null,
        fireDeviceStockVo: {
          ...report.fireDeviceStockVo,
          lastDayStock: last?.fireDeviceStockVo?.currentDayStock ?? null,
        },
      })
    },
    'POST /vx-slen-c/specReportFireDevice/add': (call) => {
      const sent = call.body as unknown as Sent
      // The item record is looked for first, since it can carry a reportDate too and would
      // otherwise be stored in the wrong form.
      if (sent.fireDevsInfo) return correct(call, sent)
      // A status of 0 or "0" only saves. A missing status becomes NaN, which is not equal to
      // SAVED, so the report is filed as submitted.
      return sent.reportDate ? file(call, sent, sent, Number(sent.status) === SAVED) : fileAudit(call, sent)
    },
    'GET /vx-slen-c/specReportFireDevice/:id': read(BLASTING, (report, signed) => ({
      ...itemRecordOf(report),
      ...signed,
    })),
    'GET /vx-slen-c/specReportFireDeviceAudit/:day': ({ user, param }) => {
      const month = param('day').slice(0, 7)
      const mine = mines.find(({ code }) => code === user.org)
      // What the mine filed for the month goes first, then the usual audit, and null for a user
      // whose organisation is no mine.
      return audits.get(`${user.org} ${month}`) ?? (mine ? auditOf(world, mine, month) : null)
    },
    'PUT /vx-slen-c/slenSpecialPushItem/commit': (call) => {
      const day = call.query('reportDate')
      // A day without an item has no status and is refused here as well.
      if (itemOn(call, day)?.status !== SAVED) return refuse('没有待提交的汇报')
      return file(call, { reportDate: day }, reportOn(call, day), false)
    },
    'POST /vx-slen-c/specReportFireDeviceTake/save': savePart('specReportFireDeviceTakeVOList'),
    'POST /vx-slen-c/specReportFireDeviceReturn/save': savePart('specReportFireDeviceReturnVOList'),
    'GET /enterprisee-services/coalReturnWorkFace/coalReturnWorkFacePage': facesToChoose(false),
    'GET /enterprisee-services/coalDriveWorkFace/coalDriveWorkFacePage': facesToChoose(true),
  }
}
