import type { Map as LeafletMap } from 'leaflet'

let current: LeafletMap | undefined

/** Which map those operations mean that take none. Whoever shows a map names it, and takes it back when it goes. */
export const setCurrentMap = (map?: LeafletMap) => {
  current = map
}

export function currentMap() {
  if (!current) throw new Error('没有当前地图')
  return current
}
