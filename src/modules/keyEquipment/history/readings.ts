import { figureOf } from '@/common/utils/figureOf'
import { between } from '@/components/curve/lines'
import type { ReadingsAnswer } from '../api'
import { momentIn } from '../times'

export interface Readings {
  /** When each was measured, in the order of the answer. */
  moments: Float64Array<ArrayBuffer>
  /** As many readings as a phone can show, with every peak. A missing value is NaN. */
  points: [place: number, value: number][]
}

/** Undefined for a refusal. */
export function readingsIn({ code, data }: Partial<ReadingsAnswer>): Readings | undefined {
  if (code !== 200) return undefined
  const readings = data ?? []
  const moments = Float64Array.from(readings, ({ time }) => Number(momentIn(time)))
  const values = Float64Array.from(readings, ({ value }) => figureOf(value) ?? Number.NaN)
  const places = moments.map((_, place) => place)
  const points = between({ moments: places, values }, 0, readings.length)
  return { moments, points: points.map(([place, value]) => [place, value]) }
}
