import { fileOf } from '../../files'
import type { Site } from './plan'

/** What was met at a rod: every kind that the services know, and one that screens have no name for. */
const findings: Record<number, string> = {
  0: '见水',
  1: '见空',
  2: '见构造',
  3: '其他',
  5: '气体异常',
  6: '见顶底板',
  7: '见裂隙',
}
export const findingTypes = Object.entries(findings)
  .filter(([key]) => key !== '3')
  .map(([key, value]) => ({ key, value }))

const ROD = 5

type SiteHole = Site['holes'][number]

/** What the crew, the recognition of its video and the acceptance say of one hole. */
export interface DrilledHole {
  acceptanceId: string
  holeDetailId: string
  approvalId: string | null
  holeNo: string
  design: { depth: number; azimuth: number; dip: number }
  reported: { depth: number; azimuth: number; dip: number }
  /** The depth that was seen in the video; null if there was none to see. */
  recognised: number | null
  accepted: number | null
  /** In drilling order. */
  rods: { length: number; seconds: number; finding?: number; findingName?: string }[]
}

/** The odd ones are among the holes of the sites that the map shows. */
const ODD = { everyFinding: 201, acrossNorth: 202, withoutDepth: 203 }

const findingAt = (hole: SiteHole, rod: number) => {
  if (hole.id === ODD.everyFinding) return Number(Object.keys(findings)[rod - 2] ?? Number.NaN)
  return hole.id % 4 === 0 && rod === 9 ? (hole.id / 4) % 3 : Number.NaN
}

function drilled(hole: SiteHole, large: boolean): DrilledHole {
  const depth = Number(hole.reportdepth)
  const rods = large ? 100 : Math.ceil(depth / ROD)
  return {
    acceptanceId: String(hole.id),
    holeDetailId: hole.video,
    approvalId: hole.condepth ? hole.approvalId : null,
    holeNo: hole.name.replace('#', ''),
    design: { depth: hole.designdepth, azimuth: hole.id === ODD.acrossNorth ? 1 : hole.azimuth, dip: hole.dip },
    reported: {
      depth,
      azimuth: hole.id === ODD.acrossNorth ? 359 : hole.azimuth + (hole.id % 3) / 2,
      dip: hole.dip + (hole.id % 2),
    },
    recognised: hole.id === ODD.withoutDepth ? null : Number(hole.analysisdepth),
    accepted: hole.condepth ? Number(hole.condepth) : null,
    rods: Array.from({ length: rods }, (_, rod) => {
      const finding = findingAt(hole, rod)
      return {
        length: ROD,
        seconds: 70 + ((hole.id * 7 + rod * 31) % 90),
        ...(!Number.isNaN(finding) && { finding, findingName: findings[finding] }),
      }
    }),
  }
}

export const holesOf = ({ holes }: Site, large = false) => holes.map((hole) => drilled(hole, large))

/** Whether anything but coal was met there. */
export const findingsOf = (site: Site) => [
  ...new Set(holesOf(site).flatMap(({ rods }) => rods.flatMap(({ finding }) => finding ?? []))),
]

/** For this hole the services leave out the address of the video. Others without a video have null there. */
const UNKNOWN = '204'
const isFullAddress = ({ acceptanceId }: DrilledHole) => Number(acceptanceId) % 2 === 0
export function videoUrlOf(hole: DrilledHole, host: string) {
  if (hole.acceptanceId === UNKNOWN) return undefined
  return hole.recognised === null ? null : fileOf(`${hole.holeDetailId}.webm`, isFullAddress(hole) ? host : '').fileUrl
}

/** The address of the video of one rod; null for the second rod, whose video was lost. */
export const clipUrlOf = (hole: DrilledHole, rod: number, host: string) =>
  rod === 1 ? null : fileOf(`${hole.holeDetailId}-${rod + 1}.webm`, rod % 2 ? host : '').fileUrl
