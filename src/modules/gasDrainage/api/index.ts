import { acceptanceCalls } from './acceptances'
import { approvalCalls } from './approvals'
import { designCalls } from './designs'
import { drillingCalls } from './drilling'
import { messageCalls } from './messages'
import { overviewCalls } from './overview'
import { targetCalls } from './targets'

export type * from './acceptances'
export type * from './approvals'
export type { Figure, GasFile, Id, PageCall, Paged, Text } from './calls'
export type * from './designs'
export type * from './drilling'
export type * from './messages'
export type * from './overview'
export type * from './targets'

/** All that the gas-drainage service answers, by subject. */
export const gasApi = {
  ...approvalCalls,
  ...designCalls,
  ...targetCalls,
  ...drillingCalls,
  ...acceptanceCalls,
  ...messageCalls,
  ...overviewCalls,
}
