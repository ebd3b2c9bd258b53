import L from 'leaflet'
import 'leaflet-draw'
import 'leaflet-draw/dist/leaflet.draw.css'
import { currentMap } from '../currentMap'
import { escapeText } from '../escapeText'
import { isOff } from '../flags'
import '../markers/defaultIcon'
import { drawTexts } from './drawTexts'

declare module 'leaflet' {
  interface Layer {
    editing?: Handler
  }
}

type Shape = L.DrawEvents.Created['layer']
type Switch = boolean | number

Object.assign(L.drawLocal, drawTexts)

// The plugin writes to these two names without declaring them, which a module refuses: its circles couldn't be resized,
// nor its rectangles drawn.
Object.assign(globalThis, { radius: 0, type: '' })

// A finger's tap comes once more as that of a mouse, at the same place, which ended every line at its second point.
L.Draw.Polyline.include({ _onTouch: () => {} })

const noTools = { marker: false, polyline: false, polygon: false, rectangle: false, circle: false, circlemarker: false }

/** Names tools for every control that is added from now on. */
export function nameTools(names: Partial<typeof drawTexts.draw.toolbar.buttons>) {
  const texts = Object.entries(names).map(([tool, name]) => [tool, escapeText(name)])
  Object.assign(L.drawLocal.draw.toolbar.buttons, Object.fromEntries(texts))
}

/** Adds a control with these tools alone, and a group for what is drawn with them. */
export function offerTools(map: L.Map, tools: L.Control.DrawOptions, change?: { edit?: false }) {
  const drawn = L.featureGroup().addTo(map)
  const draw = { ...noTools, ...tools } as L.Control.DrawOptions
  const edit = change && { featureGroup: drawn, ...change }
  new L.Control.Draw({ position: 'topleft', draw, edit }).addTo(map)
  return drawn
}

export function addDrawControl(
  [marker, polyline, polygon, rectangle, circle] = ['绘制点', '绘制折线', '绘制多边形', '绘制矩形', '绘制圆'],
  withPoint?: Switch,
  withLine?: Switch,
  withPolygon?: Switch,
  withRectangle?: Switch,
  withCircle?: Switch,
) {
  nameTools({ marker, polyline, polygon, rectangle, circle })
  const tools: L.Control.DrawOptions = {
    marker: !isOff(withPoint) && {},
    polyline: !isOff(withLine) && {},
    polygon: !isOff(withPolygon) && {},
    rectangle: !isOff(withRectangle) && {},
    circle: !isOff(withCircle) && {},
  }
  return offerTools(currentMap(), tools, {})
}

export function addDrawRectangleControl(rectangle = '选择矩形区域') {
  nameTools({ rectangle })
  return offerTools(currentMap(), { rectangle: {} })
}

const kept = ['marker', 'polyline', 'polygon', 'circle', 'rectangle']

/** Adds whatever is drawn on the current map from now on to the group, and hands it to the callback. */
export function drawEnd(group: L.FeatureGroup, callback: (shape: Shape) => void) {
  currentMap().on(L.Draw.Event.CREATED, (event) => {
    const { layer, layerType } = event as L.DrawEvents.Created
    if (!kept.includes(layerType)) return
    group.addLayer(layer)
    callback(layer)
  })
}

/** Like `drawEnd`, but only for lines: the map may offer other tools too. */
export const lineDrawn = (group: L.FeatureGroup, callback: (line: L.Polyline) => void) =>
  drawEnd(group, (shape) => {
    if (shape instanceof L.Polyline && !(shape instanceof L.Polygon)) callback(shape)
  })

export const openGerometryEdit = (shape: L.Layer) => shape.editing?.enable()
export const closeGerometryEdit = (shape: L.Layer) => shape.editing?.disable()
