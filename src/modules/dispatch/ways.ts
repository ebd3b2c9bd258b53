import { openPath } from '@/common/router/openPath'
import type { AbnormalEvent, Disposer } from './api'

/** How the screens of this module open each other: each names a point or an event in its address. */
type Id = string | number

const open = (path: string, query: Record<string, Id>) =>
  openPath(`${path}?${new URLSearchParams(Object.entries(query).map(([name, value]) => [name, String(value)]))}`)

/** A single event travels as a list of one. */
const chosen = (event?: AbnormalEvent) => event && { exceptionList: JSON.stringify([event]) }

export const openDetail = (configId: Id, location?: string | null) =>
  open('/hd/detail', { configId, location: location ?? '' })

export const reportMissed = (configId: Id) => open('/hd/missingReport', { configId })

export const reportFalse = (configId: Id, event?: AbnormalEvent) =>
  open('/hd/misreport', { configId, ...chosen(event) })

interface Disposal {
  /** To whom an event may be given. */
  persons: Disposer[]
  /** Without one, it is chosen there. */
  event?: AbnormalEvent
  /** Whoever gives out nothing, or an event that somebody has already. */
  onlyDispose?: boolean
}
export const dispose = (configId: Id, { persons, event, onlyDispose }: Disposal) =>
  open('/hd/management', {
    configId,
    personName: JSON.stringify(persons),
    ...chosen(event),
    ...(onlyDispose && { isDisabled: 'true' }),
  })

export const openRecord = (id: Id) => open('/hd/disposalRecord', { id })
