import { toast } from '@/common/toast'
import { figureOf } from '@/common/utils/figureOf'
import { escapeText } from '@/core/escapeText'
import { degreesOf, inversemMeasureCoordinate, trueTo } from '@/core/geometry/measure'
import { createFeatureGroupLayer } from '@/core/layers/groups'
import { createTextIcon } from '@/core/markers/icons'
import type { Point } from '@/core/points'
import { createCircleMarker, createPolyLine } from '@/core/shapes/shapes'
import { still } from '@/core/shapes/still'
import type { DrillSite, SiteHole } from '../gisApi'
import { type Place, pathOf } from '../holePath'
import { readPaths } from './gisReads'
import type { Seam } from './seam'
import { endOf, type PlacedSite } from './sites'

const ARROW = 8
/** Drawn pointing east, and turned as the line lies on the map, which is wider than the ground. */
function arrow(start: Point, end: Point) {
  const azimuth = inversemMeasureCoordinate(start, end)?.azimuth ?? 0
  return `<i style="transform: rotate(${270 + azimuth}deg)"></i>`
}

const PATH = '#82ff30'
const PATHS = 'paths'
const UNKNOWN_HOLES = 'unknown holes'

interface FanOptions {
  /** A tap on the ring around the site. */
  onRing: (site: PlacedSite) => void
  onDrawn: () => void
}

/** The holes of one site at a time, as they were accepted or designed, and the way that some of them really took. */
export function createFan({ map, parts, token, whileShown }: Seam, { onRing, onDrawn }: FanOptions) {
  const holes = createFeatureGroupLayer()
  const paths = createFeatureGroupLayer()
  let shown: PlacedSite | undefined

  function hide() {
    shown = undefined
    for (const key of [PATHS, UNKNOWN_HOLES]) parts.drop(key)
    for (const group of [holes, paths]) group.clearLayers().remove()
  }

  /** Tells whether it is known where the hole lies. */
  function drawHole(start: Point, hole: SiteHole) {
    const end = endOf(start, hole, figureOf(hole.condepth) || figureOf(hole.designdepth))
    if (!end) return false
    still(createPolyLine([start, end], '#2c2c2c', 2.5, 1)).addTo(holes)
    createTextIcon(arrow(start, end), 'hole-end', ARROW, end, holes)
    return true
  }

  /** The site itself lies on its ring; the name that hangs from the ring is what a thumb finds. */
  function drawRing(site: PlacedSite, { name, position, children }: DrillSite) {
    const northward = (children ?? []).reduce((sum, hole) => sum + Math.cos((Number(hole.azimuth) * Math.PI) / 180), 0)
    createCircleMarker(site.point, undefined, 10, '#fff', 1.5, 1, '#df212d', 1)
      .bindTooltip(`${escapeText(name)}（${escapeText(position)}）米处`, {
        permanent: true,
        interactive: true,
        direction: northward > 0 ? 'bottom' : 'top',
        offset: [0, northward > 0 ? 12 : -12],
        opacity: 1,
        className: 'site-tag',
      })
      .on('click', () => onRing(site))
      .addTo(holes)
  }

  function drawPath(start: Point, path: Place[]) {
    const way = path.map(({ north, east }) => trueTo(start, [start[0] + degreesOf(north), start[1] + degreesOf(east)]))
    still(createPolyLine(way, PATH, 2.5, 1)).addTo(paths)
    for (const [place, point] of way.entries()) {
      const station = createCircleMarker(point, undefined, 2.5, PATH, 1, 1, '#df3f3f', 1)
      if (place) still(station)
      else station.on('click', hide)
      station.addTo(paths)
    }
  }

  async function loadPaths(site: PlacedSite, drainId: string | number) {
    const found = await whileShown(readPaths(drainId, token))
    if (shown !== site) return
    paths.clearLayers()
    const measured = found.flatMap(({ points }) => (points?.length ? [pathOf(points)] : []))
    for (const path of measured) if (path) drawPath(site.point, path)
    onDrawn()
    if (measured.includes(undefined)) throw new Error('实测轨迹不完整')
  }

  function show(site: PlacedSite) {
    hide()
    const { record } = site
    if (!record?.children?.length) return toast.note('无钻孔数据')
    const known = record.children.filter((hole) => drawHole(site.point, hole))
    if (known.length < record.children.length) parts.add(UNKNOWN_HOLES, ['部分钻孔']).state = 'lost'
    drawRing(site, record)
    for (const group of [holes, paths]) group.addTo(map)
    shown = site
    onDrawn()
    const { drainId } = record
    if (drainId) parts.load(PATHS, ['实测轨迹'], () => loadPaths(site, drainId))
  }

  return {
    groups: [holes, paths],
    show,
    /** Each tap on a place shows the next of its sites; the last one hides what is shown. */
    toggle(sites: PlacedSite[]) {
      // One without holes can't be shown, and would keep the others away.
      const drilled = sites.filter(({ record }) => record?.children?.length)
      const offered = drilled.length ? drilled : sites
      const next = offered[shown ? offered.indexOf(shown) + 1 : 0]
      if (next) show(next)
      else hide()
    },
  }
}
