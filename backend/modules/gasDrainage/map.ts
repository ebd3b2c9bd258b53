/*
 * Places the holes on the map and describes the roadways they lie in. Roadways are divided into
 * points at a fixed spacing; a hole names the point before it and its distance from there, and the
 * map server's answer gives the coordinates of those points. Both sides take their ids from
 * pointId and must go on doing so, or holes no longer find their points.
 */
import { ok, type ServiceTable } from '../../service'
import { mines } from '../../world'
import { gasSeams } from '../waterExploration/map'
import { pairOf, type Site, spotOf } from '../waterExploration/plan'
import type { Face, GasHole } from './faces'

/** In metres between the points of a roadway. */
const SPACING = 120

/** What a hole goes through, as shares of its depth. */
const layers = [
  ['Coal', 0.5],
  ['Rock', 0.2],
  ['Coal', 0.3],
] as const

/**
 * Point 2 of roadway 3105 is '310502'. The padding keeps ids equally long up to point 99.
 */
const pointId = ({ id }: NonNullable<Face['roadway']>, index: number) => `${id}${String(index).padStart(2, '0')}`

function entryOf({ name, coalNo, roadway }: Face, holes: GasHole[]) {
  // A hole at 260 m lies 20 m past point 2. Its layers come from the shares, which add up to 1: a
  // depth of 60 gives 30, 12 and 18.
  const parameters = holes.map((hole) => ({
    id: hole.id,
    pointId: roadway && pointId(roadway, Math.floor(hole.position / SPACING)),
    holePosition: hole.position % SPACING,
    holeNo: hole.holeNo,
    holeAzimuth: String(hole.azimuth),
    holeObliquity: hole.dip,
    holeDistance: hole.depth,
    details: layers.map(([rockType, share]) => ({ rockType, length: hole.depth * share })),
  }))
  return { workName: name, coalNo, holeParameters: parameters }
}

/** The holes as they lie in the roadways, from two drill sites of which the first face has an entry for each. */
export const holeServices = (faces: Face[]): ServiceTable => ({
  'GET /mkwszc/api/mineinfo/getMineLayer': () => ok(Object.keys(gasSeams).map((mineLayer) => ({ mineLayer }))),
  'GET /mkwszc/api/gis/tunnels': () =>
    ok(
      faces
        .filter(({ roadway }) => roadway)
        .flatMap((face, index) => {
          // The index counts after the filter, so 0 is the first face that has a roadway, not
          // necessarily the first of all.
          const sites = index ? [face.holes] : [face.holes.slice(0, 3), face.holes.slice(3)]
          return sites.map((holes) => entryOf(face, holes))
        }),
    ),
})

/** What the map server knows of the roadways themselves. */
export const roadwayServices = (faces: Face[]): ServiceTable => ({
  'GET /vx-csp-gis/api/three/roadwayInfo': ({ query }) =>
    ok({
      list: faces.flatMap(({ name, roadway }) =>
        roadway && name === query('gisRoadwayName') ? [{ gisTunnelId: roadway.id, gisRoadwayName: name }] : [],
      ),
    }),
  'GET /vx-csp-gis/api/three/roadwayInfo/:orgcode/:id/center': ({ param }) => {
    const mine = mines.find(({ code }) => code === param('orgcode'))
    const roadway = faces.find((face) => String(face.roadway?.id) === param('id'))?.roadway
    if (!mine || !roadway) return ok({ list: null })
    // Takes the northings of the line's first two points, so a roadway is expected to run north to
    // south. Its direction does not matter for the length.
    const [[, south] = [0, 0], [, north] = [0, 0]] = roadway.line
    const length = Math.abs(north - south)
    return ok({
      list: Array.from({ length: Math.ceil(length / SPACING) + 1 }, (_, index) => {
        // The last point is pulled back to the roadway's end. A length of 1000 gives ten points:
        // 0, 120 and so on to 960, then 1000 instead of 1080.
        const mileage = Math.min(length, index * SPACING)
        // The cast passes a site with just these two fields, so spotOf must need no others.
        const [gisPointX, gisPointY] = pairOf(mine, spotOf({ roadway, mileage } as Site))
        return { gisGid: Number(pointId(roadway, index)), gisPointX, gisPointY: String(gisPointY) }
      }),
    })
  },
})
