import { numbering, refuse } from '../../../service'

export interface Danger {
  id: string
  indexNum: number
  accidentContent: string
  hiddenTrouble: string
  itemType?: string
  itemDomain?: string
  questionSite?: string
  onsiteTime: string
  discovererName: string
  accidentFile?: string
  /** Set once the mine has put the danger right. */
  rectifyMeasure?: string
  deptName?: string
  accomplisherName?: string
  accomplishTime?: string
  /** "true" or "false", once the inspectors have looked at it again. */
  refuse?: string
  reexamineUser?: string
  reexamineTime?: string
  remark?: string
}

export interface Item {
  groupId: string
  itemContent: string
  actuality: string
  slenCheckUpOnsiteItems: {
    question: string
    hiddenTrouble: string
    questionSite: string
    itemType: string
    itemDomain: string
    discovererName: string
    itemFile: string
  }[]
}

/** What inspectors write down at a mine. Its writs follow from it. */
export interface SiteRecord {
  id: string
  /** The mine has read the record. */
  confirmed?: boolean
  onsiteCode: string
  /** 0 saved, 1 submitted. */
  status: number
  planId?: string
  mineCode: string
  mineName: string
  address?: string
  corporationName?: string
  duty?: string
  phone?: string
  checkOrgName?: string
  startDate: string
  endDate: string
  planPersonList: { userId: string; userName: string }[]
  planItemList: Item[]
  /** Set for a group's earlier days, which only the list of its writs shows. */
  groupId?: string
}

export interface Writ {
  id: string
  record: SiteRecord
  writType: string
  code: string
  createTime: string
  /** 0 saved, 1 generated. */
  status: number
  form: Record<string, unknown>
  dangers: Danger[]
  /** When the mine said that it had read the writ. */
  confirmTime?: string
  /** The number set aside for the opinion on an order. */
  reviewCode?: string
}

const SHORT: Record<string, string> = { 1: '应急现决', 2: '应急责改', 4: '应急检记', 5: '应急复查' }

/** All records and writs of one running server, the newest first. */
export function createArchive(now: () => string) {
  const counters: Record<string, number> = {}
  return {
    now,
    records: [] as SiteRecord[],
    writs: [] as Writ[],
    /** The number set aside for each writ, by the record's id and the type. */
    writCodes: {} as Record<string, string>,
    nextId: numbering(500),
    nextCode(writType: string) {
      counters[writType] = (counters[writType] ?? 0) + 1
      return `（安川）${SHORT[writType]}〔${now().slice(0, 4)}〕03${String(counters[writType]).padStart(3, '0')}号`
    },
  }
}
export type Archive = ReturnType<typeof createArchive>

export function find<Entry extends { id: string }>(list: Entry[], id: string, answer: (entry: Entry) => unknown) {
  const entry = list.find((other) => other.id === id)
  return entry ? answer(entry) : refuse('没有找到该记录')
}

/** The records on the inspectors' and the mines' desks. */
export const currentRecords = ({ records }: Archive) => records.filter(({ groupId }) => !groupId)

export const writsOf = ({ writs }: Archive, record: SiteRecord, writType?: string) =>
  writs.filter((writ) => writ.record === record && (!writType || writ.writType === writType))

export const namesIn = ({ planPersonList }: SiteRecord) => planPersonList.map(({ userName }) => userName).join('、')

/** Days that a search left empty leave its period open. */
export const isWithin = (moment: string, from = '', to = '') =>
  moment.slice(0, 10) >= from && (!to || moment.slice(0, 10) <= to)
