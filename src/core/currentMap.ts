import type { Map as LeafletMap } from 'leaflet'

let current: LeafletMap | undefined

/** Sets the map that an operation uses if it is given none. Whoever shows a map sets it, and clears it on leaving. */
export const setCurrentMap = (map?: LeafletMap) => {
  current = map
}

export function currentMap() {
  if (!current) throw new Error('没有当前地图')
  return current
}
