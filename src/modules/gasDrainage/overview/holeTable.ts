import { type LatLng, type Map as LeafletMap, popup } from 'leaflet'
import { escapeText } from '@/core/escapeText'
import type { Id, MappedHole } from '../api'
import { written, writtenFigure, writtenOrZero } from '../written'

/** The seams' names lie over the map's corner. */
const BESIDE_SEAMS: [x: number, y: number] = [110, 12]

/** A hole may also begin right at its point, at a position of 0. */
const rowsOf = (hole: MappedHole) => [
  ['位置：', writtenOrZero(hole.holePosition)],
  ['钻孔编号：', written(hole.holeNo)],
  ['方位角：', writtenOrZero(hole.holeAzimuth)],
  ['倾角：', writtenOrZero(hole.holeObliquity)],
  ['孔深：', writtenFigure(hole.holeDistance)],
]

/**
 * The figures of a hole where its marker was tapped, until something else is. They lead to its record as the hole itself
 * does: of one that goes straight down, only the marker can be seen.
 */
export function showTable(map: LeafletMap, at: LatLng, hole: MappedHole, onOpen: (id: Id) => void) {
  const table = document.createElement('button')
  table.type = 'button'
  const rows = rowsOf(hole).map(([label, value]) => `<tr><th>${label}</th><td>${escapeText(value)}</td></tr>`)
  table.innerHTML = `<table><caption>钻孔参数</caption>${rows.join('')}</table>`
  table.onclick = () => onOpen(hole.id)
  popup({ closeButton: false, minWidth: 100, className: 'hole-table', autoPanPaddingTopLeft: BESIDE_SEAMS })
    .setLatLng(at)
    .setContent(table)
    .openOn(map)
}
