import { path, service } from '@/common/request/service'
import type { PageAnswer } from '@/components/lists/pagedList'
import { hosts } from './module'

const upload = service(hosts.infoUploadLocation)

type Text = string | null
type Figure = string | number | null

/** The present state of a system, in the service's own words. */
export interface SystemStatus {
  appName?: Text
  statusName?: Text
  statusCode?: Figure
  newestTime?: Text
}

export interface TransportQuery {
  startDate: string
  endDate: string
  orgCode: string
  /** Without it, all systems together. */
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
  /** For the mine that every request names in its header. */
  getCurrentStatusListForAPP: () =>
    upload.get<SystemStatus[] | null>(path`/bs-pitmon/appOrgTranportStatus/getCurrentStatusListForAPP`),
}
