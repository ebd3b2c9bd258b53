import type { LogicOrgConfig } from '@/modules/account/store'

type Node = LogicOrgConfig['orgTree'][number]

/** Below a county there are mines, and no more areas. */
export const isCountyLevel = (node: Node | undefined) => String(node?.childrenType) === '00'
