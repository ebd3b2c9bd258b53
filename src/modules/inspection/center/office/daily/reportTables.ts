/*
 * Describes three kinds of mine report as data: how each is loaded, which columns it has and which
 * tables of the answer it shows. A viewer can treat them alike: it calls the kind's loader, builds
 * the columns with columnsOf and, for kinds that have one, gets the last row from totalOf.
 */
import { completeSumOf } from '@/common/utils/decimals'
import type { Column } from '@/components/DataTable.vue'
import { type ReportRow, type ReportTable, slencDailyReportApi } from './api'

interface ReportKind {
  title: string
  load: typeof slencDailyReportApi.device
  /**
   * The first column labels the rows: totalOf puts "合计" in its place and adds up only the others.
   */
  columns: [title: string, field: string][]
  tables: { title?: string; field: ReportTable }[]
  /** Adds a last row with the totals. */
  hasTotal?: boolean
}

const { minePersonnel, device, mining } = slencDailyReportApi

export const reportKinds: Record<'underground' | 'blasting' | 'digging', ReportKind> = {
  underground: {
    title: '井下人员情况',
    load: minePersonnel,
    columns: [
      ['', 'shiftName'],
      ['井下人数', 'operatorPosNumHand'],
      ['联网人数', 'operatorPosNum'],
      ['领用头灯数', 'lampTakeNum'],
    ],
    tables: [{ field: 'peopleInfo' }],
  },
  blasting: {
    title: '火工品使用情况',
    load: device,
    columns: [
      ['使用地点', 'workfaceName'],
      ['领用数量', 'takeSum'],
      ['归还数量', 'returnSum'],
      ['使用数量', 'useSum'],
    ],
    tables: [
      { title: '雷管', field: 'tubeInfos' },
      { title: '火药', field: 'fireInfos' },
    ],
    hasTotal: true,
  },
  digging: {
    title: '采掘情况',
    load: mining,
    columns: [
      ['工作面', 'workfaceName'],
      ['今日掘进长度', 'dayDriveLength'],
      ['原煤产量', 'coalOutput'],
    ],
    tables: [
      { title: '掘进', field: 'pickWFaces' },
      { title: '回采', field: 'digWfaces' },
    ],
    hasTotal: true,
  },
}
export type ReportKindName = keyof typeof reportKinds

/**
 * The cells get the figure as it came, while the total adds rounded ones, so the two can differ by
 * the fractions.
 */
export const columnsOf = ({ columns }: ReportKind): Column<ReportRow>[] =>
  columns.map(([title, field]) => ({ title, value: (row) => row[field] }))

/**
 * Null, undefined and empty text stay undefined, since Number would make 0 of null or '' and hide
 * the gap from the sum. A real 0 remains 0.
 */
const rounded = (figure: ReportRow[string]) => ((figure ?? '') === '' ? undefined : Math.round(Number(figure)))

/** Each value is rounded before it is added. */
export const totalOf = ({ columns, hasTotal }: ReportKind, rows: ReportRow[]) =>
  hasTotal
    ? ['合计', ...columns.slice(1).map(([, field]) => completeSumOf(rows.map((row) => rounded(row[field]))) ?? '--')]
    : undefined
