/*
 * Turns a digging report into the labelled texts that screens show. `facesOf` sorts its lists by
 * kind first; `faceRows` then describes one face, and `totalsOf` adds up the whole day.
 */
import { sumOf, twoDecimals } from '@/common/utils/decimals'
import { shortText } from '@/common/utils/shortFigure'
import type { DiggingReport, Workface } from './reportRecords'

/** Heading faces are driven (掘进), coal faces extracted (回采); a report lists both. */
export interface Faces {
  heading: Workface[]
  coal: Workface[]
}

export const faceKinds = [
  { list: 'heading', title: '掘进工作面信息', verb: '掘进' },
  { list: 'coal', title: '回采工作面信息', verb: '回采' },
] as const

/**
 * A list that is null or missing becomes empty, so that `totalsOf` can go through both without
 * checks.
 */
export const facesOf = ({ pickWFaces, digWfaces }: DiggingReport): Faces => ({
  heading: pickWFaces ?? [],
  coal: digWfaces ?? [],
})

export const faceFigures = (verb: string) =>
  [
    ['designLength', '设计长度'],
    ['dayDriveLength', `今日${verb}长度`],
    ['driveLength', `累计${verb}长度`],
    ['remainLength', '剩余长度'],
    ['coalOutput', '原煤产量'],
  ] as const

export const faceRows = (face: Workface, verb: string) =>
  faceFigures(verb).map(([prop, label]): [string, string] => [label, shortText(face[prop])])

/**
 * Lengths are totalled for each kind, but coal for both together: 10 from a heading face and 20.5
 * from a coal face make 30.5.
 */
export const totalsOf = ({ heading, coal }: Faces): [string, string][] => [
  ['今日掘进总长度', shortText(sumOf(heading.map(({ dayDriveLength }) => dayDriveLength)))],
  ['今日回采总长度', shortText(sumOf(coal.map(({ dayDriveLength }) => dayDriveLength)))],
  ['今日原煤总产量', twoDecimals(sumOf([...heading, ...coal].map(({ coalOutput }) => coalOutput)))],
]
