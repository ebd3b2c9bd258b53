import type { Mine } from '../../world'
import { pairOf, type Seam, type Spot, type WaterKind } from './plan'

const colours: Record<WaterKind, [line: string, fill: string]> = {
  hydrops: ['#1f6fd6', '#8fc3ff'],
  exploration: ['#8a8f98', '#d9dce1'],
  warn: ['#e0402c', 'none'],
}

/** Beside each explored roadway, from so many metres to its east to so many. */
const workFaces: Record<string, [from: number, to: number, line: string, fill: string]> = {
  elements: [6, 90, '#b07b00', '#ffe9b0'],
  facilities: [10, 14, '#6b4fc4', 'none'],
  goaf: [-90, -6, '#70757d', '#c8ccd2'],
}

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

/** How many pixels a name may reach beyond its place. */
const NAME = 130

/**
 * A tile of a layer, as the map server draws it: `box` is west, south, east and north in degrees. Nothing where nothing of
 * the layer lies on it.
 */
export function drawLayer(mine: Mine, seam: Seam, part: string, box: number[], size: number) {
  const [west = 0, south = 0, east = 1, north = 1] = box
  const scale = size / (east - west)
  const at = (spot: Spot) => {
    const [latitude, longitude] = pairOf(mine, spot)
    return [(longitude - west) * scale, ((north - latitude) * size) / (north - south)]
  }
  const line = (spots: Spot[]) => spots.map((spot) => at(spot).map((value) => value.toFixed(1))).join(' ')
  const isNear = (spots: Spot[]) =>
    [0, 1].every((axis) => {
      const values = spots.map((spot) => at(spot)[axis] ?? 0)
      return Math.min(...values) < size + NAME && Math.max(...values) > -NAME
    })

  const plan = () =>
    seam.roadways
      .filter(({ line: spots }) => isNear(spots))
      .map(({ line: spots }) => `<polyline points="${line(spots)}" fill="none" stroke="#9aa3ad"/>`)
  /** "w-goaf-hydrops_polygon": which waters, and whether their areas, their outlines or their names. */
  const waters = () => {
    const [kind = '', what = ''] = part.replace('w-goaf-', '').split('_')
    const [stroke, fill] = colours[kind as WaterKind] ?? ['none', 'none']
    const dashes = kind === 'warn' ? ' stroke-dasharray="6 4"' : ''
    return seam.waters
      .filter((water) => water.kind === kind && isNear(water.area))
      .map(({ area, name }) => {
        if (what === 'polygon') return `<polygon points="${line(area)}" fill="${fill}" fill-opacity="0.5"/>`
        if (what === 'line') return `<polygon points="${line(area)}" fill="none" stroke="${stroke}"${dashes}/>`
        // Goaf is named by the features that lie over the drawing.
        if (kind === 'exploration') return ''
        const [x, y] = at(area[0] as Spot)
        return `<text x="${x}" y="${y}" font-size="11" fill="${stroke}">${escaped(name)}</text>`
      })
  }
  const faces = () => {
    const [kind = '', what = ''] = part.replace('wf-', '').split('_')
    const [from, to, stroke, fill] = workFaces[kind] ?? [0, 0, 'none', 'none']
    return seam.roadways
      .filter(({ state, line: spots }) => state === '1' && isNear(spots))
      .map(({ name, line: spots }) => {
        const moved = (metres: number) => spots.map(([east, north]): Spot => [east + metres, north])
        const area = line([...moved(from), ...moved(to).reverse()])
        const [x, y] = at(moved(from)[0] as Spot)
        if (what === 'text') return `<text x="${x}" y="${y}" font-size="11" fill="${stroke}">${escaped(name)}</text>`
        const isArea = ['polygon', 'area'].includes(what)
        return `<polygon points="${area}" fill="${isArea ? fill : 'none'}" stroke="${isArea ? 'none' : stroke}"/>`
      })
  }
  const draw = part.startsWith('wf-') ? faces : part ? waters : plan
  const shapes = draw().join('')
  return shapes && `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">${shapes}</svg>`
}
