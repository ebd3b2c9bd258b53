/*
 * Turns the figures of the co-governance reports into titled sections of cells for the screen. A
 * cell with a `path` also carries the filter that its list needs, built from the report, the
 * period and the configured region. Insurers and inspection groups have their own builders because
 * their lists expect different filter keys, and the mines' own inspections are a constant section
 * of placeholders.
 */
import { settings } from '@/common/config/settings'
import type { GroupReport, InsurerReport } from '../api'
import type { Period } from './periods'

const RED = '#F1594B'
const BLUE = '#3480F7'

export interface ReportCell {
  name: string
  /**
   * Null is a figure the service left out, and text such as "--" is shown in place of a number.
   */
  count: number | string | null
  colour?: string
  /** The list behind the figure. */
  path?: string
  /** What that list has to show. */
  filter?: Record<string, string>
}

export interface ReportSection {
  title: string
  cells: ReportCell[]
}

/** An insurer's figures. The insurance lists read their filter from their store. */
export function insurerSection(report: InsurerReport, period: Period): ReportSection {
  const region = regionFilter()
  // These lists get the period as the screen shows it, so a monthly report sends 2026-02 as both
  // `sTime` and `eTime`. The service list below gets the whole days 2026-02-01 and 2026-02-28
  // instead. The ids travel as JSON text, and null becomes an empty list.
  const risks = (ids: string[] | null, type: string) => ({
    path: '/zarov/ExpertDiagnose/report',
    filter: {
      ids: JSON.stringify(ids ?? []),
      sTime: period.startText,
      eTime: period.endText,
      ...region,
      type,
      code: period.type,
    },
  })
  return {
    title: report.orgName,
    cells: [
      {
        name: '服务数',
        count: report.serCount,
        path: '/zarov/orderList/index',
        filter: {
          startServiceTime: period.firstDay,
          endServiceTime: period.lastDay,
          insureOrgCode: report.orgCode,
          ...region,
        },
      },
      {
        name: '专家数',
        count: report.infCount,
        path: '/zarov/ExpertFile/index',
        filter: { infs: JSON.stringify(report.infs ?? []), ...region },
      },
      { name: '煤矿数', count: report.mineCount },
      { name: '新增隐患', count: report.newCount, colour: RED, ...risks(report.newRisks, 'new') },
      { name: '重大隐患', count: report.newMajCount, colour: RED, ...risks(report.newMajRisks, 'major') },
      { name: '核销隐患', count: report.canCount, colour: BLUE, ...risks(report.canRisks, 'resolve') },
    ],
  }
}

/**
 * Spread into every filter of an insurer's section, so these keys must not clash with the ones
 * beside them.
 */
export function regionFilter() {
  const { provCode, cityCode } = settings.coGovernanceRegion
  return { provList: provCode, cityList: cityCode, countyList: '' }
}

/** An inspection group's figures. */
export function groupSection(report: GroupReport, { firstDay, lastDay }: Period): ReportSection {
  // Both document lists share the group and the days; only `type` tells inspections ('4') from
  // repeated ones ('5').
  const documents = (type: string) => ({
    path: '/slenc/document/index',
    filter: { orgId: report.orgId, startDate: firstDay, endDate: lastDay, type },
  })
  return {
    title: report.orgName,
    cells: [
      { name: '检查次数', count: report.onsiteNum, ...documents('4') },
      { name: '复查次数', count: report.reexamineNum, ...documents('5') },
      { name: '发现隐患', count: report.findAccidentNum },
      { name: '复查隐患', count: report.reexamineAccidentNum },
      { name: '检查煤矿数', count: report.checkMineNum },
      { name: '验收隐患', count: report.confirmAccidentNum },
      { name: '一般隐患', count: report.normalAccidentNum, colour: RED },
      { name: '重大隐患', count: report.seriousAccidentNum, colour: RED },
    ],
  }
}

/**
 * Has no `path`, so there is no list to open behind the placeholder.
 */
const unknown = (name: string, colour?: string): ReportCell => ({ name, count: '--', colour })

/** What the mines find themselves. No service has these figures yet. */
export const selfInspection: ReportSection = {
  title: '煤矿自查',
  cells: [
    unknown('煤矿数'),
    unknown('自检煤矿数'),
    unknown('一般隐患'),
    unknown('剩余重大隐患'),
    unknown('整改煤矿', RED),
    unknown('整改隐患', RED),
    unknown('重大隐患', RED),
    unknown('剩余一般隐患', RED),
  ],
}
