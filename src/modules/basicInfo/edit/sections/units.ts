/*
 * Describes the outside parties of a mine: construction, supervision and hosting units and the
 * rescue teams. Hosting is a single record whose details depend on a flag, while the others are
 * lists. Construction and supervision derive their facts from the fields of their forms.
 */
import { isTrue } from '@/common/utils/isTrue'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { FieldConfig } from '../form/fields'
import { anyName } from '../records/pictures'
import { factsOf, type ListTable, type SingleTable } from '../records/table'

/**
 * The name has to stay first: slice(1) drops it from the facts, as the head shows it already.
 */
const constructionUnit: FieldConfig[] = [
  { prop: 'csConstructUnitName', label: '施工单位名称' },
  { prop: 'csQualifcertNum', label: '资质证书编号' },
  { prop: 'csQualifcertLevel', label: '资质证书等级' },
  { prop: 'csSafeliceNum', label: '安全生产许可证编号' },
  { prop: 'csSafeliceExpiradate', label: '安全生产许可证有效期', type: 'DATETIME' },
]
/**
 * The same order holds here, with the name of the unit in front.
 */
const supervisionUnit: FieldConfig[] = [
  { prop: 'csSupervisionUnitName', label: '监察单位名称' },
  { prop: 'csQualifcertNum', label: '资质证书编号' },
  { prop: 'csQualifcertLevel', label: '资质证书等级' },
  { prop: 'csQualifcertExpiradate', label: '资质证书有效期', type: 'DATETIME' },
]

export const ConstructionOrg: ListTable = {
  kind: 'coalConstructUnit',
  title: '施工单位',
  add: '添加施工单位',
  arrowLeaves: true,
  boxes: { group: 'CONSTRUCT_UNIT', groupName: '施工单位' },
  groups: [{ children: constructionUnit }],
  head: [['csConstructUnitName', '单位名称']],
  facts: factsOf(constructionUnit.slice(1)),
}

export const SupervisionOrg: ListTable = {
  kind: 'coalSupervisionUnit',
  title: '监理单位',
  add: '添加监理单位',
  boxes: { group: 'SUPERVISION_UNIT', groupName: '监理单位' },
  groups: [{ children: supervisionUnit }],
  head: [['csSupervisionUnitName', '单位名称']],
  facts: factsOf(supervisionUnit.slice(1)),
}

/**
 * Leaves it to isTrue to decide which stored values of the flag mean yes.
 */
const isHosted = ({ csContractHostFlag }: MineRecord) => isTrue(csContractHostFlag)

/**
 * The flag stands in a group of its own without `isShown`. Inside the second group it would be
 * hidden along with the details, and nobody could switch it on.
 */
export const HostingOrg: SingleTable = {
  kind: 'coalCustodyUnit',
  title: '托管单位',
  groups: [
    { children: [{ prop: 'csContractHostFlag', label: '是否承包托管', type: 'DICT', dictKey: 'YES_NO' }] },
    {
      isShown: isHosted,
      children: [
        { prop: 'csQualifcertNum', label: '承包托管单位安全生产许可证' },
        { prop: 'csQualifcertDate', label: '承包托管单位安全生产许可证有效期', type: 'DATETIME' },
        { prop: 'csCustodyGroup', label: '承包单位所属煤炭集团' },
        {
          prop: 'businessUploadFiles',
          label: '承包托管单位安全生产许可证',
          type: 'UPLOAD',
          pictures: {
            group: 'LICENSE_TYPE',
            groupName: '证照类型',
            // This form has no field for the type, so the category is fixed, and no check for a
            // chosen type is needed as it is for licences.
            categoryOf: () => ['3', '安全生产许可证'],
            sentAs: 'businessUploadFiles',
            fileName: anyName,
          },
        },
      ],
    },
  ],
}

/**
 * Both fields stand in the head, which leaves nothing for `facts`.
 */
export const EmergencyRescueTeam: ListTable = {
  kind: 'coalEmergencyTeam',
  title: '应急救援队伍',
  add: '添加应急救援队伍',
  canRemove: true,
  groups: [
    {
      children: [
        { prop: 'csEmergencyName', label: '专职应急救援队伍名称' },
        { prop: 'csEmergencyDistance', label: '专职应急救援队伍距离' },
      ],
    },
  ],
  head: [
    ['csEmergencyName', '应急救援队伍名称'],
    ['csEmergencyDistance', '距离'],
  ],
}
