import { router } from '@/common/router/router'
import { readRecord } from '@/common/utils/readRecord'

/** Opens a screen with a record that is too long for its address. The history keeps it, also through a reload. */
export const openWith = (path: string, record: object) =>
  router.push({ path, state: { record: JSON.stringify(record) } })

/** What the present screen was opened with; an empty record where the app was opened here. */
export const handedOver = <Content extends object>() =>
  readRecord(router.options.history.state.record) as Partial<Content>
