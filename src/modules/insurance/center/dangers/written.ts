import type { Danger, DangerLevel, Id, WrittenDanger } from '../api'
import type { Named } from '../letters/letters'
import { gradeName } from './grades'

/** One finding, with what the expert advises. */
export interface Finding {
  content: string
  suggest: string
}

/** What an expert writes down at a mine. */
export interface Draft {
  /** The mine, once there is one. */
  mine: Named[]
  /** What is ticked in the selector, whether it was taken over or not. */
  ticked: Named[]
  riskType: string
  mineSafe: string
  /** The newest on top. */
  findings: Finding[]
  sent?: Sent[]
}
/** The dangers that were sent together, as a list shows them: the service stores one for each content. */
export interface Sent {
  mine: string
  contents: string[]
}

const emptyFinding = (): Finding => ({ content: '', suggest: '' })

export function draftOf(danger?: Danger): Draft {
  const mine = danger?.diagnoseMine ? [{ id: String(danger.diagnoseMineId ?? ''), name: danger.diagnoseMine }] : []
  return {
    mine,
    ticked: mine,
    riskType: danger?.riskType ?? '',
    mineSafe: String(danger?.mineSafe ?? ''),
    findings: [{ content: danger?.expertPreDiagnose ?? '', suggest: danger?.expertSuggest ?? '' }],
  }
}

export const isBlank = ({ content }: Finding) => !content.trim()
export const BLANK = '风险内容不能为空!'

export const withFinding = (draft: Draft): Draft => ({ ...draft, findings: [emptyFinding(), ...draft.findings] })

/** What the expert still has to fill in, if anything. */
export function problemOf({ mine, riskType, mineSafe, findings }: Draft) {
  if (!mine.length) return '请选择服务对象!'
  if (!riskType) return '请选择风险等级!'
  if (!mineSafe) return '请选择隐患等级!'
  return findings.some(isBlank) ? BLANK : ''
}

/** Findings are numbered from the bottom up. */
export const numberOf = (place: number, { findings }: Draft) => findings.length - place

export const sentOf = ({ mine, findings }: Draft): Sent => ({
  mine: mine[0]?.id ?? '',
  contents: findings.map(({ content }) => content),
})

/** With an `id`, the danger that is stored under it is changed into the newest finding. */
export function dangerOf(draft: Draft, levels: DangerLevel[], id?: Id): WrittenDanger {
  const { mine, riskType, mineSafe, findings } = draft
  const [newest] = findings
  return {
    diagnoseId: String(id ?? ''),
    diagnoseMineId: mine[0]?.id ?? '',
    diagnoseMine: mine[0]?.name ?? '',
    riskType,
    mineSafe,
    mineSafeName: levelName(mineSafe, levels),
    serviceCode: '',
    contentList: JSON.stringify(findings.map((finding, place) => ({ ...finding, code: numberOf(place, draft) }))),
    ...(id && { expertPreDiagnose: newest?.content, expertSuggest: newest?.suggest }),
  }
}

/** The usual levels have a name also before the list of levels has come. */
export const levelName = (code: string, levels: DangerLevel[]) =>
  levels.find(({ dictCode }) => String(dictCode) === code)?.dictName ?? gradeName(code) ?? ''
