/*
 * Serves the on-site inspection records kept in one shared archive: listing, saving, submitting,
 * reopening and deleting them, and joining one with its writs for the book view. Saving stores a
 * record at status 0, submitting raises it to 1, and reopening puts it back to 0 and drops its
 * writs. The book page lists records above status 0 only. The handlers read the archive's lists
 * afresh on each call, because saving and deleting replace those arrays.
 */
import { ok, page, refuse, type ServiceTable } from '../../../service'
import { type Archive, currentRecords, find, isWithin, namesIn, type SiteRecord, writsOf } from './archive'
import { issuedWrits } from './writs'

/** The plan's part for one mine, which a record may follow. */
export type SchemeOf = (id: string) => { id: string; projectCode: string } | undefined

export function recordServices(archive: Archive, schemeOf: SchemeOf): ServiceTable {
  const hasOpinion = (record: SiteRecord) => writsOf(archive, record, '5').length > 0
  return {
    'GET /vx-slen-c/slenCheckUpOnsite/slenCheckUpOnsitePage': (call) =>
      page(
        call,
        currentRecords(archive).map((record) => ({ ...record, members: namesIn(record) })),
      ),
    'POST /vx-slen-c/slenCheckUpOnsite/addSlenCheckUpOnsite': ({ body }) => {
      const sent = body as unknown as SiteRecord
      if (!sent.mineCode) return refuse('请选择被检查单位')
      // A body without an id gets the next one from the archive. The status comes last in the
      // literal, so a record is stored as a draft whatever status was sent.
      const record = { ...sent, id: sent.id ?? archive.nextId(), status: 0 }
      // Dropping the entry with the same id before putting the new one in front makes a second
      // save a replacement and not a duplicate.
      archive.records = [record, ...archive.records.filter(({ id }) => id !== record.id)]
      return ok(record.id)
    },
    'GET /vx-slen-c/slenCheckUpOnsite/submiteSlenCheckUpOnsite': ({ query }) =>
      find(archive.records, query('id'), (record) => {
        record.status = 1
        return ok(record.id)
      }),
    'GET /vx-slen-c/slenCheckUpOnsite/delAddEdSlenCheckUpOnsite': ({ query }) =>
      find(archive.records, query('id'), (record) => {
        record.status = 0
        // Writs hold the record object itself, so they are matched by reference and not by id.
        archive.writs = archive.writs.filter((writ) => writ.record !== record)
        return ok()
      }),
    'GET /vx-slen-c/slenCheckUpOnsite/getOnsiteBookPage': (call) => {
      const { query } = call
      // The reexamined filter is compared with the text "true" or "false", so "true" keeps the
      // records that have a writ of type 5. The rows below report the same fact as "1" or "0".
      const found = currentRecords(archive).filter(
        (record) =>
          record.status > 0 &&
          record.mineCode.includes(query('mineCode')) &&
          record.onsiteCode.includes(query('onsiteCode')) &&
          isWithin(record.startDate, query('startDate'), query('endDate')) &&
          String(hasOpinion(record)).includes(query('reexamined')),
      )
      return page(
        call,
        found.map((record) => ({ ...record, members: namesIn(record), reexamineed: hasOpinion(record) ? '1' : '0' })),
      )
    },
    'GET /vx-slen-c/slenCheckUpOnsite/getBooksByOnsite': ({ query }) =>
      find(archive.records, query('onsiteId'), (record) => {
        const writs = issuedWrits(archive, record)
        const has = (wanted: string) => writs.some(({ writType }) => writType === wanted)
        // The decision id comes from the stored writs, drafts included, while the has flags look
        // at issued writs only. A type 2 writ at status 0 therefore gives a decisionId together
        // with hasZL false.
        return ok({
          ...record,
          nameList: namesIn(record),
          decisionId: writsOf(archive, record, '2')[0]?.id,
          checkUpPlan: schemeOf(record.planId ?? '') ?? null,
          writVoList: writs,
          hasZL: has('2'),
          hasXC: has('1'),
          hasFC: has('5'),
        })
      }),
    'GET /vx-slen-c/slenCheckUpOnsite/getEditCheckUpOnsite/:id': ({ param }) => find(archive.records, param('id'), ok),
    'DELETE /vx-slen-c/slenCheckUpOnsite/:id': ({ param }) =>
      find(archive.records, param('id'), (record) => {
        archive.records = archive.records.filter((other) => other !== record)
        return ok()
      }),
  }
}
