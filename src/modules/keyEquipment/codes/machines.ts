import { ArrowUpDown, CircleGauge, Cog, Cylinder, Droplets, Fan } from '@lucide/vue'
import type { Component } from 'vue'
import { textOf } from '@/common/utils/textOf'
import type { MonitoredDevice } from '../api'
import BeltIcon from './BeltIcon.vue'
import fan from './fan.svg'
import machine from './machine.svg'

const icons: [Component, codes: string][] = [
  // Drills of both kinds stand among the machines that mine, as 11 and 12.
  [Cog, 'C1 C2 C3 11 C6 C7 C8 C9 12 C10 C11 C12 C13 C14 C15 C16'],
  [BeltIcon, 'Y1 Y2 Y3 Y4 Y5 Y6 Y7 Y8 Y9 Y10 Y11 Y12 Y13'],
  [Cog, 'Z1 Z2 Z3 Z4'],
  [ArrowUpDown, 'T1 T2 T3 T4 T5'],
  [Fan, 'F1 F2 F3 F4 F5 F6 F7'],
  [Cog, 'D1 D2 D3 D4 D5 D6 D7 D8'],
  [Droplets, 'B1 B2 B3 B4 B5 B6 B7 B8 B9 B10 B11 B12 B13 B14 B15'],
  [Cog, 'TY1 TY2 TY3 TY4 TY5 TY6 TY7 TY8 TY9 DQ1 DQ2 DQ3 X1 X2 X3 X4 X5 X6 X7 X8 X9'],
  [Cog, 'RY1 RY3 RY4 RY8 RY9 RY10 RY11 RY12 RY99'],
  [CircleGauge, 'RY2'],
  [Droplets, 'RY5'],
  [Cylinder, 'RY6 RY7'],
]
const iconOf = Object.fromEntries(icons.flatMap(([icon, codes]) => codes.split(' ').map((code) => [code, icon])))

/** The names of the kinds, for a machine that has none of its own. */
const labels: Record<string, string> = {
  C1: '掘进机',
  C2: '采煤机',
  11: '钻机',
  12: '凿岩机',
  C16: '其它采掘设备',
  Y3: '皮带机',
  Y13: '其它运输设备',
  Z4: '其它支护设备',
  T2: '提升机',
  T5: '其它提升设备',
  F1: '风机',
  F2: '空压机',
  F7: '其它通风设备',
  D8: '其它电机',
  B15: '排水泵',
  TY9: '其它设备',
  DQ1: '变频器',
  DQ2: '变压器',
  DQ3: '配电箱',
  X9: '其它洗选设备',
  RY2: '流量计',
  RY5: '泵',
  RY6: '压缩机',
  RY7: '燃气表',
  RY9: 'CNG设备',
  RY99: '其它燃气设备',
}

const pictures: Record<string, string> = { F1: fan }

/** For a machine or a mine without a picture. */
export const defaultPicture = machine

/** The name, the icon and the picture of a kind of machine, as far as there are any. */
export function kindOf({ Flags }: Pick<MonitoredDevice, 'Flags'>) {
  const [first, second] = Flags ?? []
  const code = textOf(first) || textOf(second)
  return { label: labels[code], icon: iconOf[code], picture: pictures[code] }
}
