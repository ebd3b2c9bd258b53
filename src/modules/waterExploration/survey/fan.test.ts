/*
 * Checks the fan of holes on a real Leaflet map that hangs in no page: which site each tap shows,
 * and where the lines of a hole and of its measured way end. The seam is cut down to what the fan
 * uses in each test.
 */
import L from 'leaflet'
import { expect, it, vi } from 'vitest'
import { createParts } from '@/components/seamMap/parts'
import { tanshuiGisApi } from '../gisApi'
import { createFan } from './fan'
import type { Seam } from './seam'
import type { PlacedSite } from './sites'

const siteWith = (position: number, holes: number): PlacedSite => ({
  roadwayId: 7,
  position,
  point: [37, 112],
  record: {
    id: 7,
    position,
    name: '3105',
    children: Array.from({ length: holes }, (_, id) => ({ id, azimuth: 90, dip: 0, designdepth: 60 })),
  },
})

it('shows one site after the other at the taps on their place, past those without holes', () => {
  const map = L.map(document.createElement('div'), { renderer: L.svg() }).setView([37, 112], 18)
  const fan = createFan({ map, parts: createParts() } as Seam, { onRing() {}, onDrawn() {} })
  const sites = [siteWith(419, 0), siteWith(420, 1), siteWith(421, 2)]
  // 419 has no holes and is passed over. The taps then show 420 and 421, the third hides the fan
  // and leaves no tag, and the fourth begins again.
  const tags = [1, 2, 3, 4].map(() => {
    fan.toggle(sites)
    return map.getPane('tooltipPane')?.textContent
  })
  expect(tags).toEqual(['3105（420）米处', '3105（421）米处', '', '3105（420）米处'])
})

it('draws a hole and the way that was measured in it to the same end', async () => {
  const points = [{ deep: 60, holeAzimuth: 90, holeObliquity: 0 }]
  vi.spyOn(tanshuiGisApi, 'getDrillPath').mockResolvedValue({
    status: 200,
    data: { data: [{ id: 0, points }] },
  } as never)
  const map = L.map(document.createElement('div'), { renderer: L.svg() }).setView([37, 112], 18)
  const seam = { map, parts: createParts(), whileShown: (asked: unknown) => asked } as Seam
  const { show, groups } = createFan(seam, { onRing() {}, onDrawn() {} })
  const site = siteWith(420, 1)
  // Only a record with a `drainId` makes the fan ask for measured ways.
  show({ ...site, record: { ...site.record, drainId: 1 } as PlacedSite['record'] })
  const ends = () =>
    groups.map((group) => {
      // Circle markers are no polylines in Leaflet, so this finds the line of the hole or of the
      // way, and its last point is the end. The way comes later than the hole, hence the poll.
      const line = group.getLayers().find((layer) => layer instanceof L.Polyline) as L.Polyline | undefined
      return (line?.getLatLngs() as L.LatLng[] | undefined)?.slice(-1)[0]?.lng.toFixed(6)
    })
  // 60 m along this circle of latitude.
  await expect.poll(ends).toEqual(['112.000676', '112.000676'])
})
