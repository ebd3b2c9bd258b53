import type { Circle, Polyline } from 'leaflet'
// The plugin finds the map library at the window.
import 'leaflet'
import 'leaflet-measure-path'
import 'leaflet-measure-path/leaflet-measure-path.css'

declare module 'leaflet' {
  interface Polyline {
    showMeasurements(options?: object): this
  }
  interface Circle {
    showMeasurements(options?: object): this
  }
}

const lang = { totalLength: '总长', totalArea: '面积', segmentLength: '长度' }

/** Writes lengths and area onto a shape that is on a map. */
export const measurePath = <Shape extends Polyline | Circle>(shape: Shape) => shape.showMeasurements({ lang })
