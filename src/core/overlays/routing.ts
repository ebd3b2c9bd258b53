import L from 'leaflet'
import 'leaflet-routing-machine'
import 'leaflet-routing-machine/dist/leaflet-routing-machine.css'
import { escapeText } from '../escapeText'
import '../markers/defaultIcon'
import type { Point } from '../points'
import { mapServiceUrl } from '../services'

declare module 'leaflet' {
  namespace Routing {
    const Localization: object
    function control(options: Record<string, unknown>): Control & { setWaypoints(points: LatLng[]): void }
  }
}

const units = { meters: '米', kilometers: '公里', hours: '小时', minutes: '分钟', seconds: '秒' }

// The plugin tells each turn in Chinese, but has no Chinese units and refuses the language without them.
Object.assign(L.Routing.Localization, { 'zh-Hans': { units } })

const summary = ({ name, distance, time }: Record<string, unknown>) =>
  `<h2>${escapeText(name)}</h2><h3>${escapeText(distance)}, ${escapeText(time)}</h3>`

/** Left to itself, the plugin would tell a public server where the mines are. */
function routes() {
  const host = mapServiceUrl('routing')
  return host ? { serviceUrl: `${host}/route/v1` } : { router: { route() {} } }
}

export function shortestPath(start: Point, end: Point, map: L.Map) {
  const control = L.Routing.control({
    waypoints: [L.latLng(start), L.latLng(end)],
    language: 'zh-Hans',
    summaryTemplate: summary,
    ...routes(),
  })
  // An answer that comes after the map has gone has nothing to be drawn on: without points, it is no longer awaited.
  map.once('unload', () => control.setWaypoints([]))
  return control.addTo(map)
}
