import type { FeatureGroup, Map as LeafletMap, Path } from 'leaflet'
import { setOptions } from 'leaflet'
import type { FeatureQuery } from '../gisApi'
import type { LayerCode } from './layers'
import type { Names } from './names'
import type { Parts } from './parts'

/** A seam on its map, for as long as it is shown. */
export interface Seam {
  map: LeafletMap
  layers: Record<LayerCode, FeatureGroup>
  names: Names
  parts: Parts
  query: FeatureQuery
  token: string
  /** An answer that comes when the map has gone reaches nobody. */
  whileShown: <Answer>(asked: Promise<Answer>) => Promise<Answer>
}

/**
 * A shape that taps go through. It is drawn without dashes: those of one pixel flow together under the line's round
 * ends, and only cost a phone its time.
 */
export const still = <Shape extends Path>(shape: Shape) => {
  setOptions(shape, { interactive: false, dashArray: undefined })
  return shape
}
