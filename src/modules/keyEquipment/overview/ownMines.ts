import { textOf } from '@/common/utils/textOf'
import { type OrgNode, useOrg } from '@/modules/account/store'

/** The grade of a mine among organisations; what lies below it are its departments. */
const MINE = 'L050'

const minesIn = (nodes: OrgNode[]): OrgNode[] =>
  nodes.flatMap((node) => (node.grade === MINE ? [node] : minesIn(node.children ?? [])))

/** The mines that the user's organisation owns. */
export function ownMines() {
  const names = new Map(minesIn(useOrg().orgTree).map(({ code, name }) => [textOf(code), name]))
  names.delete('')
  return {
    codes: [...names.keys()],
    /** The code itself for a mine that the organisation doesn't know. */
    nameOf: (code: unknown) => names.get(textOf(code)) || textOf(code) || '--',
  }
}
