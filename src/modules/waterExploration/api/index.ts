import { acceptanceCalls } from './acceptances'
import { accountCalls } from './accounts'
import { approvalCalls } from './approvals'
import { designCalls } from './designs'
import { homeCalls } from './home'
import { mapCalls } from './map'
import { messageCalls } from './messages'
import { planCalls } from './plans'
import { videoCalls } from './videos'
import { workFaceCalls } from './workFaces'

export type * from './acceptances'
export type * from './accounts'
export type * from './approvals'
export type { ExplorationFile, Figure, Id, PageCall, Paged, Text } from './calls'
export type * from './designs'
export type * from './home'
export type * from './map'
export type * from './messages'
export type * from './plans'
export type * from './videos'
export type * from './workFaces'

/** All that the water-exploration service answers, by subject. */
export const tanshuiApi = {
  ...homeCalls,
  ...messageCalls,
  ...approvalCalls,
  ...designCalls,
  ...planCalls,
  ...acceptanceCalls,
  ...accountCalls,
  ...workFaceCalls,
  ...videoCalls,
  ...mapCalls,
}
