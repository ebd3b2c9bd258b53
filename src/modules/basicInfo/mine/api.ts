import { path, service } from '@/common/request/service'
import { listOf } from '@/common/request/unwrap'
import { storedCategories } from '@/modules/basicInfo/shared/attachments'
import { type MineRecord, mineRecords } from '@/modules/basicInfo/shared/records'
import { hosts } from './module'

const calls = service(hosts.mineBasicInfoLocation)
/** Pictures come one by one, and the section can be read or left meanwhile: only their place tells of a failure. */
const quiet = service(hosts.mineBasicInfoLocation, { doLoading: false, silent: true })

/** A kind of certificate that a contractor has to have. */
export interface Certificate {
  dictCode: string | number
  dictName?: string | null
}

export const FAILURE = '加载失败'

export const mineBasicInfoApi = {
  ...mineRecords(calls),
  certificates: (dictCode: string) =>
    listOf(
      quiet.get<Certificate[] | null>(path`/enterprisee-services/dict/initDict/getInitDictByCode`, { dictCode }),
      FAILURE,
    ),
  /** The pictures of one category of a record, and what that is called. */
  async pictures(record: MineRecord, group: string, category: string) {
    const [found] = await storedCategories(quiet, record, group, category, FAILURE)
    return {
      name: found?.attachmentCategoryName ?? '',
      addresses: (found?.uploadFileVOS ?? []).flatMap(({ viewUrl }) => viewUrl || []),
    }
  },
}
