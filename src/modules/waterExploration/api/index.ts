import { acceptanceCalls } from './acceptances'
import { accountCalls } from './accounts'
import { analysisCalls } from './analyses'
import { approvalCalls } from './approvals'
import { designCalls } from './designs'
import { geophysicsCalls } from './geophysics'
import { holeCalls } from './holes'
import { homeCalls } from './home'
import { mapCalls } from './map'
import { messageCalls } from './messages'
import { planCalls } from './plans'
import { tunnellingCalls } from './tunnelling'
import { videoCalls } from './videos'
import { workFaceCalls } from './workFaces'

export type * from './acceptances'
export type * from './accounts'
export type * from './analyses'
export type * from './approvals'
export type { ExplorationFile, Figure, Id, PageCall, Paged, Text } from './calls'
export type * from './designs'
export type * from './geophysics'
export type * from './holes'
export type * from './home'
export type * from './map'
export type * from './messages'
export type * from './plans'
export type * from './tunnelling'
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
  ...holeCalls,
  ...analysisCalls,
  ...tunnellingCalls,
  ...geophysicsCalls,
  ...workFaceCalls,
  ...videoCalls,
  ...mapCalls,
}
