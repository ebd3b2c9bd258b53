/*
 * Builds a legend control with opacity sliders from the program's own legends, through a Leaflet
 * plugin. Names are escaped on the way in, and onAdd is wrapped to relabel the sliders, which has
 * to happen before the control is added to a map.
 */
import L from 'leaflet'
import 'leaflet-html-legend'
import 'leaflet-html-legend/dist/L.Control.HtmlLegend.css'
import { escapeText } from '../escapeText'
import type { Legend } from './legends'

declare module 'leaflet' {
  namespace control {
    function htmllegend(options: ControlOptions & Record<string, unknown>): Control
  }
}

/** The plugin fades lines and areas by itself, but not a group of markers. */
const fade = (layer: L.LayerGroup, opacity: number) =>
  layer.eachLayer((item) => {
    // A marker has no path style, so it takes its opacity through a method of its own.
    if (item instanceof L.Marker) item.setOpacity(opacity)
    else if (item instanceof L.Path) item.setStyle({ opacity })
  })

export function createHtmlLegend(position: L.ControlPosition, legends: Legend[]) {
  const control = L.control.htmllegend({
    position,
    legends: legends.map((legend) => ({ ...legend, name: escapeText(legend.name) })),
    collapseSimple: true,
    detectStretched: true,
    visibleIcon: 'icon icon-eye leaflet-html-legend-icon-eye',
    hiddenIcon: 'icon icon-eye-slash leaflet-html-legend-icon-eye-slash',
    updateOpacity: fade,
  })
  const draw = control.onAdd?.bind(control)
  control.onAdd = (map) => {
    const box = draw?.(map) as HTMLElement
    // The labels exist once the plugin has drawn its box, so their text is replaced afterwards.
    for (const label of box.querySelectorAll('.slider-label')) label.textContent = '透明度：'
    return box
  }
  return control
}

export const addLegendToMap = (position: L.ControlPosition, legends: Legend[], map: L.Map) =>
  createHtmlLegend(position, legends).addTo(map)
