import { path, service } from '@/common/request/service'
import type { PageAnswer } from '@/components/lists/pagedList'
import { hosts } from './module'

const calls = service(hosts.runReportHost)
type Text = string | null
type Figure = string | number | null

interface Area {
  logicTreeCode: string
  logicOrgId: string
}

export interface ReportMine {
  mineCode: string | number
  mineName?: Text
}

/** The mines, the sensors and the day of a report. */
export interface ReportFilter {
  csMineCodes: ReportMine['mineCode'][]
  startDateTime: string
  endDateTime: string
  ssTransducerTypes: string[]
  /** Sensors whose highest value lies below it are left out. */
  ssTransducerValue?: string
}

/** What a sensor has read in a day. */
export interface ReportRow {
  csMineName?: Text
  ssTransducerCode?: Figure
  ssTransducerPoint?: Text
  ssMaxValue?: Figure
  ssMaxTime?: Text
  ssAvgValue?: Figure
  ssAvgValueBefore?: Figure
  valueDifference?: Figure
  remark?: Text
}

export const runReportApi = {
  getCentComOrgModelVo: (area: Area) =>
    calls.get<ReportMine[] | null>(path`/rozuze3/center/centSafetyMonitor/getCentComOrgModelVo`, area),
  getCentReportMineOneDayVoPage: (query: ReportFilter & Area & { current: number; size: string }) =>
    calls.postPage<PageAnswer<ReportRow> | null>(
      path`/rozuze3/center/centSafetyMonitor/getCentReportMineOneDayVoPage`,
      query,
    ),
}
