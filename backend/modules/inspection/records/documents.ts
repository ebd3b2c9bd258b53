/*
 * Lists generated writs and renders a single one as a docx document. A submitted record counts as
 * a writ of type 4 itself, so both the list and the document lookup draw on archive.writs and
 * archive.records. A search for one group first lets pastOf supply its earlier inspections and
 * addPast file them, and only then reads the list.
 */
import { daysBefore } from '../../../clock'
import { type Call, page, refuse, type ServiceTable } from '../../../service'
import { department } from '../../../world'
import { docx } from '../docx'
import { type Archive, isWithin, type SiteRecord } from './archive'
import { addPast, type Past } from './samples'

const TITLES: Record<string, string> = {
  1: '现场处理措施决定书',
  2: '责令限期整改指令书',
  4: '现场检查记录',
  5: '整改复查意见书',
}

/** What a group did before this server began. */
export type PastOf = (groupId: string, from: string, to: string) => Past[]

/** Every writ that was generated, the newest first: of one group with its earlier ones, or all current ones. */
export function documentsOf({ records, writs }: Archive, groupId = '') {
  // Whoever writes in the app belongs to the department.
  const isAsked = (record: SiteRecord) => (groupId ? (record.groupId ?? department.id) === groupId : !record.groupId)
  // Times are compared as text, with the latest first. Saved drafts have status 0 and stay out of
  // both halves.
  return [
    ...writs
      .filter(({ status, record }) => status > 0 && isAsked(record))
      .map(({ id, writType, code, record, createTime, status }) => ({
        id,
        writType,
        writCode: code,
        mineName: record.mineName,
        createTime,
        status,
      })),
    ...records
      .filter((record) => record.status > 0 && isAsked(record))
      .map(({ id, onsiteCode, mineName, startDate, status }) => ({
        id,
        writType: '4',
        writCode: onsiteCode,
        mineName,
        createTime: startDate,
        status,
      })),
  ].sort((one, other) => other.createTime.localeCompare(one.createTime))
}

interface Search {
  writType?: string[]
  writCode?: string
  startTime?: string
  endTime?: string
  orgId?: string
}

export function documentServices(archive: Archive, pastOf: PastOf): ServiceTable {
  const open = ({ query }: Call) => {
    // The id may belong to a writ or to a record. A writ brings its own record along; a bare
    // record falls back to title 4 and its onsiteCode.
    const writ = archive.writs.find(({ id }) => id === query('id'))
    const record = writ?.record ?? archive.records.find(({ id }) => id === query('id'))
    if (!record) return refuse('没有该文书')
    return docx([
      TITLES[writ?.writType ?? '4'] ?? '',
      writ?.code ?? record.onsiteCode,
      `被检查单位：${record.mineName}`,
    ])
  }

  return {
    'GET /vx-slen-c/freemarker/checkHandling': open,
    'GET /vx-slen-c/freemarker/checkHand': open,
    'GET /vx-slen-c/freemarker/checkOnsite': open,
    'GET /vx-slen-c/freemarker/reeaxmine': open,
    'POST /vx-slen-c/slenCheckUpOnsite/getWritPage': (call) => {
      // isWithin counts the end day in, so a search from the 4th to the 5th would count two days.
      // For a group, that end is moved back to the 4th; a longer period keeps its own end.
      const { writType: types = [], writCode = '', startTime = '', endTime: end = '', orgId = '' } = call.body as Search
      // The overview that counts a group's day asks from that day to the next.
      const endTime = orgId && startTime && end === daysBefore(startTime, -1) ? startTime : end
      // The past has to be filed before documentsOf runs, or this very search would miss it.
      // Asking again adds nothing twice, because addPast skips a record id it already knows. An
      // open end reaches up to today.
      if (orgId) {
        const earlier = pastOf(orgId, startTime, endTime || archive.now().slice(0, 10))
        for (const past of earlier) addPast(archive, past)
      }
      const found = documentsOf(archive, orgId).filter(
        (row) =>
          (!types.length || types.includes(row.writType)) &&
          row.writCode.includes(writCode) &&
          isWithin(row.createTime, startTime, endTime),
      )
      return page(call, found)
    },
  }
}
