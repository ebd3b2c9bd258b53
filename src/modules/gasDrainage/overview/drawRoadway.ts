import { latLngBounds, type Path, setOptions } from 'leaflet'
import { loadCode } from '@/common/router/route'
import { figureOf } from '@/common/utils/figureOf'
import { inTurns } from '@/components/seamMap/turns'
import type { Point } from '@/core/points'
import { createPolygon, createPolyLine } from '@/core/shapes/shapes'
import { still } from '@/core/shapes/still'
import type { MappedHole, RoadwayPoint } from '../api'
import { areaOf, HALF_WIDTH, type PlacedHole, placeHole } from './boreholes'
import type { LayerCode } from './layers'
import type { Seam } from './seam'

interface Kind {
  isCoal: boolean
  area: LayerCode
  look: [line: string, weight: number, opacity: number, fill: string, fillOpacity: number]
}
const coal: Kind = { isCoal: true, area: 'mine_polygon_group', look: ['#000', 3, 0.5, '#999', 0.5] }
const rock: Kind = { isCoal: false, area: 'rock_polygon_group', look: ['#ff3831', 3, 0.5, '#5cdfad', 0.5] }

const segmentsOf = (holes: PlacedHole[], kind: Kind) =>
  holes.flatMap(({ segments }) => segments.filter(({ isCoal }) => isCoal === kind.isCoal))

/** The points of a roadway. One that can't be read would move all that begins behind it. */
const placesOf = (points: RoadwayPoint[]) =>
  points.map(({ gisGid, gisPointX, gisPointY }) => {
    const [latitude, longitude] = [figureOf(gisPointX), figureOf(gisPointY)]
    if (latitude === undefined || longitude === undefined) throw new Error('巷道坐标不完整')
    return { id: String(gisGid), at: [latitude, longitude] as Point }
  })

/** What the holes of one point cover. */
function drawAreas({ layers }: Seam, holes: PlacedHole[]) {
  for (const kind of [rock, coal]) {
    const segments = segmentsOf(holes, kind)
    if (!segments.length) continue
    const area = createPolygon(areaOf(segments), ...kind.look)
    // Only coal is taken away by a tap. Neither is made simpler before it is drawn, which takes longer than to draw it.
    setOptions(still(area), { interactive: kind === coal, noClip: true, smoothFactor: 0 })
    area.addTo(layers[kind.area])
  }
}

/** Draws a roadway with those of the holes that begin in it, and answers which they are. */
export async function drawRoadway(seam: Seam, points: RoadwayPoint[], holes: MappedHole[]) {
  const { map, layers, whileShown } = seam
  const places = placesOf(points)
  if (places.length < 2) return []
  const way = places.map(({ at }) => at)
  // This alone is twice as much code as all the rest of the map, which would have to wait for it.
  const { bufferRoadway } = await whileShown(loadCode(() => import('@/core/shapes/buffers')))

  const drawn: PlacedHole[] = []
  const drawFrom = (place: number) => {
    const [from, to] = [way[place], way[place + 1]]
    if (!from || !to) return
    const begun = holes.filter(({ pointId }) => String(pointId) === places[place]?.id)
    const placed = begun.flatMap((hole) => placeHole(hole, from, to) ?? [])
    drawAreas(seam, placed)
    drawn.push(...placed)
  }
  const line = still(createPolyLine(way, '#1c28f1', 1, 0.5))
  const steps = [
    () => seam.beginAt(latLngBounds(way).getCenter()),
    () => line.addTo(layers.roadway_group),
    () => bufferRoadway(line, '#61f137', HALF_WIDTH, map).eachLayer((area) => still(area as Path)),
    ...way.map((_, place) => () => drawFrom(place)),
  ]
  await whileShown(inTurns(steps, (step) => step()))
  await whileShown(seam.holes.add(drawn))
  return drawn
}
