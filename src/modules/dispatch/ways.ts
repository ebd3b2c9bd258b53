import { openPath } from '@/common/router/openPath'
import type { AbnormalEvent, Disposer, MonitorPoint } from './api'

/** How the dispatchers' screens open each other, and what each hands on. */
type Code = string | number

/** In an address a list travels as JSON; what isn't there stays out. */
function open(path: string, query: Record<string, Code | boolean | object | null | undefined>) {
  const texts = Object.entries(query).flatMap(([name, value]) =>
    value === null || value === undefined
      ? []
      : [[name, typeof value === 'object' ? JSON.stringify(value) : `${value}`]],
  )
  openPath(`${path}?${new URLSearchParams(texts)}`)
}

/** The one event that the next screen is about, where the user has chosen it already. */
const only = (event?: AbnormalEvent) => event && [event]

export const openDetail = ({ configId, location }: Pick<MonitorPoint, 'configId' | 'location'>) =>
  open('/hd/detail', { configId, location })

export const reportMissed = (configId: Code) => open('/hd/missingReport', { configId })

export const reportFalse = (configId: Code, event?: AbnormalEvent) =>
  open('/hd/misreport', { configId, exceptionList: only(event) })

interface Disposal {
  configId: Code
  /** Who may be given the event. */
  personName: Disposer[]
  /** He may dispose of events, but give them to nobody. */
  isDisabled?: boolean
  event?: AbnormalEvent
}
export const dispose = ({ configId, personName, isDisabled, event }: Disposal) =>
  open('/hd/management', { personName, configId, isDisabled: isDisabled || undefined, exceptionList: only(event) })

export const openRecord = (id: Code) => open('/hd/disposalRecord', { id })
