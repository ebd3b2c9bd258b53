import { loadingHere } from '@/common/loadingHere'
import { FAILURE, keyEquipmentApi, type MineEquipmentStatus, type MineOnlineSummary, type RealAlarmItem } from '../api'
import { ownMines } from './ownMines'

export interface Overview {
  mines?: MineEquipmentStatus[]
  online?: MineOnlineSummary
  alarms?: { real_alarm?: string | number | null; real_alarm_list?: RealAlarmItem[] | null }
  /** The message of each part that the service has refused. */
  refusals: string[]
}

/** A part that is refused stays as it was `before`. If a request gets no answer, no part changes. */
export async function loadOverview(before: Overview): Promise<Overview> {
  const { codes } = ownMines()
  const refusals: string[] = []
  const part = <Part>(call: Promise<Part>, shown?: Part) =>
    call.catch((error: Error) => {
      if (error.message === FAILURE) throw error
      refusals.push(error.message)
      return shown
    })

  const close = loadingHere()
  try {
    const [mines, online, alarms] = await Promise.all([
      part(keyEquipmentApi.getCoalListAndStatus(codes), before.mines),
      part(keyEquipmentApi.getCoalLineState(codes), before.online),
      part(keyEquipmentApi.getRealTimeAlarmMonitoring(codes), before.alarms),
    ])
    return { mines, online, alarms, refusals }
  } catch (error) {
    // Something is shown already: it stays, under one line that offers to try again.
    if (before.refusals.length) return { ...before, refusals: [FAILURE] }
    throw error
  } finally {
    close()
  }
}
