import { daysBefore } from '../../../clock'
import { numbering, ok, refuse } from '../../../service'
import { type Mine, mines, type Person, type World } from '../../../world'
import {
  CONFIRMED,
  type Item,
  isMonthly,
  mayReport,
  OPEN,
  REFUSED,
  reportNames,
  SAVED,
  SUBMITTED,
  sampleItems,
  UNDERGROUND,
  unsigned,
} from './items'

export const isReported = ({ status }: Item) => status === SUBMITTED || status === CONFIRMED
export const isToWrite = ({ status }: Item) => [SAVED, OPEN, REFUSED].includes(status)
const reportedAlready = ({ code }: Item) => `该${isMonthly(code) ? '月' : '天'}已汇报`

/** What a mine has only saved is not its word yet: to an inspector it has not answered. */
export const shownStatus = ({ status }: Item) => (status === SAVED ? OPEN : status)
export const isToVerify = (item: Item) => [OPEN, SUBMITTED].includes(shownStatus(item))

export interface Answer {
  code: string
  period?: string
  report: object
  /** The item that it answers, where the mine says so. */
  pid?: string
  /** Only kept for the mine. */
  saved?: boolean
}

/** The way of the reports, from the inquiry to the verdict. What their status doesn't allow is answered with a reason. */
export function createRoad(world: World) {
  let items = sampleItems(world)
  const nextId = numbering(700 + items.length)

  /** A mine's reports of one kind, the newest first. */
  const ownItems = ({ org }: Person, code: string) =>
    items
      .filter((item) => item.mine.code === org && item.code === code)
      .sort((one, other) => other.period.localeCompare(one.period))

  function begin(mine: Mine, code: string, period: string) {
    const item: Item = { id: nextId(), code, mine, period, status: OPEN, known: false, signature: unsigned }
    items = [item, ...items]
    return item
  }

  /** A report belongs to its day or month; what nobody asked about yet corrects the item that it names. */
  function answeredBy(user: Person, { code, pid }: Answer, period: string) {
    const own = ownItems(user, code)
    const today = world.today()
    // Who asks for today's people, which are counted tomorrow, is told of the last whole day.
    const isEarly = (item: Item) =>
      code === UNDERGROUND && item.status === OPEN && item.period === today && period === daysBefore(today, 1)
    return own.find((item) => item.period === period) ?? own.find(({ id }) => id === pid) ?? own.find(isEarly)
  }

  return {
    all: () => items,
    ownItems,
    /** The last report before a day: lengths and stocks go on from there. */
    lastBefore: (user: Person, code: string, day: string) =>
      ownItems(user, code)
        .find(({ period, report }) => period < day && report)
        ?.report?.(),

    ask(mineCode: string, day: string, codes: string[]) {
      const mine = mines.find(({ code }) => code === mineCode)
      if (!mine) return refuse('请选择煤矿信息')
      if (!day) return refuse('请选择询问日期')
      if (!codes.length || codes.some((code) => !reportNames[code])) return refuse('请选择汇报项目')
      const asked = codes.map((code) => {
        const period = day.slice(0, isMonthly(code) ? 7 : 10)
        const item = items.find((other) => other.mine === mine && other.code === code && other.period === period)
        return { code, period, item }
      })
      const reported = asked.find(({ item }) => item && !isToWrite(item))?.item
      if (reported) return refuse(`${reportNames[reported.code]}：${reportedAlready(reported)}`)
      for (const { code, period, item = begin(mine, code, period) } of asked) item.known = true
      return ok()
    },

    answer(user: Person, answer: Answer) {
      const { code, period, report, saved = false } = answer
      const mine = mines.find((other) => other.code === user.org)
      if (!mine || !mayReport(user)) return refuse('没有权限')
      if (!period) return refuse('请选择汇报日期')
      const answered = answeredBy(user, answer, period)
      if (answered && !isToWrite(answered)) return refuse(reportedAlready(answered))
      const item = answered ?? begin(mine, code, period)
      Object.assign(item, {
        period,
        status: saved ? SAVED : SUBMITTED,
        known: item.known || !saved,
        signature: saved ? unsigned : { ...unsigned, createName: user.name, createTime: world.time() },
        report: () => report,
      })
      return ok()
    },

    withdraw({ org }: Person, id: string) {
      const item = items.find((other) => other.id === id && other.mine.code === org)
      if (!item) return refuse('没有找到该汇报')
      if (item.status !== SUBMITTED) return refuse(item.status === CONFIRMED ? '汇报已确认，不能撤回' : '汇报尚未提交')
      Object.assign(item, { status: OPEN, signature: unsigned })
      return ok()
    },

    /** All of them or none. */
    verify({ name, role = '' }: Person, ids: string[], status: number) {
      if (!/ZUZHANG|ZUYUAN/.test(role)) return refuse('没有权限')
      if (![CONFIRMED, REFUSED].includes(status)) return refuse('请选择通过或不通过')
      const chosen = items.filter(({ id, known }) => known && ids.includes(id))
      if (!ids.length || chosen.length < ids.length) return refuse('没有找到该汇报')
      const verified = chosen.find((item) => !isToVerify(item))
      if (verified) return refuse(`${verified.mine.shortName}${reportNames[verified.code]}已核查`)
      for (const item of chosen) {
        item.status = status
        item.signature = { ...item.signature, confirmName: name, confirmTime: world.time() }
      }
      return ok()
    },

    /** How many reports a mine has still to write, and an inspector to verify. */
    toWrite: ({ org }: Person) => items.filter((item) => item.mine.code === org && isToWrite(item)).length,
    toVerify: () => items.filter((item) => item.known && isToVerify(item)).length,
  }
}
export type Road = ReturnType<typeof createRoad>
