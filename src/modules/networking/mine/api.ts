import { path, service } from '@/common/request/service'
import type { PageAnswer } from '@/components/lists/pagedList'
import { hosts } from './module'

const upload = service(hosts.infoUploadLocation)

type Text = string | null
type Figure = string | number | null

/** How a system of the mine stands now, in the service's own words. */
export interface SystemStatus {
  appName?: Text
  statusName?: Text
  statusCode?: Figure
  newestTime?: Text
}

/** Which days of which mine; without a system, of all of them together. */
export interface TransportQuery {
  startDate: string
  endDate: string
  orgCode: string
  systemSourceCode?: string
}

interface TransportSeries {
  name?: Text
  /** Between 0 and 1, one for each day. */
  datas?: Figure[] | null
}
export interface TransportLineInfo {
  xaxisList?: (string | number)[] | null
  seriesOnline?: TransportSeries | null
  seriesUpload?: TransportSeries | null
}

/** A time in which a system didn't send as it should. */
export interface TransportAbnormalRecord {
  systemSourceName?: Text
  statusTime?: Text
  statusName?: Text
  abNormalDuration?: Figure
}

export const infoUploadApi = {
  getAppOrgTransportLineInfo: (query: TransportQuery) =>
    upload.get<TransportLineInfo | null>(path`/bs-pitmon/appOrgTranportStatus/getAppOrgTransportLineInfo`, query),
  getAppOrgTransportTableInfo: (query: TransportQuery & { size: number; current: number }) =>
    upload.get<PageAnswer<TransportAbnormalRecord> | null>(
      path`/bs-pitmon/appOrgTranportStatus/getAppOrgTransportTableInfo`,
      query,
    ),
  /** Of the mine in the request's header. */
  getCurrentStatusListForAPP: () =>
    upload.get<SystemStatus[] | null>(path`/bs-pitmon/appOrgTranportStatus/getCurrentStatusListForAPP`),
}
