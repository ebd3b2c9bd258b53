import L from 'leaflet'
import 'leaflet-dvf'
import { escapeText } from '../escapeText'
import type { Point } from '../points'
import './charts.css'

const kinds = new Map([
  ['Bar', 'BarChartMarker'],
  ['Radial', 'RadialBarChartMarker'],
  ['Pie', 'PieChartMarker'],
  ['Coxcomb', 'CoxcombChartMarker'],
  ['StackedRP', 'StackedRegularPolygonMarker'],
  ['RadialMeter', 'RadialMeterMarker'],
  ['stackedPieCharts', 'StackedPieChartMarker'],
])

interface Part {
  displayName?: string
  displayText?: (value: unknown) => unknown
  [option: string]: unknown
}

interface ChartOptions {
  data: Record<string, unknown>
  chartOptions: Record<string, Part>
  title?: string
  name?: string
  [option: string]: unknown
}

interface PluginClass {
  new (point: L.LatLng, options: ChartOptions): L.FeatureGroup
  include(methods: object): void
}
const plugin = L as unknown as Record<string, PluginClass | undefined>

// The map asks each path for its bounds when a touched one is drawn thicker; these two have none.
for (const name of ['BarMarker', 'RadialBarMarker']) plugin[name]?.include({ _updateBounds() {} })

/** The plugin shows the names and values of a chart as markup. */
function escapeTexts(options: ChartOptions): ChartOptions {
  const escapePart = (key: string): [string, Part] => {
    const part = options.chartOptions[key]
    const displayText = (value: unknown) => escapeText(part?.displayText ? part.displayText(value) : value)
    return [key, { ...part, displayName: escapeText(part?.displayName || key), displayText }]
  }
  return {
    ...options,
    title: escapeText(options.title),
    name: escapeText(options.name),
    chartOptions: Object.fromEntries(Object.keys(options.data).map(escapePart)),
  }
}

const drawings = new WeakMap<L.Map, L.SVG>()

function drawingOf(map: L.Map) {
  const drawing = drawings.get(map) ?? L.svg()
  drawings.set(map, drawing)
  return drawing
}

/** The plugin can't draw on a canvas, which the maps use for all else. */
function drawAsSvg(chart: L.FeatureGroup) {
  chart.beforeAdd = (map) => {
    const renderer = drawingOf(map)
    Object.assign(chart.options, { renderer })
    return chart.eachLayer((part) => Object.assign(part.options, { renderer }))
  }
  return chart
}

export function addChartMarkers(kind: string, point: Point, options: ChartOptions) {
  const Chart = plugin[kinds.get(kind) ?? '']
  // Stacked pies write into a variable that the plugin never declares, which throws in a module.
  Object.assign(window, { circle: undefined })
  return Chart && drawAsSvg(new Chart(L.latLng(point), escapeTexts(options)))
}
