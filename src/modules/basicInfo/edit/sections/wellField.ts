/*
 * Describes the form that edits a mine's single coalIkedaInfo record, as plain data. Its fields
 * stand in three groups: the extent of the field, its geology with depths and elevations, and the
 * numbers of shafts. The same record is shown read-only by the mine's own sections, so both sides
 * must use the same field names.
 */
import type { SingleTable } from '../records/table'
import { hasTooManyShafts } from './counts'
import SeamsAndShafts from './SeamsAndShafts.vue'

export const WellFieldInfo: SingleTable = {
  kind: 'coalIkedaInfo',
  title: '井田信息',
  // The result is either the message or an empty string; hasTooManyShafts alone decides which,
  // from the record as it is passed in.
  before: (record) => (hasTooManyShafts(record) ? '超出井筒数,请重新输入' : ''),
  below: SeamsAndShafts,
  groups: [
    {
      children: [
        { prop: 'csIkedaRange', label: '井田范围', type: 'TEXTAREA' },
        { prop: 'csMineArea', label: '井田面积（平方千米）', type: 'NUMBER' },
        { prop: 'csIkedaAreaPoint', label: '矿井范围拐点坐标', type: 'TEXTAREA' },
        { prop: 'csAdjacentMine', label: '相邻矿井', type: 'TEXTAREA' },
      ],
    },
    {
      children: [
        { prop: 'csGeologicalProfile', label: '地质概况', type: 'TEXTAREA' },
        { prop: 'csApprovedDepth', label: '允许最大采深（米）', type: 'NUMBER' },
        { prop: 'csHisMaxmineDepth', label: '历史最大开采深度', type: 'NUMBER' },
        { prop: 'csCurrentMaxmineDepth', label: '目前最大开采深度', type: 'NUMBER' },
        { prop: 'csAllowMineElevation', label: '允许开采上/下标高' },
        { prop: 'csLowestLevel', label: '最低水平标高（米）', type: 'NUMBER', signed: true },
        { prop: 'csLowestCoalElevation', label: '采煤面最低标高（米）', type: 'NUMBER', signed: true },
        { prop: 'csLowestHeadElevation', label: '掘进面最低标高（米）', type: 'NUMBER', signed: true },
      ],
    },
    {
      children: [
        { prop: 'csInwellNum', label: '进风井数', type: 'NUMBER' },
        { prop: 'csReturnwellNum', label: '回风井数', type: 'NUMBER' },
      ],
    },
  ],
}
