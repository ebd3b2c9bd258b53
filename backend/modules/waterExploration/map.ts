/*
 * Answers the map with features, sites and drill paths as data, and with drawn tiles from a
 * separate map server. The data comes from the seams, whose spots are turned into coordinates for
 * the user's mine. Tiles instead take the mine and the seam from the layer's name, because their
 * requests carry no user.
 */
import { anon, type Call, type ServiceTable } from '../../service'
import { mines } from '../../world'
import { done } from './answers'
import { drawLayer } from './drawing'
import { pairOf, type Seam, type Site, spotOf } from './plan'

/**
 * The envelope of the map's own routes; the other routes answer through done or with bare data.
 */
const features = (data: unknown[]) => ({ code: 0, msg: '成功', data })

/** The maps know a mine by a code of their own. */
const mapCode = (mineCode: string) => `GIS${mineCode}`
/** That of the gas takes the mine's own code, and has others for the seams. */
export const gasSeams: Record<string, string> = { ma00: 'M3', ma15: 'M15B' }
/**
 * A user whose organisation is no mine sees the first mine.
 */
const mineOf = ({ user }: Call) => mines.find(({ code }) => code === user.org) ?? mines[0]

export function mapServices(seams: Seam[]): ServiceTable {
  // Undefined for an unknown layer; the callers then answer with empty lists.
  const seamOf = ({ query }: Call) => seams.find(({ key }) => key === query('layer'))
  // For the routes that name no layer and so must look through all seams.
  const sites = seams.flatMap((seam) => seam.sites)
  // Takes out the measured flag, so that it doesn't reach the answer with the rest of the hole.
  const recordOf = ({ roadway, mileage, startTime, drainId, holes }: Site) => ({
    id: roadway.id,
    name: roadway.name,
    position: mileage,
    startTime,
    drainId,
    children: holes.map(({ measured: _, ...hole }) => hole),
  })

  /** Its features; none under a code that the map doesn't know. */
  const featuresOf = (read: (call: Call, seam: (typeof seams)[0]) => unknown[]) => (call: Call) => {
    const seam = seamOf(call)
    // The code must be that of the user's own mine, in the form the map uses; another mine's code
    // gives an empty list as well.
    return features(seam && call.query('orgcode') === mapCode(mineOf(call)?.code ?? '') ? read(call, seam) : [])
  }
  // Among the drill features, a site whose place is 'unknown' is left out altogether, while one
  // with any other place set is listed without a point.
  return {
    'GET /gis/api/drainWater/water/get': featuresOf((call, { waters }) =>
      waters
        .filter(({ kind }) => kind === 'exploration')
        .flatMap(({ name, area }) => {
          const geom = area.map((spot) => pairOf(mineOf(call) as never, spot))
          // Each explored area becomes three features: the area, a line from its first corner to
          // its third, and its name at the first corner. The tiles leave this name out, so it
          // isn't written twice.
          return [
            { type: 'Polygon', geom },
            { type: 'LineString', geom: [geom[0], geom[2]] },
            { type: 'Point', geom: geom.slice(0, 1), text: name },
          ]
        }),
    ),
    'GET /gis/api/drainWater/roadway/get': featuresOf((call, { roadways }) =>
      roadways.map(({ name, state, line }) => ({
        index: state,
        roadwayName: name,
        geom: line.map((spot) => pairOf(mineOf(call) as never, spot)),
      })),
    ),
    'GET /gis/api/drainWater/drill/get': featuresOf((call, seam) =>
      seam.sites
        .filter(({ place }) => place !== 'unknown')
        .map((site) => ({
          roadwayId: site.roadway.id,
          position: String(site.mileage),
          geom: site.place ? [] : [pairOf(mineOf(call) as never, spotOf(site))],
        })),
    ),
    'GET /zizavizuv/api/gis/parameters': (call) => ({
      undone: (seamOf(call)?.sites ?? []).map(({ roadway, mileage }) => ({
        id: roadway.id,
        name: roadway.name,
        position: mileage,
      })),
    }),
    'GET /zizavizuv/api/gis/allParameters': (call) => (seamOf(call)?.sites ?? []).map(recordOf),
    'GET /zizavizuv/api/gis/drillPath': ({ query }) => {
      const site = sites.find(({ drainId }) => drainId === query('id'))
      // Measured holes get four points along the designed depth, drifting a little further at
      // each: 100 metres at azimuth 90 gives depths 20, 50, 80 and 100 with azimuths 90, 92, 94
      // and 96. Other holes keep an empty list, and an unknown id gives no holes.
      return done(
        (site?.holes ?? []).map(({ id, measured, azimuth, dip, designdepth }) => ({
          id: String(id),
          points: measured
            ? [0.2, 0.5, 0.8, 1].map((share, index) => ({
                deep: Math.round(designdepth * share),
                holeAzimuth: String(azimuth + 2 * index),
                holeObliquity: dip + index,
              }))
            : [],
        })),
      )
    },
    'GET /zizavizuv/api/coalLayer': () =>
      done(seams.map(({ key, name }) => ({ coalLayerKey: key, coalLayerName: name }))),
    'GET /zizavizuv/api/basicinfo/getChangeOrgCode': ({ user }) => done(null, mapCode(user.org)),
    'GET /gis/api/baseData/getConfig/read': ({ query }) =>
      done(
        mines
          .filter(({ code }) => mapCode(code) === query('orgcode'))
          .map(({ latitude, longitude }) => ({ lat: String(latitude), lon: String(longitude) })),
      ),
    'GET /zizavizuv/api/gis/getAnalysisWorkMileages': () => {
      // Several sites may lie on one roadway; keyed by id, it is listed once with all its
      // mileages.
      const roadways = new Map(sites.map(({ roadway }) => [roadway.id, roadway]))
      return done(
        [...roadways.values()].map(({ id, name }) => ({
          roadway_id: id,
          roadway_name: name,
          list: sites.filter(({ roadway }) => roadway.id === id).map(({ mileage }) => ({ mileage })),
        })),
      )
    },
  }
}

