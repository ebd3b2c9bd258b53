import type { LogicOrgConfig } from '@/modules/account/store'

type Node = LogicOrgConfig['orgTree'][number]

/** Below a county there are only mines. */
export const isCountyLevel = (node: Node | undefined) => String(node?.childrenType) === '00'
