import type { Bounds, CRS, PointTuple } from 'leaflet'
import Proj from 'proj4leaflet'

interface Grid {
  /** The corner that rows and columns are counted from. */
  origin: PointTuple
  /** Units a pixel, the widest zoom first. */
  resolutions: number[]
  bounds?: Bounds
}

export const projected = (code: string, definition: string, grid: Grid): CRS => new Proj.CRS(code, definition, grid)
