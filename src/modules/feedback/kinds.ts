/*
 * Describes the three kinds of report as data, so that shared screens can serve them all by
 * looking up a `KindName` in `kinds`. An entry holds the texts, the tabs with their filter values,
 * the request field names, the form's switches and the service paths. Its `rows` function turns a
 * loaded question into label, value and colour for the detail screen.
 */
import { path } from '@/common/request/service'
import type { Question } from './api'

/**
 * The value is undefined where a row doesn't apply to the report. The colour is a CSS value.
 */
type Row = [label: string, value: string | number | undefined, colour?: string]

interface Kind {
  /** Its name in the services' addresses of a conversation. */
  type: 'que' | 'sug' | 'com'
  /** The two tabs of its screen: the form and the list. */
  titles: [string, string]
  detailTitle: string
  contentLabel: string
  /** The list's tabs and what each asks the services for. */
  statuses: [text: string, value: string | number][]
  /**
   * Belongs with the values in `statuses`: `stage` goes with words such as `Handling`, `status`
   * with the numbers 1 and 2. Changing one without the other breaks the pairing.
   */
  statusField: 'stage' | 'status'
  /** The field under which the services want the system. */
  systemField: 'fromSystemId' | 'fromProductId'
  hasQuestionType: boolean
  hasModule: boolean
  /**
   * True for `accuse` alone.
   */
  needsFile: boolean
  /**
   * Built by functions because `detail` puts the id into its path. The other three ignore the
   * argument.
   */
  paths: Record<'page' | 'detail' | 'insert' | 'message', (id?: string) => ReturnType<typeof path>>
  /** The rows of its detail between the content and the phone number. */
  rows: (question: Question) => Row[]
}

const BLUE = 'var(--accent-strong)'
const AMBER = 'var(--warn)'
/**
 * Compares with the exact wording of the services. Only the rows of `question` depend on it.
 */
const closed = ({ state }: Question) => state === '已关闭'

/**
 * Shared by `suggest` and `accuse`, so a change here alters the tabs of both.
 */
const handled: [string, string | number][] = [
  ['全部', ''],
  ['处理中', 2],
  ['已提交', 1],
]

/** The three kinds of report, with everything in which they differ. */
export const kinds: Record<'question' | 'suggest' | 'accuse', Kind> = {
  question: {
    type: 'que',
    titles: ['新建工单', '工单列表'],
    detailTitle: '工单明细',
    contentLabel: '问题',
    statuses: [
      ['全部', ''],
      ['待确认', 'WaitingConfirm'],
      ['处理中', 'Handling'],
    ],
    statusField: 'stage',
    systemField: 'fromSystemId',
    hasQuestionType: true,
    hasModule: true,
    needsFile: false,
    paths: {
      page: () => path`/vx-bsop-up/questions/mobile/questionsPage`,
      detail: (id) => path`/vx-bsop-up/questions/mobile/${id}`,
      insert: () => path`/vx-bsop-up/questions/insert`,
      message: () => path`/vx-bsop-up/questions/insertQuestionMag`,
    },
    // The result and the grade wait for the end of the ticket: with the state 已关闭 the rows hold
    // 已解决 and `evaluateGrade`, with any other state both values are undefined.
    rows: (question) => [
      ['状态', question.state, AMBER],
      ['确认结果', closed(question) ? '已解决' : undefined, BLUE],
      ['整体服务满意度', closed(question) ? question.evaluateGrade : undefined],
      ['处理时长', question.duration],
      ['系统', question.fromSystem],
      ['模块', question.moduleName],
      ['问题类型', question.questionType],
    ],
  },
  suggest: {
    type: 'sug',
    titles: ['意见建议反馈', '意见建议列表'],
    detailTitle: '意见建议明细',
    contentLabel: '意见建议详情',
    statuses: handled,
    statusField: 'status',
    systemField: 'fromProductId',
    hasQuestionType: false,
    hasModule: true,
    needsFile: false,
    paths: {
      page: () => path`/vx-bsop-up/suggestion/mobile/suggestionPage`,
      detail: (id) => path`/vx-bsop-up/suggestion/mobile/${id}`,
      insert: () => path`/vx-bsop-up/suggestion`,
      message: () => path`/vx-bsop-up/suggestion/insertSuggestionMag`,
    },
    // Reads `statusName` and `fromProduct`, where a question has `state` and `fromSystem`.
    rows: (question) => [
      ['状态', question.statusName, BLUE],
      ['处理结果', question.result, BLUE],
      ['系统', question.fromProduct],
      ['模块', question.moduleName],
    ],
  },
  accuse: {
    type: 'com',
    titles: ['用户投诉', '投诉列表'],
    detailTitle: '投诉明细',
    contentLabel: '投诉详情',
    statuses: handled,
    statusField: 'status',
    systemField: 'fromProductId',
    hasQuestionType: false,
    hasModule: false,
    needsFile: true,
    paths: {
      page: () => path`/vx-bsop-up/complaint/mobile/complaintPage`,
      detail: (id) => path`/vx-bsop-up/complaint/mobile/${id}`,
      insert: () => path`/vx-bsop-up/complaint`,
      message: () => path`/vx-bsop-up/complaint/insertComplaintMag`,
    },
    // Has no row for the module, in line with `hasModule` being false.
    rows: (question) => [
      ['状态', question.statusName, BLUE],
      ['处理结果', question.result, BLUE],
      ['系统', question.fromProduct],
    ],
  },
}

/**
 * Follows the keys in the annotation of `kinds`. A new kind is added there first, and the compiler
 * then asks for its entry here and in other records keyed by `KindName`.
 */
export type KindName = keyof typeof kinds
