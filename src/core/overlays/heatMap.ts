import L from 'leaflet'
import HeatmapOverlay from 'leaflet-heatmap'
import { currentMap } from '../currentMap'
import './heatLegend.css'

const usual = {
  radius: 10,
  maxOpacity: 0.8,
  scaleRadius: false,
  useLocalExtrema: false,
  latField: 'lat',
  lngField: 'lng',
  valueField: 'count',
}

function addHeatLegend(title: string, low: string, high: string) {
  const box = L.DomUtil.create('div', 'heat-legend')
  L.DomUtil.create('h4', '', box).textContent = title
  const scale = L.DomUtil.create('p', '', box)
  scale.append(low, L.DomUtil.create('i'), high)
  const legend = new L.Control({ position: 'bottomright' })
  legend.onAdd = () => box
  legend.addTo(currentMap())
}

/** The second argument stands for none: callers give it, and nothing reads it. */
export function createHeatLayerEx(
  configuration?: Partial<typeof usual> & Record<string, unknown>,
  _unused?: unknown,
  legendTitle?: string | null,
  low = '',
  high = '',
) {
  if (legendTitle) addHeatLegend(legendTitle, low, high)
  return new HeatmapOverlay({ ...usual, ...configuration })
}

export function drawHeatMap(overlay: HeatmapOverlay, max: number, data: object[]) {
  overlay.setData({ max, data })
  overlay.addTo(currentMap())
}
