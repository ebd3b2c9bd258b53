import { CRS, LineUtil, latLng } from 'leaflet'
import { toast } from '@/common/toast'
import type { Point } from '@/core/points'
import { createPolygon, createPolyLine } from '@/core/shapes/shapes'
import { pointsOf } from '../figures'
import { type RoadwayFeature, tanshuiGisApi, type WaterFeature } from '../gisApi'
import { featuresOf } from './gisReads'
import { type Seam, still } from './seam'
import { inTurns } from './turns'

const WATER = '#1c85ff'

/** Of one ring or of several. */
const ringsOf = (geom: unknown[]) => {
  const isOne = !Array.isArray((geom[0] as unknown[] | undefined)?.[0])
  return (isOne ? [geom] : (geom as unknown[][])).map(pointsOf).filter((ring) => ring.length)
}

const drawWater: Record<WaterFeature['type'], (geom: unknown[], seam: Seam, text: unknown) => void> = {
  Point(geom, { layers, names }, text) {
    const [place] = pointsOf(geom)
    if (place) names.add('water', text, place, layers.exploration)
  },
  LineString(geom, { layers }) {
    still(createPolyLine(pointsOf(geom), WATER, 2, 0.4)).addTo(layers.exploration)
  },
  Polygon(geom, { layers }) {
    still(createPolygon(ringsOf(geom), WATER, 2, 0.4, '#1bf18e', 0)).addTo(layers.exploration)
  },
}

export async function loadWaters(seam: Seam) {
  const { query, token, whileShown, names } = seam
  const waters = await whileShown(featuresOf(tanshuiGisApi.getWaterFeatures(query, token), true))
  await whileShown(
    inTurns(waters, ({ type, geom, text }) => {
      if (geom?.length) drawWater[type]?.(geom, seam, text)
    }),
  )
  names.arrange()
}

/** By how far the exploration of a roadway has come. */
const roadwayColours: Record<string, string> = { 0: '#61CA66', 1: '#FFCC01', 2: '#FC7948', 3: '#C0C4CC' }
const EXPLORED = '1'
const middleOf = (points: Point[]): Point => {
  const { lat, lng } = LineUtil.polylineCenter(
    points.map((point) => latLng(point)),
    CRS.EPSG4326,
  )
  return [lat, lng]
}

/** A run of equal names is told once. */
function tellUndrawn(names: string[]) {
  const told = names.filter((name, place) => name !== names[place - 1])
  if (told.length) toast.note(`${told.join(',')}有数据更新`)
}

export async function loadRoadways({ layers, names, query, token, whileShown }: Seam) {
  const roadways = await whileShown(featuresOf<RoadwayFeature>(tanshuiGisApi.getRoadwayFeatures(query, token)))
  const undrawn: string[] = []
  await whileShown(
    inTurns(roadways, ({ index, geom, roadwayName }) => {
      const points = pointsOf(geom)
      if (!points.length) return undrawn.push(roadwayName ?? '')
      const line = still(createPolyLine(points, roadwayColours[String(index)], 12, 1))
      line.addTo(layers.roadways)
      if (String(index) === EXPLORED) names.add('roadway', roadwayName, middleOf(points), layers.roadways)
    }),
  )
  names.arrange()
  tellUndrawn(undrawn)
}
