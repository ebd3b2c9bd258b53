/*
 * Gives the running state of a device as text, colour and icon, with a fixed entry for any status
 * that isn't listed.
 */
import { CircleHelp, CirclePlay, CircleStop, type LucideIcon } from '@lucide/vue'
import type { MonitoredDevice } from '../api'

interface RunningState {
  text: string
  colour: string
  icon: LucideIcon
}
const states: Record<string, RunningState> = {
  '0': { text: '停止', colour: '#A5A5A5', icon: CircleStop },
  '1': { text: '运行', colour: '#8DF567', icon: CirclePlay },
}
const unknown: RunningState = { text: '未知', colour: '#D88D39', icon: CircleHelp }

/**
 * Compared as text, so 1 and '1' are the same state; null or a missing status gives `unknown`.
 */
export const stateOf = ({ RealStatus }: Pick<MonitoredDevice, 'RealStatus'>) => states[String(RealStatus)] ?? unknown
