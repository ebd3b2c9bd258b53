import L from 'leaflet'
import HeatmapOverlay from 'leaflet-heatmap'
import { figureOf } from '@/common/utils/figureOf'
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

/** The second argument isn't used, but callers give it. */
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

/**
 * The plugin takes a 0 for 1, writes counts that come as text one behind the other where their points meet, and draws
 * nothing at all where one of them has no place.
 */
export function drawHeatMap(overlay: HeatmapOverlay, max: number, data: Record<string, unknown>[]) {
  const { latField, lngField, valueField } = overlay.cfg
  const points = data.flatMap((entry) => {
    const [latitude, longitude, value] = [latField, lngField, valueField].map((field) => figureOf(entry[field]))
    const isDrawn = latitude !== undefined && longitude !== undefined && value
    return isDrawn ? [{ ...entry, [latField]: latitude, [lngField]: longitude, [valueField]: value }] : []
  })
  overlay.setData({ max, data: points })
  overlay.addTo(currentMap())
}
