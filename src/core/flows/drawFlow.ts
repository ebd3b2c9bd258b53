import type L from 'leaflet'
import { currentMap } from '../currentMap'
import { lineDrawn, nameTools, offerTools } from '../shapes/drawTools'
import { kindOf } from './kinds'

/** Offers a tool for flow lines on the current map. */
export function drawWindAndCoalFlow(isWind: boolean | number, callback: (line: L.Polyline) => void) {
  const { color, word } = kindOf(isWind)
  nameTools({ polyline: `绘制${word}线` })
  lineDrawn(offerTools(currentMap(), { polyline: { shapeOptions: { color, weight: 6 } } }, {}), callback)
}
