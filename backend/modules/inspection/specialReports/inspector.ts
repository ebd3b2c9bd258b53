/*
 * Lets inspectors ask mines for reports, read what came and pass judgement on it. Reading goes
 * through one reader that admits known items and treats a report as signed only if it has a
 * creation time. The approval page splits the known items in two: type "1" lists those still to
 * verify, and any other type lists the rest.
 */
import { page, type ServiceTable } from '../../../service'
import { BLASTING, reportNames } from './items'
import { type DayReport, usesOf, verifiedOf } from './materials'
import { reader, readings } from './readings'
import { isToVerify, type Road, shownStatus } from './road'

interface Inquiry {
  reportDate: string
  mineCode: string
  specialPushItems: { pushItmeCode: string }[]
}

/** What inspectors ask of mines, and how they verify what came. */
export function inspectorServices(road: Road): ServiceTable {
  // A report that the mine only saved, or took back, isn't signed.
  const read = reader(
    road,
    ({ known }) => known,
    ({ signature }) => Boolean(signature.createTime),
  )
  // The general readings and the blasting routes share the reader built above, so the same two
  // conditions hold for them.
  return {
    ...readings(read),
    'GET /vx-slen-c/specReportFireDevice/supervise/:id': read(BLASTING, (report: DayReport, signed) => ({
      ...verifiedOf(report),
      ...signed,
    })),
    'GET /vx-slen-c/specReportFireDeviceUsage/getByPid/:id': read(BLASTING, usesOf),
    'GET /vx-slen-c/slenSpecialPushItem/pushApprovalPage': (call) =>
      page(
        call,
        road
          .all()
          .filter((item) => item.known && isToVerify(item) === (call.query('type') === '1'))
          .map((item) => ({
            id: item.id,
            mineName: item.mine.name,
            pushItmeCode: item.code,
            pushItmeName: reportNames[item.code],
            status: shownStatus(item),
            createUser: item.signature.createName,
            reportDate: item.period,
          })),
      ),
    'POST /vx-slen-c/slenSpecialPush': ({ body }) => {
      const { reportDate, mineCode, specialPushItems } = body as unknown as Inquiry
      // The road gets bare codes, so an inquiry for kinds 1 and 2 arrives as ["1", "2"] with one
      // mine and one period.
      return road.ask(
        mineCode,
        reportDate,
        specialPushItems.map(({ pushItmeCode }) => pushItmeCode),
      )
    },
    'PUT /vx-slen-c/slenSpecialPushItem/agree': ({ body, user }) => {
      // One status applies to the whole list of ids, so a single call cannot confirm some reports
      // and refuse others.
      const { ids, status } = body as unknown as { ids: string[]; status: number }
      return road.verify(user, ids, status)
    },
  }
}
