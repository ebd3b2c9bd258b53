/*
 * Gives a mine its view of its inspections and takes in its answers: confirming that a record or
 * writ was read, filing a danger as put right, and withdrawing that again. The answers are written
 * straight onto the archive's records, writs and dangers. Lists and counts store nothing of their
 * own but work out their figures from those objects on each request, through stateOf and
 * issuedWrits.
 */
import { ok, page, type ServiceTable } from '../../../service'
import { mayReport } from '../specialReports/items'
import { type Archive, currentRecords, find, namesIn, type SiteRecord, writsOf } from './archive'
import { findDanger, isOpen, reviewOf, stateOf } from './reviews'
import { issuedWrits } from './writs'

/**
 * A record that is only saved, with status 0, stays hidden from the mine until it is submitted.
 */
const recordsAt = (archive: Archive, mineCode: string) =>
  currentRecords(archive).filter((record) => record.mineCode === mineCode && record.status > 0)

const orderedDangers = (archive: Archive, record: SiteRecord) =>
  writsOf(archive, record, '2').flatMap(({ dangers }) => dangers)

/** Whether the mine has still to confirm a writ of this record. */
const isUnread = (archive: Archive, record: SiteRecord) =>
  issuedWrits(archive, record).some(({ confirmStatus }) => confirmStatus === '1')

/** How far the dangers of a record's order have come: "1" to put right, "2" to review, "3" done. */
function progressOf(archive: Archive, record: SiteRecord) {
  // The least advanced danger decides. One accepted and one waiting give "2"; a refused one beside
  // them gives "1", since isOpen counts refused dangers too. Without ordered dangers there is no
  // progress to tell.
  const dangers = orderedDangers(archive, record)
  if (!dangers.length) return undefined
  if (dangers.some(isOpen)) return '1'
  return dangers.some((danger) => stateOf(danger) === 'waiting') ? '2' : '3'
}

/** What a mine's home counts: writs that it has to confirm, dangers to put right, and those that it has. */
export function tasksAt(archive: Archive, mineCode: string) {
  const own = recordsAt(archive, mineCode)
  const writs = own.flatMap((record) => issuedWrits(archive, record))
  const dangers = own.flatMap((record) => orderedDangers(archive, record))
  const open = dangers.filter(isOpen).length
  // DANGER_DONE covers what is waiting for review as well as what was accepted. Of three dangers
  // with two filed and one open, DANGER is 1 and DANGER_DONE is 2.
  return {
    WRIT: writs.filter(({ confirmStatus }) => confirmStatus === '1').length,
    DANGER: open,
    DANGER_DONE: dangers.length - open,
  }
}

/** What a mine reads of its inspections, and says to them. */
export const mineServices = (archive: Archive): ServiceTable => ({
  'GET /vx-slen-c/slenCheckUpMineOnsite/getOnsiteListMineSide': (call) => {
    const rows = recordsAt(archive, call.user.org).map((record) => ({
      id: record.id,
      onsiteCode: record.onsiteCode,
      createTime: record.startDate,
      members: namesIn(record),
      confirmed: isUnread(archive, record) ? 0 : 1,
      reexamineed: progressOf(archive, record),
    }))
    // A record without ordered dangers has no progress, and the default "3" lets it count as done
    // as soon as everything is confirmed.
    const isDone = ({ confirmed, reexamineed = '3' }: (typeof rows)[number]) => confirmed === 1 && reexamineed === '3'
    const wantsDone = call.query('type') === '2'
    return page(
      call,
      rows.filter((row) => isDone(row) === wantsDone),
    )
  },
  'GET /vx-slen-c/slenCheckUpMineOnsite/getBooksByOnsiteForMine': ({ query }) =>
    find(archive.records, query('onsiteId'), (record) => {
      // Without an order the spread adds nothing, and the answer holds just the record's own
      // fields and writs.
      const [order] = writsOf(archive, record, '2')
      return ok({
        onsiteCode: record.onsiteCode,
        createTime: record.startDate,
        nameList: namesIn(record),
        writVoList: issuedWrits(archive, record),
        ...(order && reviewOf(archive, order)),
      })
    }),
  'POST /vx-slen-c/slenCheckUpMineOnsite/submitApply': ({ body }) =>
    findDanger(archive, String(body.decisionItemId), (danger) => {
      const { rectifyMeasure, deptName, accomplisherName, accomplishTime, itemFile } = body
      // Clearing refuse is what brings a refused danger back to review, because stateOf looks at
      // refuse before the measure. The fallback text keeps an empty measure from leaving the
      // danger open.
      Object.assign(danger, {
        rectifyMeasure: rectifyMeasure || '已整改',
        deptName,
        accomplisherName,
        accomplishTime,
        itemFile,
        refuse: undefined,
      })
      return ok()
    }),
  'GET /vx-slen-c/slenCheckUpMineOnsite/rebackApply': ({ query }) =>
    findDanger(archive, query('decisionItemId'), (danger) => {
      // With no verdict set, stateOf now answers "open" again. The other details of the filing
      // stay on the danger.
      danger.rectifyMeasure = undefined
      return ok()
    }),
  'GET /vx-slen-c/mineRoleOperationAuth/getOperationAuth': ({ user }) => ok(mayReport(user)),
  'GET /vx-slen-c/slenCheckUpMineOnsite/confirmBook': ({ query }) => {
    // bookId can name a record or a writ. Records are tried first and take a flag, while a writ
    // takes the time of confirmation.
    const record = archive.records.find(({ id }) => id === query('bookId'))
    if (record) {
      record.confirmed = true
      return ok()
    }
    return find(archive.writs, query('bookId'), (writ) => {
      writ.confirmTime = archive.now()
      return ok()
    })
  },
})
