/*
 * Translates the alarm type in an answer into a name, an icon and a level. `alarmTypeOf` looks the
 * text up in one table and falls back to a fixed entry, so callers get something to show for an
 * unlisted type too.
 */
import { ArrowDown, ArrowUp, CircleCheck, CircleHelp, type LucideIcon, TriangleAlert } from '@lucide/vue'

interface AlarmType {
  /** Read aloud in place of the icon. */
  name: string
  icon: LucideIcon
  level: 'alarm' | 'warning' | 'good' | 'unknown'
}
/**
 * Shared by two spellings of the same alarm, 'alarm_up' and 'alarm hi', so that they can't drift
 * apart.
 */
const alarmUp: AlarmType = { name: '高限报警', icon: ArrowUp, level: 'alarm' }
const alarmDown: AlarmType = { name: '低限报警', icon: ArrowDown, level: 'alarm' }

const types: Record<string, AlarmType> = {
  alarm_up: alarmUp,
  'alarm hi': alarmUp,
  alarm_value: { name: '报警', icon: TriangleAlert, level: 'alarm' },
  alarm_low: alarmDown,
  'alarm lo': alarmDown,
  warn_up: { name: '高限预警', icon: ArrowUp, level: 'warning' },
  warn_value: { name: '预警', icon: TriangleAlert, level: 'warning' },
  warn_low: { name: '低限预警', icon: ArrowDown, level: 'warning' },
  normal: { name: '正常', icon: CircleCheck, level: 'good' },
}
const unknown: AlarmType = { name: '未知', icon: CircleHelp, level: 'unknown' }

/**
 * The match is exact, capitals and spaces included. Null becomes the text 'null', which isn't
 * listed, and so ends at `unknown`.
 */
export const alarmTypeOf = (type: unknown) => types[String(type)] ?? unknown
