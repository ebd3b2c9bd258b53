/*
 * Asks how much waits for the user and who the user is; userDTO and its id may both be missing.
 */
import { path } from '@/common/request/service'
import { type Figure, get } from './calls'

/** How much waits for the user. */
export type PendingCounts = Partial<
  Record<'designNum' | 'planNum' | 'excavationNum' | 'analysisNum' | 'acceptanceNum' | 'warnNum', Figure>
>

export const homeCalls = {
  approvalselect: () => get<PendingCounts>(path`/zizavizuv/api/approvalselect`),
  getUserInfo: () => get<{ userDTO?: { id?: Figure } | null }>(path`/admin/user/info`),
}
