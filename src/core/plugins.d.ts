/**
 * Tells the compiler about Leaflet plugins; none of it exists at run time. Modules declared
 * without a body can be imported, but their contents are unchecked. The imports stand inside the
 * blocks because one at the top would turn the file into a module, and the blocks into additions
 * to existing typings.
 */
declare module 'leaflet.vectorgrid'

declare module 'leaflet-measure-path'

declare module 'leaflet-minimap' {
  import { Control, type ControlOptions, type Layer } from 'leaflet'

  export default class MiniMap extends Control {
    constructor(layer: Layer, options: ControlOptions & Record<string, unknown>)
  }
}

declare module 'proj4leaflet' {
  import type { Bounds, CRS, PointTuple } from 'leaflet'

  interface Options {
    origin: PointTuple
    resolutions: number[]
    bounds?: Bounds
  }
  const Proj: { CRS: new (code: string, definition: string, options: Options) => CRS }
  export default Proj
}
declare module 'leaflet-search' {
  import type { Control, ControlOptions, LatLng, Map as LeafletMap } from 'leaflet'

  // The place also carries the fields of its search entry, which this type doesn't show.
  export type MoveToLocation = (place: LatLng, title: string, map: LeafletMap) => void
  export default class SearchControl extends Control {
    constructor(options: ControlOptions & Record<string, unknown>)
    searchText(text: string): void
  }
}

declare module 'leaflet-heatmap' {
  import { Layer } from 'leaflet'

  export default class HeatmapOverlay extends Layer {
    constructor(configuration: Record<string, unknown>)
    /**
     * The field names in use, which drawHeatMap reads to find place and value in each entry.
     */
    cfg: Record<'latField' | 'lngField' | 'valueField', string>
    setData(data: { max: number; data: object[] }): void
  }
}
