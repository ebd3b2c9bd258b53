import L from 'leaflet'

const { _redraw: redraw } = L.Canvas.prototype as unknown as { _redraw: () => void }

L.Canvas.include({
  /** One that is still due when a map goes finds no canvas any more. */
  _redraw(this: { _ctx?: unknown }) {
    if (this._ctx) redraw.call(this)
  },
})
