import type { FeatureGroup } from 'leaflet'
import type { Parts } from '@/components/seamMap/parts'
import type { ShownMap } from '@/components/seamMap/shownMap'
import type { FeatureQuery } from '../gisApi'
import type { LayerCode } from './layers'
import type { Names } from './names'

/** A seam on its map, for as long as it is shown. */
export interface Seam extends Pick<ShownMap, 'map' | 'whileShown'> {
  layers: Record<LayerCode, FeatureGroup>
  names: Names
  parts: Parts
  query: FeatureQuery
  token: string
}
