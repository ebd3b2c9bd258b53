import type { Layer, LayerGroup } from 'leaflet'
import { escapeText } from '../escapeText'

interface Category {
  html: string
  /** `checked` is 1 while the markers are shown, and 0 while they are hidden. */
  features: { checked: number; items: Layer[] }
}

export interface Legend {
  name: string
  layer: LayerGroup
  elements: Category[]
}

const boxId = (prefix: string, position: number) => `${prefix}-${position}`
const labelId = (prefix: string, position: number) => `${prefix}-l-${position}`

function categoryHtml(prefix: string, position: number, className: string | undefined, label: string) {
  const [box, own, name] = [boxId(prefix, position), labelId(prefix, position), className].map(escapeText)
  return `<input type="checkbox" id="${box}" checked><label for="${box}" class="${name}" id="${own}">${escapeText(label)}</label>`
}

export const createLegend = (
  layer: LayerGroup,
  name: string,
  prefix: string,
  classNames: string[],
  labels: string[],
  shown: number[],
): Legend => ({
  name,
  layer,
  elements: labels.map((label, position) => ({
    html: categoryHtml(prefix, position, classNames[position], label),
    features: { checked: shown[position] ?? 0, items: [] },
  })),
})

export function clearLegend(legend: Legend) {
  for (const { features } of legend.elements) features.items = []
}

function showCategory({ layer, elements }: Legend, position: number, shown: boolean) {
  const features = elements[position]?.features
  if (!features) return
  features.checked = shown ? 1 : 0
  for (const item of features.items) {
    if (shown) layer.addLayer(item)
    else layer.removeLayer(item)
  }
}

const findBox = (id: string) => document.getElementById(id) as HTMLInputElement | null

/** A tap on a label ticks its box: listening to the box, a tap on that counts as well. */
export const toggleLayerItems = (legend: Legend, prefix: string, categories: unknown[]) =>
  categories.forEach((_, position) => {
    const box = findBox(boxId(prefix, position))
    box?.addEventListener('change', () => showCategory(legend, position, box.checked))
  })

/** For a box that is about to change: ticked, it is being cleared. */
export const siftLayerItem = (legend: Legend, box: string, position: number) =>
  showCategory(legend, position, !findBox(box)?.checked)
