import L from 'leaflet'

const { _redraw: redraw } = L.Canvas.prototype as unknown as { _redraw: () => void }

L.Canvas.include({
  /** A redraw that was still due when the map was removed finds no canvas. */
  _redraw(this: { _ctx?: unknown }) {
    if (this._ctx) redraw.call(this)
  },
})
