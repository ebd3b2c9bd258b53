/** What can be shown and hidden on the map, in two entries of its panel. */
export const panel = [
  {
    name: '积水区',
    layers: [
      { name: '积水区', code: 'hydrops' },
      { name: '积水采空区', code: 'exploration' },
      { name: '积水警戒区', code: 'warn' },
    ],
  },
  {
    name: '巷道',
    layers: [
      { name: '探水作业巷道', code: 'roadways' },
      { name: '钻场', code: 'sites' },
      { name: '探水覆盖区', code: 'coverage' },
    ],
  },
] as const

export type LayerCode = (typeof panel)[number]['layers'][number]['code']

const all = panel.flatMap(({ layers }) => [...layers])
export const layerCodes = all.map(({ code }) => code)
export const nameOf = (layer: LayerCode) => all.find(({ code }) => code === layer)?.name ?? ''
export const isWater = (layer: LayerCode) => panel[0].layers.some(({ code }) => code === layer)
