import L from 'leaflet'
import { expect, it } from 'vitest'
import { createParts } from '@/components/seamMap/parts'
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
  const tags = [1, 2, 3, 4].map(() => {
    fan.toggle(sites)
    return map.getPane('tooltipPane')?.textContent
  })
  expect(tags).toEqual(['3105（420）米处', '3105（421）米处', '', '3105（420）米处'])
})