/** An empty picture: a browser takes much longer over an empty drawing, and most tiles of most layers are empty. */
const EMPTY = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAAC0lEQVR4nGNgAAIAAAUAAXpeqz8AAAAASUVORK5CYII='

/** The map server asks nobody who he is. */
export const mapServer = (seams: Seam[]): ServiceTable => ({
  'GET /geoserver/vxgis/wms': anon(({ query }) => {
    // The mine and seam may hold no underscore, but the part may: in
    // cad_GISx_ma15_w-goaf-hydrops_polygon the part is w-goaf-hydrops_polygon. Without a part the
    // plain roadways are drawn. A name of another form leaves all three empty and ends in the 400
    // below.
    const [, org = '', key = '', part = ''] = /^vxgis:cad_([^_]+)_([^_]+)(?:_(.+))?$/.exec(query('layers')) ?? []
    // Layers may name the mine by either code, as the gas map uses the plain one.
    const mine = mines.find(({ code }) => [code, mapCode(code)].includes(org))
    // Either the gas map's name, so that ma15 finds M15B, or the seam's own key in lower case.
    const seam = seams.find((each) => each.key === gasSeams[key] || each.key.toLowerCase() === key)
    // A width that is missing, zero or not a number becomes 256. The height isn't read, as tiles
    // are square.
    const size = Number(query('width')) || 256
    if (!mine || !seam) return new Response('LayerNotDefined', { status: 400 })
    const drawing = drawLayer(mine, seam, part, query('bbox').split(',').map(Number), size)
    // An empty drawing means that nothing of the layer lies on this tile, and the ready-made
    // picture is sent in its place.
    return drawing
      ? new Response(drawing, { headers: { 'content-type': 'image/svg+xml' } })
      : new Response(Buffer.from(EMPTY, 'base64'), { headers: { 'content-type': 'image/png' } })
  }),
})
