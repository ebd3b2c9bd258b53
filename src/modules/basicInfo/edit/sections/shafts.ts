/*
 * Describes two lists, the coal seams and the shafts of a mine. Their names are not section ids,
 * so sections.ts does not spread this module itself. Head and facts are written out by hand, with
 * labels of their own, instead of being derived from the form's fields. A new field therefore has
 * to be added to `groups` and to `facts`, or it can be entered but is not shown.
 */
import type { ListTable } from '../records/table'

/**
 * The head takes the two text fields and the facts the seven numbers, so each field of the form is
 * shown once.
 */
export const seams: ListTable = {
  kind: 'coalSeam',
  title: '煤层信息',
  add: '添加煤层信息',
  keepsRows: true,
  groups: [
    {
      children: [
        { prop: 'csSeamName', label: '煤层名称' },
        { prop: 'csMajorCoalType', label: '主要煤种' },
        { prop: 'csGeologicalReserves', label: '地质储量（万吨）', type: 'NUMBER' },
        { prop: 'csRecoverableReserves', label: '可采储量（万吨）', type: 'NUMBER' },
      ],
    },
    {
      children: [
        { prop: 'csAverageThickness', label: '平均厚度（米）', type: 'NUMBER' },
        { prop: 'csMaximumThickness', label: '最大厚度（米）', type: 'NUMBER' },
        { prop: 'csOverlaySeamDistance', label: '上覆煤层间距（米）', type: 'NUMBER' },
        { prop: 'csUnderlySeamDistance', label: '下伏煤层间距（米）', type: 'NUMBER' },
        { prop: 'csAverageSeamInclination', label: '煤层平均倾角（度）', type: 'NUMBER' },
      ],
    },
  ],
  head: [
    ['csSeamName', '煤层名称'],
    ['csMajorCoalType', '主要煤种'],
  ],
  facts: [
    ['csGeologicalReserves', '地质储量（万吨）'],
    ['csRecoverableReserves', '可采储量（万吨）'],
    ['csAverageThickness', '平均厚度（米）'],
    ['csMaximumThickness', '最大厚度（米）'],
    ['csOverlaySeamDistance', '上覆煤层艰间距（米）'],
    ['csUnderlySeamDistance', '下伏煤层艰间距（米）'],
    ['csAverageSeamInclination', '煤层平均倾角（度）'],
  ],
}

/**
 * The form edits csMineTunnelsupportstyleCode, but the facts read csMineTunnelsupportstyleName,
 * the readable side of the same choice. Only csWellElevation is marked `signed`, because the mouth
 * of a shaft can lie below zero.
 */
export const shafts: ListTable = {
  kind: 'coalWellbore',
  title: '井筒信息',
  add: '添加井筒信息',
  keepsRows: true,
  groups: [
    {
      children: [
        { prop: 'csWellboreName', label: '井筒名称' },
        { prop: 'csWellboreCode', label: '井筒编码（录）', type: 'NUM_LETTER' },
        { prop: 'csWellLongitude', label: '井口经度', type: 'NUMBER' },
        { prop: 'csWellLatitude', label: '井口纬度', type: 'NUMBER' },
      ],
    },
    {
      children: [
        { prop: 'csWellElevation', label: '井口标高', type: 'NUMBER', signed: true },
        { prop: 'csDepth', label: '垂深/长度（米）', type: 'NUMBER' },
        { prop: 'csSectionArea', label: '断面积（平方米）', type: 'NUMBER' },
        { prop: 'csDip', label: '倾角', type: 'NUMBER' },
        { prop: 'csMineTunnelsupportstyleCode', label: '支护方式', type: 'DICT', dictKey: 'MINE_TUNNELSUPPORTSTYLE' },
      ],
    },
  ],
  head: [
    ['csWellboreName', '井筒名称'],
    ['csWellboreCode', '井筒编码'],
  ],
  facts: [
    ['csWellElevation', '井口标高（米）'],
    ['csWellLongitude', '井口经度'],
    ['csWellLatitude', '井口纬度'],
    ['csDepth', '垂深/长度（米）'],
    ['csSectionArea', '垂深/断面积（平方米）'],
    ['csDip', '倾角'],
    ['csMineTunnelsupportstyleName', '支护方式'],
  ],
}
