import { type Coords, CRS, type DoneCallback, GridLayer, latLng, latLngBounds } from 'leaflet'
import { inTurns } from '@/components/seamMap/turns'
import type { Point } from '@/core/points'
import type { PlacedHole, Segment } from './boreholes'

/** In pixels: the width of a hole, and the radius and the edge of the marker where it begins. */
export const [LINE, MARKER, EDGE] = [5, 6, 2]
const HALF = MARKER + EDGE / 2
/** Between markers: closer together, the edge of each would hide the one before. */
const GAP = 4
const TILE = 256

/** The same number to the north and to the east, everywhere on the map. */
export const pixelsPerDegree = (zoom: number) => CRS.EPSG4326.scale(zoom) / 180

const RATIO = Math.min(2, Math.ceil(devicePixelRatio))
function createCanvas(size: number) {
  const canvas = document.createElement('canvas')
  canvas.width = size * RATIO
  canvas.height = size * RATIO
  return canvas
}
/** Only what is painted on takes memory, and time to make. */
function penOf(canvas: HTMLCanvasElement) {
  const pen = canvas.getContext('2d')
  pen?.setTransform(RATIO, 0, 0, RATIO, 0, 0)
  return pen
}

/** The same marker thousands of times is a picture: to draw each anew takes a phone too long. */
function paintMarker() {
  const canvas = createCanvas(2 * HALF)
  const pen = penOf(canvas)
  if (!pen) return canvas
  pen.arc(HALF, HALF, MARKER, 0, 2 * Math.PI)
  pen.fillStyle = '#7BBBE8'
  pen.fill()
  pen.lineWidth = EDGE
  pen.strokeStyle = '#ffffff'
  pen.stroke()
  return canvas
}

const isBeyond = (one: number, other: number) => Math.max(one, other) < -HALF || Math.min(one, other) > TILE + HALF

/** Tells where a point lies on a tile, in pixels, and whether nothing between two points can be seen there. */
function viewOf({ x, y, z }: Coords) {
  const scale = pixelsPerDegree(z)
  const zero = CRS.EPSG4326.latLngToPoint(latLng(0, 0), z)
  const [west, north] = [zero.x - x * TILE, zero.y - y * TILE]
  const place = ([latitude, longitude]: Point) => ({ x: west + longitude * scale, y: north - latitude * scale })
  const isOff = (one: Point, other = one) => {
    const [from, to] = [place(one), place(other)]
    return isBeyond(from.x, to.x) || isBeyond(from.y, to.y)
  }
  return { place, isOff }
}
type View = ReturnType<typeof viewOf>

interface Roadway {
  /** The north-western and the south-eastern one. */
  corners: [Point, Point]
  lines: { colour: string; segments: Segment[] }[]
  /** Where the holes begin. */
  starts: Point[]
}

function roadwayOf(holes: PlacedHole[]): Roadway {
  const segments = holes.flatMap((hole) => hole.segments)
  const area = latLngBounds(segments.flatMap(({ start, end }) => [start, end]))
  return {
    corners: [
      [area.getNorth(), area.getWest()],
      [area.getSouth(), area.getEast()],
    ],
    lines: [
      { colour: '#000', segments: segments.filter(({ isCoal }) => isCoal) },
      { colour: '#999999', segments: segments.filter(({ isCoal }) => !isCoal) },
    ],
    starts: holes.flatMap(({ segments: [first] }) => (first ? [first.start] : [])),
  }
}

function paintLines(pen: CanvasRenderingContext2D, { lines }: Roadway, { place, isOff }: View) {
  pen.lineWidth = LINE
  pen.lineCap = 'round'
  for (const { colour, segments } of lines) {
    pen.strokeStyle = colour
    pen.beginPath()
    for (const { start, end } of segments) {
      if (isOff(start, end)) continue
      const [from, to] = [place(start), place(end)]
      pen.moveTo(from.x, from.y)
      pen.lineTo(to.x, to.y)
    }
    pen.stroke()
  }
}

function paintMarkers(
  pen: CanvasRenderingContext2D,
  { starts }: Roadway,
  { place, isOff }: View,
  marker: HTMLCanvasElement,
) {
  let last = { x: Number.NaN, y: Number.NaN }
  for (const start of starts) {
    const at = place(start)
    if (Math.hypot(at.x - last.x, at.y - last.y) < GAP) continue
    last = at
    if (!isOff(start)) pen.drawImage(marker, at.x - HALF, at.y - HALF, 2 * HALF, 2 * HALF)
  }
}

/** All holes, drawn tile by tile in turns: thousands of shapes would keep a phone busy whenever the map moves. */
export class HoleTiles extends GridLayer {
  readonly placed: PlacedHole[] = []
  private readonly roadways: Roadway[] = []
  private readonly marker = paintMarker()

  /** Adds the holes of one roadway. */
  async add(holes: PlacedHole[]) {
    if (!holes.length) return
    const roadway = roadwayOf(holes)
    this.placed.push(...holes)
    this.roadways.push(roadway)
    await inTurns(Object.values(this._tiles), ({ el, coords }) => this.paint(el, coords, roadway))
  }

  protected override createTile(coords: Coords, done: DoneCallback) {
    const tile = createCanvas(TILE)
    inTurns([...this.roadways], (roadway) => this.paint(tile, coords, roadway)).then(() => done(undefined, tile))
    return tile
  }

  private paint(tile: HTMLElement, coords: Coords, roadway: Roadway) {
    const view = viewOf(coords)
    const pen = view.isOff(...roadway.corners) ? null : penOf(tile as HTMLCanvasElement)
    if (!pen) return
    paintLines(pen, roadway, view)
    paintMarkers(pen, roadway, view, this.marker)
  }
}
