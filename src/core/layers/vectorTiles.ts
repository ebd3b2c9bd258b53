/*
 * Builds a Leaflet grid layer from protobuf vector tiles and styles the one layer named by the
 * caller. The declarations give types to what the plugin import adds to Leaflet.
 */
import L from 'leaflet'
import 'leaflet.vectorgrid'

declare module 'leaflet' {
  namespace vectorGrid {
    function protobuf(template: string, options: object): GridLayer
  }
  namespace canvas {
    const tile: unknown
  }
}

export const addVectorTileLayer = (
  template: string,
  layer: string,
  weight = 0.6,
  fillColor = '#4bba20',
  color = '#4bba20',
  fillOpacity = 0.6,
  opacity = 0.6,
) =>
  L.vectorGrid.protobuf(template, {
    rendererFactory: L.canvas.tile,
    vectorTileLayerStyles: { [layer]: { weight, fill: true, fillColor, color, fillOpacity, opacity } },
  })
