import { type Bare, type CallOptions, path, type service } from '@/common/request/service'
import { fileForm, uploading } from '@/common/request/uploading'
import type { UploadedFile } from '@/components/form/fields'
import type { StoredOpinion } from './buckets'
import type { CheckNode, DictionaryRow } from './dictionaries'
import type { OnsiteRecord, StoredWrit } from './records'
import type { DiggingReport, ElectricityReport, EmploymentReport, UndergroundReport } from './reportRecords'

type Service = ReturnType<typeof service>

/** The login loads the dictionaries ahead. A screen that lacks one asks again, and tells a failure itself. */
export const quiet: CallOptions = { doLoading: false, silent: true }

/** What inspectors and mines both ask about inspections. Each side passes the service with its own address. */
export const inspectionCalls = (to: Service) => ({
  dictionaries: () => to.get<DictionaryRow[]>(path`/vx-slen-c/slenDictSimple/getAllDictData`, undefined, quiet),
  checkItems: () => to.get<CheckNode[]>(path`/vx-slen-c/slenCheckItemTemplete/getCheckItemList`, undefined, quiet),
  storeFile: (file: File) =>
    to.post<UploadedFile>(path`/vx-slen-c/slenFile/uploadFile`, fileForm(file, { dataSetId: 'nhyi' }), uploading),
  record: (id: string) => to.get<OnsiteRecord>(path`/vx-slen-c/slenCheckUpOnsite/${id}`),
  writ: (id: string) => to.get<StoredWrit>(path`/vx-slen-c/slenHandlingDecision/getSlenHdById`, { id }),
  opinion: (reexaminieId: string) =>
    to.get<StoredOpinion>(path`/vx-slen-c/slenReexamineInfo/getReexaminieDetail`, { reexaminieId }),
})

/** Whether the role of a mine's user allows an operation. */
export const operationAuth = (to: Service, operationCode: string) =>
  to.get<boolean>(path`/vx-slen-c/mineRoleOperationAuth/getOperationAuth`, { operationCode })

/** The special reports, as inspectors and mines both read them. */
export const reportCalls = (to: Service) => ({
  digging: (id: string) => to.get<Bare<DiggingReport>>(path`/vx-slen-c/specReportDig/getByPid/${id}`),
  employment: (id: string) => to.get<EmploymentReport>(path`/vx-slen-c/specReportEmploy/${id}`),
  electricity: (id: string) => to.get<ElectricityReport>(path`/vx-slen-c/specReportElecConsume/${id}`),
  underground: (id: string) => to.get<UndergroundReport>(path`/vx-slen-c/specReportUndermineOperator/${id}`),
})
