/** What can be shown and hidden on the map, in the entries of its panel. */
export const panel = [
  {
    name: '工作面',
    layers: [
      { name: '工作面', code: 'wf_working_face_group' },
      { name: '工作面采空区', code: 'wf_goaf_group' },
      { name: '工作面要素', code: 'wf_elements_group' },
      { name: '工作面设施', code: 'wf_facilities_group' },
    ],
  },
  {
    name: '积水区',
    layers: [
      { name: '积水区', code: 'w_region_group' },
      { name: '积水采空区', code: 'w_goaf_group' },
      { name: '积水警戒区', code: 'w_warn_group' },
    ],
  },
  {
    name: '巷道',
    layers: [
      { name: '钻孔作业巷道', code: 'roadway_group' },
      { name: '煤覆盖区', code: 'mine_polygon_group' },
      { name: '岩覆盖区', code: 'rock_polygon_group' },
    ],
  },
] as const

export type LayerCode = (typeof panel)[number]['layers'][number]['code']

const all = panel.flatMap(({ layers }) => [...layers])
export const layerCodes = all.map(({ code }) => code)
export const shownAtFirst = layerCodes.filter((code) => !code.startsWith('wf_'))
export const nameOf = (layer: LayerCode) => all.find(({ code }) => code === layer)?.name ?? ''

/** What the map server draws of some of them, each over the former. It has no drawing of the work faces themselves. */
export const drawn: Partial<Record<LayerCode, string[]>> = {
  wf_elements_group: ['wf-elements_polygon', 'wf-elements_line', 'wf-elements_text'],
  wf_facilities_group: ['wf-facilities_line'],
  wf_goaf_group: ['wf-goaf_arc', 'wf-goaf_area', 'wf-goaf_line'],
  w_region_group: ['w-goaf-hydrops_polygon', 'w-goaf-hydrops_line', 'w-goaf-hydrops_text'],
  w_warn_group: ['w-goaf-warn_polygon', 'w-goaf-warn_line', 'w-goaf-warn_text'],
  w_goaf_group: ['w-goaf-exploration_polygon', 'w-goaf-exploration_line', 'w-goaf-exploration_text'],
}
