/*
 * Describes the section on working faces: two blocks on the faces themselves, for coal getting and
 * for tunnelling, and two on their yearly reports. All four kinds are lists, so each block has a
 * nameOf to head its records. Faces are headed by name and reports by year.
 */
import { textOf } from '@/common/utils/textOf'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'
import { FAILURE } from '../api'
import { unit } from '../formats'

/**
 * Shared by both blocks of faces, whose kinds hold the name in the same field.
 */
const faceName = ({ csWorkFaceName }: MineRecord) => textOf(csWorkFaceName)
/**
 * A reporting year of 2020 gives 2020年. The sign is added to whatever textOf returns, so a record
 * without a year is not left out.
 */
const yearName = ({ csReportingYear }: MineRecord) => `${textOf(csReportingYear)}年`

/**
 * The blocks of faces send no query and keep the default order, the latest created first. The
 * yearly reports replace descs with cs_reporting_year, so a report entered late still takes its
 * place by its year. That value is the service's column name in snake case, not the record's field
 * csReportingYear. The yearly lists come without an envelope and the others with one, which LISTS
 * settles by kind, so a changed kind can change how the answer is read.
 */
export const workingFace: Block[] = [
  {
    title: '采煤工作面信息（实时更新，每月至少报一次）',
    kind: 'coalReturnWorkFace',
    failure: FAILURE,
    nameOf: faceName,
    parts: [
      {
        rows: [
          ['工作面编码', 'csWorkFaceCode'],
          ['工作面名称', 'csWorkFaceName'],
          ['开采煤层', 'csSeamName'],
          ['采煤工艺', 'csMineGatherstyleName'],
          ['巷道支护方式', 'csMineTunnelsupportstyleName'],
          ['通风方式', 'csMineVentilatestyleName'],
          ['工作面长度(米)', 'csWorkFaceLength'],
          ['采高(米)', 'csMineHeight'],
          ['计划开采时间', 'csPlanMineTime'],
          ['实际开采时间', 'csActualMineTime'],
          ['剩余采长', 'csRemainMineLength'],
          ['月产量', 'csMonthOutput'],
        ],
      },
    ],
  },
  {
    title: '掘进工作面信息（实时更新，每月至少报一次）',
    kind: 'coalDriveWorkFace',
    failure: FAILURE,
    nameOf: faceName,
    parts: [
      {
        rows: [
          ['工作面编码', 'csWorkFaceCode'],
          ['工作面名称', 'csWorkFaceName'],
          ['开采煤层', 'csSeamName'],
          ['掘进工艺', 'csMineDrivestyleName'],
          ['巷道支护方式', 'csMineTunnelsupportstyleName'],
          ['设计长度', 'csDesignLength'],
          ['掘进长度', 'csDriveLength'],
          ['煤层厚度', 'csSeamThickness'],
          ['煤层倾角', 'csSeamInclination'],
          ['局部通风机功率', 'csFanPower'],
          ['工作面风量', 'csBlowingRate'],
          ['顶底板岩性', 'csRflithologyText'],
          ['巷道断面', 'csRoadwaySection'],
        ],
      },
    ],
  },
  {
    title: '采煤工作面进度信息（年报）',
    kind: 'coalReturnWorkFacePro',
    query: { descs: 'cs_reporting_year' },
    failure: FAILURE,
    nameOf: yearName,
    parts: [
      {
        rows: [
          ['报告年度', 'csReportingYear'],
          ['回采率', 'csRecoveryPercentage'],
          ['自动化开采个数', 'csAutomaticMiningNumbers'],
          ['自动化开采产量(万吨)', 'csAutomaticMiningProduction'],
          ['综采个数', 'csFullyMechanizedNumbers'],
          ['综采产量(万吨)', 'csFullyMechanizedProduction'],
          ['普采个数', 'csCommonMiningNumbers'],
          ['普采产量(万吨)', 'csCommonMiningProduction'],
          ['炮采个数', 'csGunsTakenNumbers'],
          ['炮采产量(万吨)', 'csGunsTakenProduction'],
          ['其他个数', 'csOtherNumbers'],
          ['其他产量(万吨)', 'csOtherProduction'],
          ['机采率', 'csMechanicalProductionRate', unit('%')],
          ['非机采率', 'csMachineAdoptRate', unit('%')],
        ],
      },
    ],
  },
  {
    title: '掘进工作面进度信息（年报）',
    kind: 'coalDriveWorkFacePro',
    query: { descs: 'cs_reporting_year' },
    failure: FAILURE,
    nameOf: yearName,
    parts: [
      {
        rows: [
          ['报告年度', 'csReportingYear'],
          ['自动化装载进尺(米)', 'csAutomaticLoadingFootage'],
          ['机械装载进尺(米)', 'csMachineLoadingFootage'],
          ['非机械装载进尺(米)', 'csNonMachineLoadingFootage'],
          ['自动化掘进进尺(米)', 'csAutomaticDrivingFootage'],
          ['综掘个数', 'csComplexDrivingNumber'],
          ['综掘进尺(米)', 'csComplexDrivingFootage'],
          ['炮掘个数', 'csBlastingDrivingNumber'],
          ['炮掘进尺(米)', 'csBlastingDrivingFootage'],
          ['其他个数', 'csOtherNumber'],
          ['其他进尺(米)', 'csOtherFootage'],
        ],
      },
    ],
  },
]
