import { toast } from '@/common/toast'
import { contentOf, rowsOf } from '../answers'
import { type DrillingEntry, gasApi, type MappedHole } from '../api'
import { drawRoadway } from './drawRoadway'
import type { Seam } from './seam'

/** The holes of a seam by work face, of which there may be several entries. */
export function holesByFace(entries: DrillingEntry[], code: string) {
  const faces = new Map<string, MappedHole[]>()
  for (const { coalNo, workName, holeParameters } of entries) {
    if (String(coalNo) !== code) continue
    const name = workName ?? ''
    faces.set(name, [...(faces.get(name) ?? []), ...(holeParameters ?? [])])
  }
  return faces
}

/** A work face may have several roadways, each of which is there or lost by itself. */
async function loadFace(seam: Seam, name: string, holes: MappedHole[]) {
  const { mine, parts, whileShown } = seam
  const drilled = holes.filter(({ details }) => details?.length)
  const undrawn = new Set(drilled)
  const found = name
    ? await whileShown(contentOf(gasApi.getRoadwayInfo({ orgcode: mine, gisRoadwayName: name })))
    : undefined
  const roadways = found?.list ?? []
  let left = roadways.length
  /** These holes begin at no roadway, or lack a figure. Asking again would bring the same. */
  const tellUndrawn = () => {
    if (left || !undrawn.size) return
    const share = undrawn.size < drilled.length ? '部分' : ''
    parts.add(`undrawn ${name}`, [`${name}${share}钻孔`]).state = 'lost'
  }
  tellUndrawn()
  for (const { gisTunnelId } of roadways) {
    parts.load(`roadway ${name}/${gisTunnelId}`, [name], async () => {
      const points = await whileShown(contentOf(gasApi.getRoadwayPoints(mine, gisTunnelId)))
      const drawn = await drawRoadway(seam, points?.list ?? [], holes)
      for (const { hole } of drawn) undrawn.delete(hole)
      left -= 1
      tellUndrawn()
    })
  }
}

export async function loadRoadways(seam: Seam) {
  const faces = holesByFace(await seam.whileShown(rowsOf(gasApi.getTunnels())), seam.code)
  if (!faces.size) toast.note('该煤层暂无钻孔')
  for (const [name, holes] of faces) seam.parts.load(`face ${name}`, [name], () => loadFace(seam, name, holes))
}
