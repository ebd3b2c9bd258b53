/*
 * Describes the three states of alarms as data: for each, the call that counts it, the call and
 * columns for its areas, and the list of its mines. A mine list joins a load call to the fields
 * that are read from its rows. Field names belong to the call beside them. `alarmRealNum`, for
 * example, stands for 真实报警 among handled alarms but for 正在报警 in `mineDetails`, so lines can't be
 * moved from one list to another by name alone.
 */
import type { FigureColumn } from '@/components/table/sorting'
import { wholeOf } from '@/components/table/wholeOf'
import type { Figure } from '@/modules/alarms/shared/records'
import { type AreaQuery, alarmCenterCenterApi, type MineRow } from '../api'

/**
 * In `states`, the first two entries set `hours`, 2 and 24, and the third sets `isDated` instead.
 */
interface State {
  name: string
  /** Asks for the number on the card. */
  count: (query: AreaQuery) => ReturnType<typeof alarmCenterCenterApi.getRealCount>
  /** Alarms that last longer than so many hours are long ones. */
  hours?: number
  /** Only handled alarms are counted by days. */
  isDated?: boolean
  areas: (query: AreaQuery) => ReturnType<typeof alarmCenterCenterApi.getRealAreaCountVoList>
  /**
   * These fields are read from the rows that `areas` loads, so the two have to change together.
   */
  columns: FigureColumn[]
  mines: MineList
}

/** A list of mines: how it loads, and what it shows of each mine. */
export interface MineList {
  /**
   * The calls used here come from one helper in the api, so they share this type: an area query
   * with `current` and `size` goes in, and a page or null comes out.
   */
  load: typeof alarmCenterCenterApi.LoadAlarmDetail
  /** Stands at the right of the name. */
  figure?: { colour: string; of: (mine: MineRow) => Figure | undefined }
  /**
   * `field` is a plain string, and a mine's numbers sit behind an index signature. A misspelt name
   * therefore compiles and only gives undefined.
   */
  lines: { label: string; field: string; colour?: string }[]
}

const api = alarmCenterCenterApi
/**
 * For columns that can be sorted. The first two columns of handled alarms are written out without
 * it and so lack `isSortable`.
 */
const sorted = (title: string, field: string): FigureColumn => ({ title, field, isSortable: true })

/** In the order of their cards. */
export const states: State[] = [
  {
    name: '正在报警',
    count: api.getRealCount,
    hours: 2,
    areas: api.getRealAreaCountVoList,
    columns: [sorted('煤矿数', 'alarmMineNum'), sorted('报警数', 'alarmTotalNum')],
    mines: {
      load: api.LoadRealAlarmSummaryForLeaf,
      figure: {
        colour: 'var(--danger)',
        // Made from both kinds of alarm, where the other two states take `alarmTotalNum` from the
        // row.
        of: ({ ch4AlarmNum, otherAlarmNum }) => wholeOf([ch4AlarmNum, otherAlarmNum]),
      },
      lines: [
        { label: '甲烷', field: 'ch4AlarmNum' },
        { label: '其他', field: 'otherAlarmNum' },
      ],
    },
  },
  {
    name: '未处理报警',
    count: api.getProcessingCount,
    hours: 24,
    areas: api.LoadHisAlarmNoDealClassForLow,
    columns: [
      sorted('煤矿数', 'alarmMineNum'),
      sorted('报警数', 'alarmTotalNum'),
      sorted('疑似报警', 'alarmSuspectedNum'),
      sorted('数据异常', 'dataAbnormalNum'),
      sorted('疑似标校', 'adjustSuspectedNum'),
      sorted('其他', 'otherNum'),
    ],
    mines: {
      load: api.LoadHisAlarmNoDealClassForLeaf,
      figure: { colour: 'var(--warn)', of: ({ alarmTotalNum }) => alarmTotalNum },
      lines: [
        { label: '疑似报警', field: 'alarmSuspectedNum' },
        { label: '其他', field: 'otherNum' },
      ],
    },
  },
  {
    name: '已处理报警',
    count: api.getProcessedCount,
    isDated: true,
    areas: api.LoadHisAlarmDealClassForLow,
    columns: [
      { title: '煤矿数', field: 'alarmMineNum' },
      { title: '报警数', field: 'alarmTotalNum' },
      sorted('真实报警', 'alarmRealNum'),
      sorted('误报警', 'alarmWrongNum'),
      sorted('标校', 'alarmAdjustNum'),
      sorted('风电闭锁试验', 'alarmWindElectricNum'),
      sorted('甲烷电闭锁试验', 'alarmGasElectricNum'),
      sorted('切换试验', 'alarmSwitchNum'),
    ],
    mines: {
      load: api.LoadHisAlarmDealClassForLeaf,
      figure: { colour: 'var(--good)', of: ({ alarmTotalNum }) => alarmTotalNum },
      lines: [
        { label: '真实报警', field: 'alarmRealNum' },
        { label: '其他', field: 'otherTotalNum' },
      ],
    },
  },
]
export type AlarmState = State

/** All states of a mine together. */
export const mineDetails: MineList = {
  load: api.LoadAlarmDetail,
  lines: [
    { label: '正在报警', field: 'alarmRealNum', colour: 'var(--danger)' },
    { label: '未处理报警', field: 'alarmProcessingNum', colour: 'var(--warn)' },
    { label: '已处理报警', field: 'alarmProcessedNum', colour: 'var(--good)' },
  ],
}
