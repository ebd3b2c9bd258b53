import { type Call, ok, refuse, type ServiceTable } from '../../../service'
import type { Person } from '../../../world'
import { DIGGING, ELECTRICITY, EMPLOYMENT, type Item, UNDERGROUND } from './items'
import type { DayReport } from './materials'
import type { Road } from './road'

/** How a reader gets to see a report; `signed` says whose it is. */
type Form = (report: DayReport, signed: object) => unknown
const whole: Form = (report, signed) => ({ ...report, ...signed })

/** Reads a report by its item, where the item is the reader's business; one that nobody answered has no report yet. */
export const reader =
  (road: Road, mayRead: (item: Item, user: Person) => boolean, isAnswered = ({ report }: Item) => Boolean(report)) =>
  (code: string, write = whole) =>
  ({ param, user }: Call) => {
    const item = road.all().find((other) => other.id === param('id') && other.code === code && mayRead(other, user))
    if (!item) return refuse('没有找到该汇报')
    const { id, period, signature, report } = item
    return ok(report && isAnswered(item) ? write(report(), { pid: id, reportDate: period, ...signature }) : null)
  }
export type Read = ReturnType<typeof reader>

/** What both sides read at the same addresses. */
export const readings = (read: Read): ServiceTable => ({
  'GET /vx-slen-c/specReportDig/getByPid/:id': (call) => {
    const answer = read(DIGGING)(call)
    return answer.code ? answer : (answer.data ?? [])
  },
  'GET /vx-slen-c/specReportEmploy/:id': read(EMPLOYMENT),
  'GET /vx-slen-c/specReportElecConsume/:id': read(ELECTRICITY),
  'GET /vx-slen-c/specReportUndermineOperator/:id': read(UNDERGROUND),
})
