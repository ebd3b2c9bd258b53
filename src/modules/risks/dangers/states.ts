import { textOf } from '@/common/utils/textOf'
import type { DangerRow } from '../api'
import { dayOrDashes } from '../list/riskFacts'

interface Tag {
  text: string
  isGood?: boolean
}
/** What a row shows of a danger, in the list of one state. */
interface RowLook {
  tag?: (danger: DangerRow) => Tag
  /** Stands to the right of the risk point. */
  side?: (danger: DangerRow) => string | Tag
  facts?: (danger: DangerRow) => string[]
}

const UNRATED = '未评级'
const level = ({ customLevelName }: DangerRow): Tag => ({ text: customLevelName || UNRATED })
const told = (label: string, value: unknown) => `${label}${textOf(value)}`

/** For the list of all dangers. */
const allLook: RowLook = { tag: level, side: ({ reportDate }) => textOf(reportDate) }

interface DangerState {
  code: string
  name: string
  look: RowLook
}

/** What becomes of a danger, step by step. */
export const dangerStates: DangerState[] = [
  {
    code: '0',
    name: '未审核',
    look: {
      facts: ({ reportUserName, reportDate }) => [told('登记人：', reportUserName), told('登记时间：', reportDate)],
    },
  },
  {
    code: '1',
    name: '已审核',
    look: {
      tag: level,
      facts: ({ validateUserName, validateDate }) => [
        told('审核人：', validateUserName),
        told('审核时间：', dayOrDashes(validateDate)),
      ],
    },
  },
  {
    code: '3',
    name: '已整改',
    look: {
      tag: ({ customLevelName }) => ({ text: textOf(customLevelName) }),
      facts: ({ rectUserName, rectDate }) => [
        told('整改人：', rectUserName),
        told('整改时间：', dayOrDashes(rectDate)),
      ],
    },
  },
  {
    code: '4',
    name: '已复查',
    look: {
      tag: level,
      side: ({ resultsName }) => ({ text: textOf(resultsName), isGood: resultsName === '通过' }),
      facts: ({ reviewUserName, reviewDate }) => [
        told('复查人：', reviewUserName),
        told('复查时间：', dayOrDashes(reviewDate)),
      ],
    },
  },
]

export const lookOf = (code: string) => dangerStates.find((state) => state.code === code)?.look ?? allLook

/** An unknown state is shown as the first one. */
export const stateName = (code: unknown) =>
  (dangerStates.find((state) => state.code === textOf(code)) ?? dangerStates[0])?.name ?? ''
