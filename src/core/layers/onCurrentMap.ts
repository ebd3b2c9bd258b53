/*
 * Shows or hides layers on the current map, and throws if none is set.
 */
import type { Layer } from 'leaflet'
import { currentMap } from '../currentMap'
import { escapeText } from '../escapeText'

export function layerControl(shown: boolean, layer: Layer) {
  if (shown) currentMap().addLayer(layer)
  else currentMap().removeLayer(layer)
}

/**
 * Does nothing on a map that has no layerCtrl.
 */
export const addLayerToCtrl = (layer: Layer, name: string) =>
  currentMap().layerCtrl?.addOverlay(layer, escapeText(name))
