import { momentOf } from '@/common/utils/momentOf'
import type { Series } from './curves'

/** A curve in the form in which 100,000 readings can be handled: moments, their values and the notes beside them. */
export interface Line {
  name: string
  moments: Float64Array
  /** NaN where there is no value. */
  values: Float64Array
  /** By the place of the reading. Most readings have none. */
  notes: Record<number, string>
  /** It goes from value to value without a slope. */
  step?: boolean
}

/** Every 10 seconds for three days are 26,000 texts a sensor: the day, which hardly changes, is read once. */
function momentReader() {
  let day = ''
  let midnight = 0
  return (text: string) => {
    const parts = /^(\d{4}-\d\d-\d\d)[ T](\d\d):(\d\d)(?::(\d\d))?$/.exec(text)
    if (!parts) return Number(momentOf(text))
    const [, date = '', hour, minute, second = 0] = parts
    if (date !== day) {
      day = date
      midnight = Number(momentOf(`${date} 00:00:00`))
    }
    return midnight + ((Number(hour) * 60 + Number(minute)) * 60 + Number(second)) * 1000
  }
}

/** Of several readings of one moment the last one counts; a null is a gap, not a zero. */
export function linesOf(answer: Series[]): Line[] {
  const read = momentReader()
  return answer.map(({ name, data, step }) => {
    const moments = new Float64Array(data?.length ?? 0)
    const values = new Float64Array(moments.length)
    const notes: Line['notes'] = {}
    let last = -1
    for (const { x, y, customdata } of data ?? []) {
      const moment = read(x)
      if (moments[last] !== moment) last += 1
      moments[last] = moment
      values[last] = (y ?? '') === '' ? Number.NaN : Number(y)
      delete notes[last]
      if (customdata) notes[last] = customdata
    }
    return {
      name: name ?? '',
      moments: moments.subarray(0, last + 1),
      values: values.subarray(0, last + 1),
      notes,
      step: Boolean(step),
    }
  })
}

/** What a chart takes of a reading, with its place in the line. */
export type Point = [moment: number, value: number, place: number]

/** How many columns a curve is drawn in. With two points in each, that is more than a phone can show apart. */
const COLUMNS = 170

/** The first place that is not before a moment. */
function placeOf(moments: Float64Array, moment: number) {
  let low = 0
  let high = moments.length
  while (low < high) {
    const middle = (low + high) >> 1
    if ((moments[middle] as number) < moment) low = middle + 1
    else high = middle
  }
  return low
}

/**
 * A line between two moments, thinned out to what the screen can show: of each column the lowest and the highest value
 * stay, so that no peak is ever lost. The readings on both sides stay too, and the line doesn't end at the edge.
 */
export function between({ moments, values }: Pick<Line, 'moments' | 'values'>, from: number, to: number): Point[] {
  const begin = Math.max(0, placeOf(moments, from) - 1)
  const end = Math.min(moments.length, placeOf(moments, to) + 2)
  const pointAt = (place: number): Point => [moments[place] as number, values[place] as number, place]
  const each = Math.ceil((end - begin) / COLUMNS)
  const points: Point[] = []
  if (each <= 2) {
    for (let place = begin; place < end; place++) points.push(pointAt(place))
    return points
  }
  for (let column = begin; column < end; column += each) {
    let lowest = column
    let highest = column
    for (let place = column; place < Math.min(column + each, end); place++) {
      const value = values[place] as number
      // A comparison with a gap is never true: a reading takes its place.
      if (!(value >= (values[lowest] as number))) lowest = Number.isNaN(value) ? lowest : place
      if (!(value <= (values[highest] as number))) highest = Number.isNaN(value) ? highest : place
    }
    points.push(pointAt(Math.min(lowest, highest)))
    if (lowest !== highest) points.push(pointAt(Math.max(lowest, highest)))
  }
  return points
}

/**
 * Which of the points between two moments need a dot, by their number. A reading between two gaps makes no line, so it
 * needs one. Several of them may make a line that is too short to see: then the highest gets the dot.
 */
export function dotsOf(points: Point[], from: number, to: number) {
  const shortest = (to - from) / COLUMNS
  const dots = new Set<number>()
  let first = 0
  let highest = 0
  for (const [place, [moment, value]] of points.entries()) {
    if (Number.isNaN(value)) {
      first = place + 1
      continue
    }
    if (place === first || value > (points[highest]?.[1] ?? 0)) highest = place
    const isLast = Number.isNaN(points[place + 1]?.[1] ?? Number.NaN)
    if (isLast && moment - (points[first]?.[0] ?? 0) <= shortest) dots.add(highest)
  }
  return dots
}

export function largestOf(lines: Line[]) {
  let largest = -Infinity
  for (const { values } of lines) for (const value of values) if (value > largest) largest = value
  return largest
}
