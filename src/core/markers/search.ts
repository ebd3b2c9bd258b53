/*
 * Adds a search box that finds records by title and moves the map to the chosen one. On request
 * the plugin gets an entry for each record, byTitle keeps those with a place and turns them into
 * positions, and the plugin picks the ones that match the typed text. Tips are built as plain
 * text.
 */
import L from 'leaflet'
import SearchControl, { type MoveToLocation } from 'leaflet-search'
import 'leaflet-search/dist/leaflet-search.min.css'

type Place = Record<string, unknown>

interface Entry {
  title: string
  loc: [unknown, unknown]
  code: unknown
  datebase: Place
  htmlcontent: string
}

/**
 * Number turns null and '' into 0, which would pass for a place, so both are ruled out first; the
 * text '37.2' passes.
 */
const isPlaced = ({ loc }: Entry) => loc.every((part) => part != null && part !== '' && Number.isFinite(Number(part)))

/**
 * Leaves out entries without a place, since one of them would end the whole search. A found place carries its entry.
 */
const byTitle = (entries: Record<string, Entry>) =>
  Object.fromEntries(
    Object.values(entries)
      .filter(isPlaced)
      .map((entry) => [entry.title, Object.assign(L.latLng(entry.loc as L.LatLngTuple), entry)]),
  )

function plainTip(text: string) {
  const tip = document.createElement('li')
  tip.textContent = text
  return tip
}

export function addSearchControl(
  position: L.ControlPosition | null | undefined,
  records: Place[],
  titleField = 'org_name',
  codeField = 'org_code',
  html: (record: Place) => string,
  moveToLocation: MoveToLocation | null | undefined,
  map: L.Map,
) {
  const entryOf = (record: Place): Entry => ({
    title: String(record[titleField] || record.company_name || ''),
    loc: [record.lat, record.lng],
    code: record[codeField] || record.company_id,
    datebase: record,
    htmlcontent: html(record),
  })
  return new SearchControl({
    autoType: false,
    // Keys are list positions here, and titles only in byTitle, where the later of two placed
    // records with one title remains. The html function runs for every record at each request.
    sourceData: (_text: string, answer: (entries: Record<string, Entry>) => void) =>
      answer(Object.fromEntries(records.map((record, place) => [place, entryOf(record)]))),
    formatData: byTitle,
    buildTip: plainTip,
    textPlaceholder: '搜索',
    textCancel: '取消',
    textErr: '未找到',
    ...(moveToLocation && { moveToLocation }),
    ...(position && { position }),
  }).addTo(map)
}
