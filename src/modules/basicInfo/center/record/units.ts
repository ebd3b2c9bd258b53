/*
 * Describes the blocks for builders, supervisors, custodians and rescue teams. Their rows are
 * fixed lists, except for custodians, where a function picks the rows from the record. None of the
 * blocks has a `prepare`, so empty values aren't turned into dashes here as they are in the mining
 * and safety sections.
 */
import { isTrue } from '@/common/utils/isTrue'
import { type Cell, flag } from '@/components/records/sheet'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'

const contract: Cell = ['是否承包托管：', 'csContractHostFlag', flag]
/**
 * These rows only mean something for a mine that is contracted out, so they are kept apart from
 * the row that says whether it is.
 */
const licence: Cell[] = [
  ['承包托管单位安全生产许可证编号', 'csQualifcertNum'],
  ['承包托管单位安全生产许可证有效期', 'csQualifcertDate'],
  ['承包单位所属煤炭集团', 'csCustodyGroup'],
]
/**
 * Works out the rows for each record: four when the flag is true, otherwise just the one with the
 * flag. `isTrue` decides this, so the raw flag shouldn't be tested directly: a text such as "0" is
 * truthy in JavaScript.
 */
const custodyRows = ({ csContractHostFlag }: MineRecord) => [contract, ...(isTrue(csContractHostFlag) ? licence : [])]

/** The outside companies that work for a mine. */
export const thirdOrg: Block[] = [
  {
    title: '施工单位',
    kind: 'coalConstructUnit',
    failure: '获取施工单位详情失败',
    parts: [
      {
        rows: [
          ['施工单位名称', 'csConstructUnitName'],
          ['施工单位资质证书编号', 'csQualifcertNum'],
          ['施工单位资质证书等级', 'csQualifcertLevel'],
          ['施工单位安全生产许可证编号', 'csSafeliceNum'],
          ['施工单位安全生产许可证有效期', 'csSafeliceExpiradate'],
        ],
      },
    ],
  },
  {
    title: '监理单位',
    kind: 'coalSupervisionUnit',
    failure: '获取监理单位详情失败',
    parts: [
      {
        rows: [
          ['监理单位名称', 'csSupervisionUnitName'],
          ['监理单位资质证书编号', 'csQualifcertNum'],
          ['监理单位资质证书等级', 'csQualifcertLevel'],
          ['监理单位资质证书有效期', 'csQualifcertExpiradate'],
        ],
      },
    ],
  },
  { title: '托管单位', kind: 'coalCustodyUnit', failure: '获取托管单位详情失败', parts: [{ rows: custodyRows }] },
  {
    title: '应急救援队伍',
    kind: 'coalEmergencyTeam',
    failure: '获取应急救援详情失败',
    parts: [
      {
        rows: [
          ['专职应急救援队伍名称', 'csEmergencyName'],
          ['专职应急救援队伍距离', 'csEmergencyDistance'],
        ],
      },
    ],
  },
]
