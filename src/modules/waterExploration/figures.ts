import type { Point } from '@/core/points'

/** A figure that may come as text; nothing where it is missing, which must never read 0. */
export function figureOf(value: unknown) {
  const text = String(value ?? '').trim()
  const figure = text ? Number(text) : Number.NaN
  return Number.isFinite(figure) ? figure : undefined
}

/** The points of a feature that have both coordinates. */
export const pointsOf = (geom?: unknown[] | null) =>
  (geom ?? []).flatMap((pair) => {
    const [latitude, longitude] = Array.isArray(pair) ? pair.map(figureOf) : []
    return latitude === undefined || longitude === undefined ? [] : [[latitude, longitude] as Point]
  })
