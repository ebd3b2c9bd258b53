import { type Path, setOptions } from 'leaflet'

/**
 * A shape that taps go through. It is drawn without dashes: those of one pixel flow together under the line's round
 * ends, and only cost a phone its time.
 */
export const still = <Shape extends Path>(shape: Shape) => {
  setOptions(shape, { interactive: false, dashArray: undefined })
  return shape
}
