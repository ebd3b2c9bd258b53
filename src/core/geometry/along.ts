import { along } from '@turf/along'

type Units = NonNullable<Parameters<typeof along>[2]>['units']

/** The point after some way along a line, in the line's own order of coordinates. */
export const pointAlongLine = (coordinates: number[][], distance: number, units?: Units) =>
  along({ type: 'LineString', coordinates }, distance, { units })
