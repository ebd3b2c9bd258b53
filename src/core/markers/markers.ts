/*
 * Creates markers, labels and popups and puts them on a map. Some functions work on a layer or map
 * that the caller gives, the others on whatever currentMap returns at the call. Parameters called
 * text are escaped before Leaflet gets them, while those called html are passed on as markup. Most
 * return the marker or popup, so that a caller can go on with it or remove it later.
 */
import L from 'leaflet'
import { currentMap } from '../currentMap'
import { escapeText } from '../escapeText'
import type { Point } from '../points'
import './defaultIcon'
import { createPin } from './icons'
import type { Legend } from './legends'

type Icon = L.Icon | L.DivIcon

export const createMarker = (icon: Icon, latitude: number, longitude: number, layer: L.LayerGroup) =>
  L.marker([latitude, longitude], { icon }).addTo(layer)

/** A finger comes over a marker and taps it at once, which would close the popup again; its next tap elsewhere leaves. */
function showWhileOver(marker: L.Marker, html: string, map: L.Map, options?: L.PopupOptions) {
  // Each mouseover builds a new popup, and openOn closes the one opened before it, so one at a
  // time is shown.
  const popup = () => L.popup({ closeOnClick: false, ...options })
  marker.on('mouseover', ({ latlng }) => popup().setLatLng(latlng).setContent(html).openOn(map))
  // Without an argument this closes the popup the map opened last, even if another marker opened
  // it.
  marker.on('mouseout', () => map.closePopup())
}

/** With a legend, the marker belongs to one of its categories and is only seen while that one is. */
export function addMarker(
  latitude: number,
  longitude: number,
  icon: Icon,
  category: number,
  legend: Legend | null | undefined,
  layer: L.LayerGroup,
  html: string | null | undefined,
  onClick: L.LeafletMouseEventHandlerFn,
  map: L.Map,
) {
  const marker = L.marker([latitude, longitude], { icon, opacity: 1 }).on('click', onClick)
  if (html) showWhileOver(marker, html, map)
  const features = legend?.elements[category]?.features
  // A hidden marker is filed as well, since the legend can only show later what is in its items.
  features?.items.push(marker)
  // Without a legend the marker is always added. With one, a category that is unchecked or doesn't
  // exist leaves it off the layer, but the caller still gets it.
  return !legend || features?.checked ? marker.addTo(layer) : marker
}

export function loadingMarkingPoint(
  icon: Icon,
  direction: L.Direction,
  text: string,
  latitude: number,
  longitude: number,
  opacity = 0.8,
  offsetX = 0,
  offsetY = 0,
  className = ' ',
  layer: L.LayerGroup,
) {
  const label = { permanent: true, direction, opacity, offset: L.point(offsetX, offsetY), className }
  return createMarker(icon, latitude, longitude, layer).bindTooltip(escapeText(text), label).openTooltip()
}

export const createLabel = (layer: L.Layer, text: string, className: string) =>
  layer
    .addTo(currentMap())
    .bindTooltip(escapeText(text), { permanent: true, offset: [0, 0], direction: 'bottom', className, opacity: 6 })
    .openTooltip()

export function hoverEvent(iconUrl: string, latitude: number, longitude: number, html: string) {
  const marker = L.marker([latitude, longitude], { icon: createPin(iconUrl) }).addTo(currentMap())
  showWhileOver(marker, html, currentMap(), { closeButton: false })
  return marker
}

export const showSuspensionFrame = (latitude: number, longitude: number, text: string) =>
  L.marker([latitude, longitude]).addTo(currentMap()).bindTooltip(escapeText(text))

/**
 * The layer has to be on a map already, otherwise the popup is bound but doesn't open.
 */
export const showPointDetailbyPopup = (layer: L.Layer, html: string) => layer.bindPopup(html).openPopup()

export const createPopup = (map: L.Map, point: Point, html: string) =>
  L.popup().setLatLng(point).setContent(html).openOn(map)

export function centerToPoint(latitude: number, longitude: number, icon: Icon) {
  const map = currentMap().setView([latitude, longitude], 6)
  return L.marker([latitude, longitude], { icon }).addTo(map)
}

/**
 * This takes the layer off its map, but a layer group that holds it keeps it and shows it again
 * when the group is added anew.
 */
export const removePointLayer = (layer?: L.Layer | null) => layer?.remove()
