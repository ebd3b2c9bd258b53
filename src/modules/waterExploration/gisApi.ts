import { appConfig } from '@/common/config/appConfig'
import { settings } from '@/common/config/settings'
import { client } from '@/common/request/request'
import type { Point } from '@/core/points'
import type { Envelope } from './api/calls'
import { hosts } from './module'

type Text = string | null
type Figure = string | number | null

/** Sent with every request for the features of a seam. */
export interface FeatureQuery {
  flag: number
  orgcode: string
  layer: string
}

/** An answer of the map's services; 0 is success. */
export interface Features<Feature> {
  code?: Figure
  msg?: Text
  data?: Feature[] | null
}

export interface WaterFeature {
  type: 'Point' | 'LineString' | 'Polygon'
  /** A polygon has one ring, or a list of rings. */
  geom?: Point[] | Point[][] | null
  text?: Text
}

export interface RoadwayFeature {
  /** "0" to "3", by how far its exploration has come. */
  index?: Figure
  /** Empty until it has been drawn. */
  geom?: Point[] | null
  roadwayName?: Text
}

/** Where a site lies. */
export interface DrillSiteFeature {
  roadwayId: string | number
  position: string | number
  /** Its first point is the site's; empty until it has been placed. */
  geom?: Point[] | null
}

export interface SiteHole {
  id: string | number
  name?: Text
  /** Clockwise from north. */
  azimuth?: Figure
  /** From the horizontal. */
  dip?: Figure
  /** As designed, in metres. */
  designdepth?: Figure
  /** As reported, in metres. */
  reportdepth?: Figure
  /** As seen in the video, in metres. */
  analysisdepth?: Figure
  /** As accepted, in metres. */
  condepth?: Figure
  approvalId?: Figure
  video?: Figure
}

/** A site with its holes; it is known by its roadway and its place along it. */
export interface DrillSite {
  id: string | number
  name?: Text
  position: string | number
  startTime?: Text
  drainId?: Figure
  children?: SiteHole[] | null
}

export type SiteEntry = Pick<DrillSite, 'id' | 'name' | 'position'>

/** Where the probe was when it measured: how deep along the hole, and which way the hole went there. */
export interface SurveyStation {
  deep: string | number
  holeAzimuth: string | number
  holeObliquity: string | number
}
export interface HolePath {
  /** The id of the hole. */
  id: string | number
  points?: SurveyStation[] | null
}

const TIMEOUT = 20_000

/** The map says itself what did not load, and nobody waits for it: these requests show no toast and end no session. */
async function get<Body>(path: string, params: object, token: string) {
  await appConfig.available(true)
  const host = appConfig.getHost(hosts.tanshuiHost)
  if (!host) throw new Error('请求地址出错')
  return client.get<Body>(host + path, { params, headers: { Authorization: `Bearer ${token}` }, timeout: TIMEOUT })
}

export const tanshuiGisApi = {
  /** The server that draws the seams; `type` chooses among its data. */
  getTileServerConfig: () => ({ data: { geoserverUrl: settings.geoserverUrl, type: 1 } }),
  getWaterFeatures: (query: FeatureQuery, token: string) =>
    get<Features<WaterFeature>>('/gis/api/drainWater/water/get', query, token),
  getRoadwayFeatures: (query: FeatureQuery, token: string) =>
    get<Features<RoadwayFeature>>('/gis/api/drainWater/roadway/get', query, token),
  getDrillSiteFeatures: (query: FeatureQuery, token: string) =>
    get<Features<DrillSiteFeature>>('/gis/api/drainWater/drill/get', query, token),
  getDrillSiteParameters: (token: string, layer: string) =>
    get<{ undone?: SiteEntry[] | null }>('/zizavizuv/api/gis/parameters', { layer }, token),
  getAllDrillSiteParameters: (token: string, layer: string) =>
    get<DrillSite[] | null>('/zizavizuv/api/gis/allParameters', { layer }, token),
  getDrillPath: (id: string | number, token: string) =>
    get<Envelope<HolePath[]>>('/zizavizuv/api/gis/drillPath', { id }, token),
}
