import type { Mine } from '../../world'
import { pairOf, type Seam, type Spot, type WaterKind } from './plan'

const colours: Record<WaterKind, [line: string, fill: string]> = {
  hydrops: ['#1f6fd6', '#8fc3ff'],
  exploration: ['#8a8f98', '#d9dce1'],
  warn: ['#e0402c', 'none'],
}

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

/** A tile of a layer, as the map server draws it: `box` is west, south, east and north in degrees. */
export function drawLayer(mine: Mine, seam: Seam, part: string, box: number[], size: number) {
  const [west = 0, south = 0, east = 1, north = 1] = box
  const scale = size / (east - west)
  const at = (spot: Spot) => {
    const [latitude, longitude] = pairOf(mine, spot)
    return [(longitude - west) * scale, ((north - latitude) * size) / (north - south)].map((value) => value.toFixed(1))
  }
  const line = (spots: Spot[]) => spots.map((spot) => at(spot).join()).join(' ')

  const plan = () =>
    seam.roadways.map(({ line: spots }) => `<polyline points="${line(spots)}" fill="none" stroke="#9aa3ad"/>`)
  /** "hydrops_polygon": which waters, and whether their areas, their outlines or their names. */
  const waters = () => {
    const [kind = '', what = ''] = part.split('_')
    const [stroke, fill] = colours[kind as WaterKind] ?? ['none', 'none']
    const dashes = kind === 'warn' ? ' stroke-dasharray="6 4"' : ''
    return seam.waters
      .filter((water) => water.kind === kind)
      .map(({ area, name }) => {
        if (what === 'polygon') return `<polygon points="${line(area)}" fill="${fill}" fill-opacity="0.5"/>`
        if (what === 'line') return `<polygon points="${line(area)}" fill="none" stroke="${stroke}"${dashes}/>`
        // Goaf is named by the features that lie over the drawing.
        if (kind === 'exploration') return ''
        const [x, y] = at(area[0] as Spot)
        return `<text x="${x}" y="${y}" font-size="11" fill="${stroke}">${escaped(name)}</text>`
      })
  }
  const shapes = (part ? waters() : plan()).join('')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">${shapes}</svg>`
}
