import { dateFormat } from '@/common/utils/dateFormat'
import type { DictEntry } from '@/modules/alarms/shared/records'
import type { AlarmDisposal } from '../api'
import { type Attachments, noAttachments, storeAttachments } from '../attachments/attachments'

/** The names that are stored, whatever the dictionary calls them. */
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

/** Under this code lies what is added to a disposal later. */
const LATER = '4'
export const offeredTypes = (entries: DictEntry[]): DisposalType[] =>
  entries
    .map(({ dictCode, dictName }) => ({ code: String(dictCode), name: dictName }))
    .filter(({ code }) => code !== LATER)

/** What somebody is about to say of an alarm. */
export interface DisposalDraft {
  type?: string
  reason: string
  measure: string
  situation: string
  /** "1" for a superior's inspection. */
  inspected: string
  /** When the alarm ended, where the services don't know: "2026-03-04 08:30", with seconds until it is chosen. */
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

/** An alarm that goes on ends now, or as soon as it can have ended by what is known of it. */
export const latestEnd = (earliest: Date) => new Date(Math.max(Date.now(), Number(earliest)))
const MINUTE = 'yyyy-MM-dd hh:mm'

/** The end that a draft holds, unless the alarm has gone on since that was written down. */
export const endOf = ({ end }: DisposalDraft, earliest: Date) =>
  end.slice(0, 16) < dateFormat(earliest, MINUTE) ? dateFormat(latestEnd(earliest), `${MINUTE}:ss`) : end

/** What a kind of disposal has to say; a test says only whose it was. */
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

/** Why a draft can't be sent yet; `measureName` is what the messages call the measure. */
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

/** The draft as the services store it, once its files are stored. */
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
