import type { TileLayer } from 'leaflet'
import type { Parts } from './parts'

/** Makes a drawing of the map server a part of its map: a tile that got lost leaves its place empty, as if nothing were there. */
export function followTiles(key: string, name: string, drawing: TileLayer, parts: Parts) {
  const part = parts.add(key, [name], () => {
    part.state = 'waiting'
    drawing.redraw()
  })
  // One that is hidden waits for nothing.
  part.state = 'there'
  const unlessLost = (state: 'waiting' | 'there') => () => {
    if (part.state !== 'lost') part.state = state
  }
  drawing.on({
    // One that was taken away while it loaded goes on without another "loading".
    add: () => unlessLost(drawing.isLoading() ? 'waiting' : 'there')(),
    loading: unlessLost('waiting'),
    load: unlessLost('there'),
    tileerror: () => {
      part.state = 'lost'
    },
    remove: () => {
      part.state = 'there'
    },
  })
}
