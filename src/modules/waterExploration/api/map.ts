/*
 * Brings what the maps need: seams, mileages by roadway and the position of the mine. The position
 * takes an organisation code, which comes in the message of another answer; read that with
 * answerOf, because contentOf keeps the data alone.
 */
import { path } from '@/common/request/service'
import { type Figure, get } from './calls'

export interface CoalSeam {
  coalLayerKey: string
  coalLayerName: string
}

export interface RoadwayMileages {
  roadway_id: string | number
  roadway_name: string
  list?: { mileage: string | number }[] | null
}

export const mapCalls = {
  getCoalLayer: () => get<CoalSeam[]>(path`/zizavizuv/api/coalLayer`),
  /** The code under which the maps know the mine; it comes as the answer's message. */
  getBasicinfoGetChangeOrgCode: () => get<never>(path`/zizavizuv/api/basicinfo/getChangeOrgCode`),
  getBaseDataGetConfigRead: (orgcode: string) =>
    get<{ lat?: Figure; lon?: Figure }[]>(path`/gis/api/baseData/getConfig/read`, { orgcode }),
  getAnalysisWorkMileages: () => get<RoadwayMileages[]>(path`/zizavizuv/api/gis/getAnalysisWorkMileages`),
}
