import { path, service } from '@/common/request/service'
import { ParamUtil } from '@/common/utils/paramUtil'
import { hosts } from './module'

const bsop = service(hosts.bsop)

/** One visit of a screen or of an activity, its fields in the order in which the log service wants them. */
export type VisitRecord = Record<
  'enterTime' | 'username' | 'orgCode' | 'pageName' | 'subSystem' | 'packageName' | 'leaveTime',
  string
>

export interface EcEntry {
  Phone?: string
  ECAccount?: string
  ECPassword?: string
  ECBindno?: string
  Status?: number
  isSelect?: number
}

export const feedbackLogApi = {
  saveLog: (record: VisitRecord) =>
    bsop.post(path`/vx-mp-log/mtc/savelog`, ParamUtil.encodeForm({ ...record, mark: 'mobile-app' }), {
      doLoading: false,
      headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' },
    }),
}

export const feedbackEcApi = {
  fetchEcInfo(phones: string[] = []) {
    const form = new FormData()
    form.append('userPhones', phones.join(','))
    return bsop.post<EcEntry[] | null>(path`/vx-bsop-up/ecUsers/ecUserMapToApp`, form, { doLoading: false })
  },
}
