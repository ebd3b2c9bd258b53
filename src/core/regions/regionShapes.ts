import type { FeatureCollection, Polygon } from 'geojson'
import { readJsonAtOnce } from '../reads'

/** "branch" holds the regions that a region consists of, each with the name of its city. */
export type ShapeKind = 'border' | 'branch'

const levelOf = (code: string) => (/0000$/.test(code) ? 'province' : /00$/.test(code) ? 'city' : 'county')

export function getPolygonByCode(folder: string, code: string, kind: ShapeKind = 'border') {
  const level = levelOf(code)
  const path = `${level}/${level === 'county' ? 'border' : kind}/${encodeURIComponent(code)}`
  return readJsonAtOnce<FeatureCollection<Polygon>>(`${folder}/polygon/${path}.json`)
}

export const getCenterByCode = (folder: string, code: string) =>
  readJsonAtOnce<FeatureCollection>(`${folder}/point/${levelOf(code)}/${encodeURIComponent(code)}.json`)

const box = [
  [0, 0],
  [0, 90],
  [180, 90],
  [180, 0],
  [0, 0],
]

/** Everything around a region, with the region as its opening. */
export function borderToMask<Border extends FeatureCollection>(border: Border): Border {
  const mask: Border = JSON.parse(JSON.stringify(border))
  const region = mask.features[0]?.geometry as Polygon
  region.coordinates.push(box)
  return mask
}
