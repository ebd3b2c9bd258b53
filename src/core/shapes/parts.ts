import L from 'leaflet'

/** The points of a line, part by part: most lines have a single one. */
export function partsOf(line: L.Polyline) {
  const points = line.getLatLngs() as L.LatLng[] | L.LatLng[][]
  return L.LineUtil.isFlat(points as L.LatLng[]) ? [points as L.LatLng[]] : (points as L.LatLng[][])
}
