/*
 * Describes the outside parties that work for a mine: contractors, rescue teams and the unit that
 * holds it in custody. The first two are blocks over lists of records, each named by its own
 * field. Custody is a single record whose rows depend on its answer, so custodyRows builds them
 * from the record instead of a fixed block.
 */
import { isTrue } from '@/common/utils/isTrue'
import { textOf } from '@/common/utils/textOf'
import { type Cell, flag } from '@/components/records/sheet'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'
import { FAILURE } from '../api'

/** The kinds of contractor. `group` is where the service keeps their certificates. */
export const contractors: { block: Block; group: string }[] = [
  {
    group: 'CONSTRUCT_UNIT',
    block: {
      title: '施工单位',
      kind: 'coalConstructUnit',
      failure: FAILURE,
      nameOf: ({ csConstructUnitName }) => textOf(csConstructUnitName),
      parts: [
        {
          rows: [
            ['资质证书编号', 'csQualifcertNum'],
            ['资质证书等级', 'csQualifcertLevel'],
            ['安全生产许可证编号', 'csSafeliceNum'],
            ['安全生产许可证有效期', 'csSafeliceExpiradate'],
          ],
        },
      ],
    },
  },
  {
    group: 'SUPERVISION_UNIT',
    block: {
      title: '监理单位',
      kind: 'coalSupervisionUnit',
      failure: FAILURE,
      nameOf: ({ csSupervisionUnitName }) => textOf(csSupervisionUnitName),
      parts: [
        {
          rows: [
            ['资质证书编号', 'csQualifcertNum'],
            ['资质证书等级', 'csQualifcertLevel'],
            ['资质证书有效期', 'csQualifcertExpiradate'],
          ],
        },
      ],
    },
  },
]

/**
 * The heading is the team's name, which leaves the distance as the only row.
 */
export const rescueTeams: Block = {
  title: '应急救援队伍',
  kind: 'coalEmergencyTeam',
  failure: FAILURE,
  nameOf: ({ csEmergencyName }) => textOf(csEmergencyName),
  parts: [{ rows: [['专职应急救援队伍距离', 'csEmergencyDistance']] }],
}

/**
 * Stands apart from the licence rows because a plain "no" is still worth showing.
 */
const contract: Cell = ['是否承包托管：', 'csContractHostFlag', flag]
/**
 * These rows follow only a "yes", which makes four rows in all. Here csQualifcertNum is labelled
 * as a safety licence number, while in the contractor blocks the same field name holds a
 * qualification certificate number.
 */
const licence: Cell[] = [
  ['承包托管单位安全生产许可证编号：', 'csQualifcertNum'],
  ['承包托管单位安全生产许可证有效期：', 'csQualifcertDate'],
  ['承包单位所属煤炭集团：', 'csCustodyGroup'],
]
/** The flag is the text "0" if the answer is no. The number 0 means that nobody has answered. */
export const custodyRows = ({ csContractHostFlag }: MineRecord) => [
  ...(csContractHostFlag ? [contract] : []),
  ...(isTrue(csContractHostFlag) ? licence : []),
]
