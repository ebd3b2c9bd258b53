import type { FeatureGroup, Map as LeafletMap } from 'leaflet'
import type { Parts } from '@/components/seamMap/parts'
import type { FeatureQuery } from '../gisApi'
import type { LayerCode } from './layers'
import type { Names } from './names'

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
