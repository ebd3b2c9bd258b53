import { useRoute, useRouter } from 'vue-router'
import { readRecord } from '@/common/utils/readRecord'
import { textOf } from '@/common/utils/textOf'
import { useAuthorization } from '@/modules/account/store'

/** What the address brings from the screen before: whose machines are meant, and the record that was tapped there. */
export function useHandedOn<Item>() {
  const { query } = useRoute()
  const router = useRouter()
  const { dataItem } = readRecord(query.data)
  return {
    /** The mine that was tapped in the overview, or else the user's own organisation. */
    UserID: textOf(query.UserID || useAuthorization().userInfo.userDTO?.orgCode),
    item: (dataItem ?? {}) as Partial<Item>,
    open: (path: string, record: object) =>
      router.push({ path, query: { UserID: query.UserID, data: JSON.stringify({ dataItem: record }) } }),
  }
}
