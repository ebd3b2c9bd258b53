import type { LocationQuery } from 'vue-router'
import { isTrue } from '@/common/utils/isTrue'

export const confirmState = (open: boolean) =>
  open ? { text: '待确认', colour: 'var(--danger)' } : { text: '已确认', colour: 'var(--good)' }

export const isOpen = (confirmStatus: unknown) => String(confirmStatus) === '1'

/** After a reload the address holds text, in which "false" must not count as a right. */
export const mayConfirm = ({ confirmStatus, permission }: LocationQuery) => isOpen(confirmStatus) && isTrue(permission)
