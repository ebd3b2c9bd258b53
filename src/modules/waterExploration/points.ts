import { figureOf } from '@/common/utils/figureOf'
import type { Point } from '@/core/points'

/** The points of a feature that have both coordinates. */
export const pointsOf = (geom?: unknown[] | null) =>
  (geom ?? []).flatMap((pair) => {
    const [latitude, longitude] = Array.isArray(pair) ? pair.map(figureOf) : []
    return latitude === undefined || longitude === undefined ? [] : [[latitude, longitude] as Point]
  })
