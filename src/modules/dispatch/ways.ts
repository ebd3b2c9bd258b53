import { openPath } from '@/common/router/openPath'
import type { AbnormalEvent, Disposer } from './api'

/** The id of a point or of an event. */
type Id = string | number

const open = (path: string, query: Record<string, Id>) =>
  openPath(`${path}?${new URLSearchParams(Object.entries(query).map(([name, value]) => [name, String(value)]))}`)

/** The forms expect a list of events, also for a single one. */
const chosen = (event?: AbnormalEvent) => event && { exceptionList: JSON.stringify([event]) }

export const openDetail = (configId: Id, location?: string | null) =>
  open('/hd/detail', { configId, location: location ?? '' })

export const reportMissed = (configId: Id) => open('/hd/missingReport', { configId })

export const reportFalse = (configId: Id, event?: AbnormalEvent) =>
  open('/hd/misreport', { configId, ...chosen(event) })

interface Disposal {
  /** The people to whom an event can be given. */
  persons: Disposer[]
  /** Without it, the user chooses an event in the form. */
  event?: AbnormalEvent
  /** For a user who can't assign events, or for an event that is assigned already. */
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
