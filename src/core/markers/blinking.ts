import L from 'leaflet'
import { currentMap } from '../currentMap'
import { createPin } from './icons'

/** Goes on for as long as the marker is on a map, which ends when the map itself is removed. */
function blink(marker: L.Marker, pause: number, change: (on: boolean) => void) {
  let timer: number
  marker.on('add', () => {
    let on = false
    timer = window.setInterval(() => {
      on = !on
      change(on)
    }, pause)
  })
  return marker.on('remove', () => clearInterval(timer))
}

/** The marker that the page has drawn first, whichever that is. */
function showFirstMarker(shown: boolean) {
  const image = document.querySelector('.leaflet-marker-pane')?.querySelector('img')
  if (image) image.style.display = shown ? '' : 'none'
}

export function iconFlicker(iconUrl: string, latitude: number, longitude: number) {
  const marker = L.marker([latitude, longitude], { icon: createPin(iconUrl) })
  return blink(marker, 200, showFirstMarker)
    .on('remove', () => showFirstMarker(true))
    .addTo(currentMap())
}

export function markerFlash(iconUrl: string, latitude: number, longitude: number, width = 18, height = 18) {
  const [normal, large] = [1, 1.5].map((scale) => {
    const size: L.PointTuple = [width * scale, height * scale]
    return createPin(iconUrl, ...size, [size[0] / 2, size[1] / 2])
  }) as [L.Icon, L.Icon]
  const marker = L.marker([latitude, longitude], { icon: normal })
  return blink(marker, 500, (on) => marker.setIcon(on ? large : normal)).addTo(currentMap())
}

/** Ends with the shape visible, also when the shape is removed before. */
export function geopolyFlash(shape: L.Path | L.FeatureGroup, flashes = 3, color = '#ff0000') {
  const show = (visible: boolean) => shape.setStyle({ color, weight: 2, opacity: visible ? 1 : 0, fillOpacity: 0 })
  let left = 2 * (flashes || 3) + 1
  const timer = setInterval(() => {
    show(left % 2 === 1)
    left -= 1
    if (!left) clearInterval(timer)
  }, 500)
  shape.once('remove', () => {
    clearInterval(timer)
    if (left) show(true)
  })
}
