import L from 'leaflet'
import { currentMap } from '../currentMap'
import { escapeText } from '../escapeText'
import { createMovingMarker } from '../shapes/movingMarkers'
import { type FlowSet, kindOf } from './kinds'

/** Shows flows on the current map, with arrows that run along them. The set's pairs have their latitude first from then on. */
export function addWindOrCoalFlow(
  isWind: boolean | number = true,
  duration = 1000,
  color = kindOf(isWind).color,
  weight = 5,
  iconUrl = kindOf(isWind).arrow,
  height = 10,
  width = 10,
  flows: FlowSet,
) {
  const map = currentMap()
  const icon = L.icon({ iconUrl, iconSize: [width, height] })
  for (const [name, pairs] of Object.entries(flows)) {
    for (const pair of pairs) [pair[0], pair[1]] = [pair[1], pair[0]]
    const line = L.polyline(pairs, { color, weight }).bindTooltip(escapeText(name)).addTo(map)
    createMovingMarker(duration, icon, line).addTo(map)
  }
}
