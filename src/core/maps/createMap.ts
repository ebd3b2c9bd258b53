import L from 'leaflet'
import 'leaflet/dist/leaflet.css'
import './lateRedraws'

declare module 'leaflet' {
  interface Map {
    /** The switcher of layers, where one is shown. */
    layerCtrl?: Control.Layers
  }
}

type Layers = Record<string, L.Layer>

export const createMap = (element: string | HTMLElement, options: L.MapOptions) =>
  L.map(element, {
    attributionControl: false,
    zoomControl: false,
    worldCopyJump: false,
    // On a canvas, since a mine has thousands of lines and points, and each would be an element of the page.
    preferCanvas: true,
    ...options,
  })

export function showZoomControl(map: L.Map) {
  map.zoomControl = L.control.zoom({ zoomInTitle: '放大', zoomOutTitle: '缩小' }).addTo(map)
}

export function showLayerSwitcher(map: L.Map, position: L.ControlPosition, baseLayers?: Layers, overlays?: Layers) {
  map.layerCtrl = L.control.layers(baseLayers, overlays, { position }).addTo(map)
}
