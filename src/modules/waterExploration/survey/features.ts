/*
 * Draws the waters and the roadways of a seam onto its layers from the features that the map
 * service gives. Both loaders fetch first, then draw in turns, and arrange the names once all of
 * them are added. What can't be drawn is told in two ways: waters leave a lost part behind,
 * roadways a note with their names.
 */
import { CRS, LineUtil, latLng } from 'leaflet'
import { toast } from '@/common/toast'
import { inTurns } from '@/components/seamMap/turns'
import type { Point } from '@/core/points'
import { createPolygon, createPolyLine } from '@/core/shapes/shapes'
import { still } from '@/core/shapes/still'
import { type RoadwayFeature, tanshuiGisApi, type WaterFeature } from '../gisApi'
import { pointsOf } from '../points'
import { featuresOf } from './gisReads'
import { nameOf } from './layers'
import type { Seam } from './seam'

const WATER = '#1c85ff'

const drawShape: Record<WaterFeature['type'], (rings: Point[][], seam: Seam, text: unknown) => void> = {
  Point(rings, { layers, names }, text) {
    const place = rings[0]?.[0]
    if (place) names.add('water', text, place, layers.exploration)
  },
  LineString(lines, { layers }) {
    still(createPolyLine(lines, WATER, 2, 0.4)).addTo(layers.exploration)
  },
  Polygon(rings, { layers }) {
    still(createPolygon(rings, WATER, 2, 0.4, '#1bf18e', 0)).addTo(layers.exploration)
  },
}

/** Draws what can be read of it, and tells whether that was all. */
function drawWater(water: WaterFeature | null, seam: Seam) {
  // A water without geometry counts as wholly drawn, but a missing water or a geometry that is no
  // list doesn't.
  const geom: unknown = water?.geom ?? []
  if (!water || !Array.isArray(geom)) return false
  if (!geom.length) return true
  // One ring or several.
  const given: unknown[][] = Array.isArray(geom[0]?.[0]) ? geom : [geom]
  const rings = given.map(pointsOf)
  drawShape[water.type]?.(
    rings.filter((ring) => ring.length),
    seam,
    water.text,
  )
  // `pointsOf` drops pairs it can't read, so a ring that got shorter has lost something: of 4
  // pairs with one unreadable, 3 are drawn and the answer is false. A type that isn't in the table
  // draws nothing and is a loss too.
  return water.type in drawShape && rings.every((ring, place) => ring.length === given[place]?.length)
}

export async function loadWaters(seam: Seam) {
  const { query, token, whileShown, names, parts } = seam
  const waters = await whileShown(featuresOf(tanshuiGisApi.getWaterFeatures(query, token), true))
  let isWhole = true
  await whileShown(
    inTurns(waters, (water) => {
      // The drawing has to come first: with `isWhole` in front, `&&` would skip every water after
      // the first loss.
      isWhole = drawWater(water, seam) && isWhole
    }),
  )
  names.arrange()
  // Asking again would bring the same.
  if (!isWhole) parts.add('unread waters', [`部分${nameOf('exploration')}`]).state = 'lost'
}

/** The colour of a roadway tells how far its exploration has come. */
const roadwayColours: Record<string, string> = { 0: '#61CA66', 1: '#FFCC01', 2: '#FC7948', 3: '#C0C4CC' }
const EXPLORED = '1'
const middleOf = (points: Point[]): Point => {
  const { lat, lng } = LineUtil.polylineCenter(
    points.map((point) => latLng(point)),
    CRS.EPSG4326,
  )
  return [lat, lng]
}

/** Names that follow each other and are equal are told once. */
function tellUndrawn(names: string[]) {
  // Only neighbours are compared: A, A, B, A is told as A, B, A.
  const told = names.filter((name, place) => name !== names[place - 1])
  if (told.length) toast.note(`${told.join(',')}有数据更新`)
}

export async function loadRoadways({ layers, names, query, token, whileShown }: Seam) {
  const roadways = await whileShown(featuresOf<RoadwayFeature>(tanshuiGisApi.getRoadwayFeatures(query, token)))
  const undrawn: string[] = []
  await whileShown(
    inTurns(roadways, ({ index, geom, roadwayName }) => {
      const points = pointsOf(geom)
      // A roadway without a readable point only leaves its name for the note.
      if (!points.length) return undrawn.push(roadwayName ?? '')
      // The index is made a string for the colour and for the comparison below, so 1 and "1" are
      // the same.
      const line = still(createPolyLine(points, roadwayColours[String(index)], 12, 1))
      line.addTo(layers.roadways)
      if (String(index) === EXPLORED) names.add('roadway', roadwayName, middleOf(points), layers.roadways)
    }),
  )
  names.arrange()
  tellUndrawn(undrawn)
}
