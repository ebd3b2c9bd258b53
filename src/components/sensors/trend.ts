import type { TrendPoint } from './sensors'

/** Places in percent, from the top left. */
type Place = [x: number, y: number]

export interface Trend {
  /** The path of the line. */
  line: string
  /** The path of the area below the line. */
  area: string
  /** Readings between two gaps, which make no line that can be seen. */
  dots: string
  scale: { text: string; y: number }[]
  times: string[]
}

const PARTS = 4

/** A round step of which about four fill the height. */
function stepFor(height: number) {
  const rough = height / PARTS
  const power = 10 ** Math.floor(Math.log10(rough))
  return power * ([1, 2, 5].find((factor) => factor * power >= rough) ?? 10)
}

function scaleFor(values: number[]) {
  const [lowest, highest] = [Math.min(0, ...values), Math.max(0, ...values)]
  const step = stepFor(highest - lowest || 1)
  const from = Math.floor(lowest / step)
  const to = Math.max(from + 1, Math.ceil(highest / step))
  const decimals = Math.max(0, -Math.floor(Math.log10(step)))
  return {
    yOf: (value: number) => 100 - (100 * (value / step - from)) / (to - from),
    marks: Array.from({ length: to - from + 1 }, (_, index) => ((from + index) * step).toFixed(decimals)),
  }
}

const written = (numbers: number[]) => numbers.map((number) => Number(number.toFixed(2))).join(' ')

function lineThrough(places: Place[], isStepped: boolean) {
  const [first, ...others] = places
  const to = ([x, y]: Place) => (isStepped ? `H${written([x])}V${written([y])}` : `L${written([x, y])}`)
  return `M${written(first ?? [])}${others.map(to).join('')}`
}

/** In percent of the width: a shorter line is less than a dot. */
const SHORT = 1

/** The highest of a few readings between two gaps. */
function dotOf(run: Place[]) {
  const [first, last] = [run[0], run[run.length - 1]]
  if (!first || !last || last[0] - first[0] > SHORT) return ''
  return `M${written(run.reduce((top, place) => (place[1] < top[1] ? place : top)))}h0`
}

/** What a small chart draws of a sensor's last readings; a gap between them stays one. */
export function trendOf(points: TrendPoint[], isStepped: boolean): Trend {
  const values = points.map(({ timeCount }) => ((timeCount ?? '') === '' ? Number.NaN : Number(timeCount)))
  const { yOf, marks } = scaleFor(values.filter((value) => !Number.isNaN(value)))
  const xOf = (index: number) => (points.length > 1 ? (100 * index) / (points.length - 1) : 50)

  const runs: Place[][] = [[]]
  values.forEach((value, index) => {
    if (Number.isNaN(value)) runs.push([])
    else runs[runs.length - 1]?.push([xOf(index), yOf(value)])
  })
  const lines = runs.filter(({ length }) => length > 1).map((run) => ({ run, line: lineThrough(run, isStepped) }))
  const base = yOf(0)
  const closed = ({ run, line }: (typeof lines)[number]) => `${line}V${written([base])}H${written([run[0]?.[0] ?? 0])}Z`

  const ends = [0, Math.floor(points.length / 2), points.length - 1]
  return {
    line: lines.map(({ line }) => line).join(''),
    area: lines.map(closed).join(''),
    dots: runs.map(dotOf).join(''),
    scale: marks.map((text, index) => ({ text, y: 100 - (100 * index) / (marks.length - 1) })),
    times: [...new Set(ends)].flatMap((place) => points[place]?.time?.slice(11, 16) ?? []),
  }
}
