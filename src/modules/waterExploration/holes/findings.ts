import type { Figure } from '../api'

interface Finding {
  /** The number that the services use; coal has none. */
  type?: string
  text: string
  colour: string
  /** For a colour that can't be told from the background. */
  edge?: string
}

const coal: Finding = { text: '煤', colour: '#666' }

/** What a rod can meet, in the order of the legend. */
export const findings: Finding[] = [
  coal,
  { type: '0', text: '见水', colour: '#06f' },
  { type: '1', text: '见空', colour: '#fff', edge: '#ccc' },
  { type: '2', text: '见构造', colour: '#f90' },
  { type: '6', text: '见顶底板', colour: '#ccc' },
  { type: '7', text: '见裂隙', colour: '#ccc' },
  { type: '5', text: '气体异常', colour: '#96f' },
]

/** An unknown number has the colour of coal; the rod tells its name. */
export const findingOf = (type?: Figure) => findings.find((finding) => finding.type === String(type ?? '')) ?? coal

export const paintOf = ({ colour, edge = colour }: Finding) => ({ background: colour, borderColor: edge })
