import { dateFormat } from '@/common/utils/dateFormat'
import type { DictEntry } from '@/modules/alarms/shared/records'
import type { AlarmDisposal } from '../api'
import { type Attachments, noAttachments, storeAttachments } from '../attachments/attachments'

/** A disposal is stored with these names, even where the dictionary has others. */
const typeNames: Record<string, string> = {
  1: '真实报警',
  2: '误报警',
  3: '标校',
  5: '风电闭锁试验',
  6: '甲烷电闭锁试验',
  7: '切换试验',
}
export const typeName = (code = '') => typeNames[code]

export interface DisposalType {
  code: string
  name: string
}
export const usualTypes = (...codes: string[]): DisposalType[] =>
  codes.map((code) => ({ code, name: typeName(code) ?? '' }))

/** The code of what is added to a disposal later. Nobody can choose it here. */
const LATER = '4'
export const offeredTypes = (entries: DictEntry[]): DisposalType[] =>
  entries
    .map(({ dictCode, dictName }) => ({ code: String(dictCode), name: dictName }))
    .filter(({ code }) => code !== LATER)

/** What the user has entered about an alarm. */
export interface DisposalDraft {
  type?: string
  reason: string
  measure: string
  situation: string
  /** "1" when a superior had the test made, otherwise "0". */
  inspected: string
  /** When the alarm ended: "2026-03-04 08:30". Until the user chooses it, it has seconds too. */
  end: string
  attachments: Attachments
}
export const emptyDraft: DisposalDraft = {
  reason: '',
  measure: '',
  situation: '',
  inspected: '0',
  end: '',
  attachments: noAttachments,
}

type Words = 'reason' | 'measure' | 'situation'
interface Asked {
  field: Words
  label: string
}

/** The latest end that the user can choose: now, but never before the earliest one. */
export const latestEnd = (earliest: Date) => new Date(Math.max(Date.now(), Number(earliest)))
const MINUTE = 'yyyy-MM-dd hh:mm'

/** The end in the draft. Where it is missing, or too early because the alarm has gone on since, the latest one. */
export const endOf = ({ end }: DisposalDraft, earliest: Date) =>
  end.slice(0, 16) < dateFormat(earliest, MINUTE) ? dateFormat(latestEnd(earliest), `${MINUTE}:ss`) : end

/** The texts that a type of disposal asks for. A test asks for none. */
export function wordsOf(type = ''): Asked[] {
  if (type === '1') {
    return [
      { field: 'reason', label: '报警原因' },
      { field: 'measure', label: '处理措施' },
    ]
  }
  return ['2', '3'].includes(type) ? [{ field: 'situation', label: '情况说明' }] : []
}
export const isTest = (type = '') => ['5', '6', '7'].includes(type)

const LONGEST = 150

/** Why a draft can't be sent yet, or an empty text. The messages call the measure by `measureName`. */
export function faultIn(draft: DisposalDraft, measureName: string) {
  if (!draft.type) return '请选择类型'
  for (const { field, label } of wordsOf(draft.type)) {
    const name = field === 'measure' ? measureName : label
    const { length } = draft[field].trim()
    if (!length) return `请输入${name}`
    if (length > LONGEST) return `${name}不可以超过${LONGEST}字`
  }
  return ''
}

/** Stores the files of a draft, and answers with the disposal that names them. */
export async function disposalOf(draft: DisposalDraft, asksEnd: boolean): Promise<AlarmDisposal> {
  const { type = '', inspected, end, attachments } = draft
  const files = await storeAttachments(attachments, type, typeName(type))
  const words: Record<Words, keyof AlarmDisposal> = {
    reason: 'alarmReason',
    measure: 'handleMeasure',
    situation: 'situationDesc',
  }
  return {
    alarmDisposalTypeCode: type,
    alarmDisposalTypeName: typeName(type),
    ...Object.fromEntries(wordsOf(type).map(({ field }) => [words[field], draft[field]])),
    ...(type === '1' && asksEnd && { alarmHandleEndTime: end.padEnd(19, ':00') }),
    ...(isTest(type) && { superiorInspectFlag: inspected }),
    ...(files.length && { businessUploadFiles: files }),
  }
}
