import type { FeatureGroup, LatLng } from 'leaflet'
import type { Parts } from '@/components/seamMap/parts'
import type { ShownMap } from '@/components/seamMap/shownMap'
import type { HoleTiles } from './holeTiles'
import type { LayerCode } from './layers'

/** A seam on its map, for as long as it is shown. */
export interface Seam extends Pick<ShownMap, 'map' | 'whileShown'> {
  parts: Parts
  /** The code of the mine. */
  mine: string
  /** The code of the seam. */
  code: string
  layers: Record<LayerCode, FeatureGroup>
  holes: HoleTiles
  /** Where the deployment names no centre, the map begins at the first roadway. */
  beginAt: (point: LatLng) => void
}
