import { service } from '@/common/request/service'
import { categoriesOf, storedCategories } from '@/modules/basicInfo/shared/attachments'
import { type MineRecord, mineRecords } from '@/modules/basicInfo/shared/records'
import { hosts } from './module'

const calls = service(hosts.mineBasicInfoLocation)
/** Pictures load while the section is read. A failure is told only in the picture's place. */
const quiet = service(hosts.mineBasicInfoLocation, { doLoading: false, silent: true })

export const FAILURE = '加载失败'

export const mineBasicInfoApi = {
  ...mineRecords(calls),
  /** The kinds of certificate that the contractors of a group need. */
  certificates: (group: string) => categoriesOf(quiet, group, FAILURE),
  /** The pictures of one category of a record, with the category's name. */
  async pictures(record: MineRecord, group: string, category: string) {
    const [found] = await storedCategories(quiet, record, group, category, FAILURE)
    return {
      name: found?.attachmentCategoryName ?? '',
      addresses: (found?.uploadFileVOS ?? []).flatMap(({ viewUrl }) => viewUrl || []),
    }
  },
}
