import type { Feature, FeatureCollection } from 'geojson'
import L from 'leaflet'
import { escapeText } from '../escapeText'
import { drawFile } from '../overlays/drawFile'
import { getPolygonByCode } from './regionShapes'

export type RegionGroup = { name: string } & Record<string, unknown>

interface Classes {
  /** Regions with one of these in their title stand out. */
  names: string[]
  groups: RegionGroup[]
  /** The field of a group that holds its level. */
  field: string
  levels: unknown[]
  /** One for each level; the first is also for regions without a level. */
  colors: string[]
}

const shortName = (name: unknown) => String(name ?? '').slice(0, 2)

function classify(name: unknown, { names, groups, field, levels, colors }: Classes) {
  const title = shortName(name) === '运城' ? '临汾' : shortName(name)
  let fillColor = colors[0]
  for (const group of groups.filter((group) => shortName(group.name) === title))
    levels.forEach((level, position) => {
      if (String(group[field]) === String(level)) fillColor = colors[position]
    })
  return { title, fillColor, opacity: 0.8, weight: names.some((part) => title.includes(part)) ? 8 : 1.5 }
}

/** A part of a region may have only the name of its city. */
const nameOf = (region?: Feature | null) => region?.properties?.NAME ?? region?.properties?.shi

export const classifyData = (
  region: Feature,
  names: string[],
  groups: RegionGroup[],
  field: string,
  levels: unknown[],
  colors: string[],
) => classify(nameOf(region), { names, groups, field, levels, colors })

const restyle = (layer: L.GeoJSON, classes: Classes) => {
  layer.setStyle((region) => classify(nameOf(region), classes))
  return layer
}

function addRegions(
  regions: FeatureCollection,
  styleOf: (region?: Feature) => L.PathOptions,
  overlayName: string | null | undefined,
  onClick: (region: Feature, shape: L.Layer) => void,
  map: L.Map,
) {
  const layer = L.geoJSON(regions, {
    ...{ id: 'sxPoly' },
    style: styleOf,
    onEachFeature: (region, shape) => shape.on('click', () => onClick(region, shape)),
  }).addTo(map)
  if (overlayName) map.layerCtrl?.addOverlay(layer, escapeText(overlayName))
  return layer
}

/** `field` counts where a layer is restyled: a new one always takes the levels from `level`. */
export function drawRegionMap(
  existing: L.GeoJSON | null | undefined,
  overlayName: string | null | undefined,
  names: string[],
  groups: RegionGroup[],
  field: string,
  levels: unknown[],
  colors: string[],
  url: string,
  onClick: (title: string) => void,
  map: L.Map,
) {
  if (existing) return restyle(existing, { names, groups, field, levels, colors })
  const styleOf = (region?: Feature) =>
    classify(region?.properties?.NAME, { names, groups, field: 'level', levels, colors })
  drawFile<FeatureCollection>(url, map, (regions) =>
    addRegions(regions, styleOf, overlayName, (region) => onClick(styleOf(region).title), map),
  )
}

/** Draws the parts of a region, each in the colour of its city. */
export function drawRegionMapByUrl(
  existing: L.GeoJSON | null | undefined,
  overlayName: string | null | undefined,
  names: string[],
  groups: RegionGroup[],
  field: string,
  levels: unknown[],
  colors: string[],
  folder: string,
  onClick: (shape: L.Layer) => void,
  code: string,
  map: L.Map,
) {
  if (existing) return restyle(existing, { names, groups, field, levels, colors })
  const regions = getPolygonByCode(folder, code, 'branch')
  const styleOf = (region?: Feature) =>
    classify(region?.properties?.shi, { names, groups, field: 'level', levels, colors })
  return regions && addRegions(regions, styleOf, overlayName, (_, shape) => onClick(shape), map)
}
