/** North first, in degrees; in the plane of a mine's drawing, y first. */
export type Point = [latitude: number, longitude: number]
