import type { FeatureGroup, Map as LeafletMap, Marker, Point as Pixels } from 'leaflet'
import { escapeText } from '@/core/escapeText'
import { createTextIcon } from '@/core/markers/icons'
import type { Point } from '@/core/points'

type Box = [left: number, top: number, right: number, bottom: number]
interface Kind {
  className: string
  /** In pixels, of the square that the text stands in. */
  size: number
  from: number
  boxAt: (at: Pixels, width: number) => Box
}
interface Name {
  text: string
  point: Point
  group: FeatureGroup
  marker?: Marker
}

/** The most important first; the others give way to them. */
const kinds = {
  water: {
    className: 'my-div-icon',
    size: 100,
    from: 12,
    boxAt: ({ x, y }, width) => {
      const [half, height] = [Math.min(width, 100) / 2, Math.ceil(width / 100) * 18]
      return [x - half, y - height / 2, x + half, y + height / 2]
    },
  },
  roadway: {
    className: 'anim-tooltip',
    size: 0,
    from: 0,
    boxAt: ({ x, y }, width) => [x - 5 - width / 2, y - 25, x - 5 + width / 2, y - 5],
  },
} satisfies Record<string, Kind>

/** Near enough, and the page needn't be measured for it: Chinese characters are as wide as they are high. */
const widthOf = (text: string) => [...text].reduce((width, sign) => width + (sign > 'ÿ' ? 13 : 8), 0)

const overlap = (one: Box, other: Box) =>
  one[0] < other[2] && other[0] < one[2] && one[1] < other[3] && other[1] < one[3]

/** The names on a map. Only those that are in view and find room are drawn: a phone can't move hundreds of them. */
export function createNames(map: LeafletMap) {
  const names: Record<keyof typeof kinds, Name[]> = { water: [], roadway: [] }

  function arrange() {
    const { x: width, y: height } = map.getSize()
    const view: Box = [0, 0, width, height]
    const taken: Box[] = []
    const findsRoom = ({ from, boxAt }: Kind, { text, point, group }: Name) => {
      if (map.getZoom() < from || !map.hasLayer(group)) return false
      const box = boxAt(map.latLngToContainerPoint(point), widthOf(text))
      return overlap(box, view) && !taken.some((other) => overlap(box, other)) && taken.push(box) > 0
    }
    for (const kind of ['water', 'roadway'] as const) {
      const { className, size } = kinds[kind]
      for (const name of names[kind]) {
        const { text, point, group, marker } = name
        const isShown = findsRoom(kinds[kind], name)
        if (isShown && !marker) {
          name.marker = createTextIcon(`<span>${escapeText(text)}</span>`, className, size, point, group)
          // They are read aloud before the roadways, whichever answer came first.
          const element = name.marker.getElement()
          if (kind === 'water' && element) element.parentElement?.prepend(element)
        }
        if (isShown || !marker) continue
        group.removeLayer(marker)
        name.marker = undefined
      }
    }
  }
  map.on('moveend', arrange)

  return {
    arrange,
    add: (kind: keyof typeof kinds, text: unknown, point: Point, group: FeatureGroup) =>
      names[kind].push({ text: String(text ?? ''), point, group }),
  }
}
export type Names = ReturnType<typeof createNames>
