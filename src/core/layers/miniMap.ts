import type { ControlPosition, Layer } from 'leaflet'
import MiniMap from 'leaflet-minimap'
import 'leaflet-minimap/dist/Control.MiniMap.min.css'

/** A small map of the surroundings, in a corner of the map that it is added to. */
export const addMiniMap = (
  layer: Layer,
  position: ControlPosition = 'bottomright',
  width = 150,
  height = 150,
  zoomLevelOffset = -5,
) =>
  new MiniMap(layer, {
    position,
    width,
    height,
    zoomLevelOffset,
    toggleDisplay: true,
    mapOptions: { minZoom: 0, maxZoom: 13 },
    strings: { hideText: '收起缩略图', showText: '展开缩略图' },
  })
