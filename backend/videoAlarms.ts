/*
 * Keeps the cameras that an analysis watches and the alarms it raised, as one changeable store for
 * each world. videoAlarmsOf builds the store on first use and fills it with past alarms; later
 * calls with that world get the same store. A new alarm enters through raise, may be given to
 * somebody by assign, and ends by dispose or cancel. A change that succeeds alters the shared list
 * first and then calls the listeners, so a listener that reads the store sees the new state.
 */
import { atBeijing, timeText } from './clock'
import { numbering } from './service'
import { count, type Mine, mines, officerOf, type Person, people, type World } from './world'

/** A camera whose pictures an analysis watches by some rules. */
export interface Point {
  id: string
  configId: string
  mine: Mine
  location: string
  online: boolean
  rules: string[]
  /** The phones of those who follow it. */
  followers: Set<string>
}

/** 0 waits, 2 is somebody's task, 1 is done. */
type State = 0 | 1 | 2

export interface VideoAlarm {
  id: string
  point: Point
  text: string
  level: number
  start: string
  end: string
  state: State
  /**
   * Missing while the alarm waits, and also on one that was disposed of without ever being
   * assigned.
   */
  assignee?: Person
  assigned?: string
  handler?: Person
  handled?: string
}

const places: [location: string, rules: string[]][] = [
  ['主斜井皮带机头', ['皮带堆煤', '皮带跑偏', '人员进入皮带区域']],
  ['主井口', ['未戴安全帽', '人员聚集']],
  ['中央水泵房', ['离岗睡岗', '水仓水位异常']],
  ['采煤工作面', ['护帮板未收回', '采煤机前有人']],
  ['中央变电所', ['明火烟雾', '非工作人员进入']],
  ['调度室', ['离岗睡岗']],
]

const MINUTE = 60_000
export const personBy = (phone: string) => people.find((person) => person.phone === phone)

/** What the analysis of video found in the mines, and what became of it. All lists, counts and messages use it. */
function createVideoAlarms(world: World) {
  const now = () => Number(world.now())
  const points: Point[] = mines.flatMap((mine) =>
    count(world.large ? 60 : places.length, (index) => {
      const [location = '', rules = []] = places[index % places.length] ?? []
      // With 60 cameras the six places repeat: index 6 gives round 1, whose location ends in 2.
      const round = Math.floor(index / places.length)
      return {
        id: `${mine.code}-${index + 1}`,
        configId: `${mine.code}${String(index + 1).padStart(3, '0')}`,
        mine,
        location: round ? `${location}${round + 1}` : location,
        online: index % 6 !== 4,
        rules,
        followers: new Set<string>(),
      }
    }),
  )
  const alarms: VideoAlarm[] = []
  const nextId = numbering()
  const listeners = new Set<() => void>()
  const changed = () => {
    for (const tell of listeners) tell()
  }

  // State 0 spreads nothing, so a waiting alarm has neither assignee nor handler. Listeners are
  // left to the caller.
  function add(point: Point, text: string, level: number, start: number, state: State = 0) {
    const person = officerOf(point.mine)
    const alarm: VideoAlarm = {
      id: nextId(),
      point,
      text,
      level,
      start: timeText(start),
      end: timeText(start + 45_000),
      state,
      ...(state && { assignee: person, assigned: timeText(start + 3 * MINUTE) }),
      ...(state === 1 && { handler: person, handled: timeText(start + 21 * MINUTE) }),
    }
    alarms.push(alarm)
    return alarm
  }
  for (const mine of mines) {
    const own = points.filter((point) => point.mine === mine && point.online)
    for (let index = world.large ? 200 : 20; index > 0; index -= 1) {
      // The last two online cameras start without alarms: five online give modulo 3, so index 4
      // picks 16 % 3 = 1, the second.
      const point = own[(index * index) % (own.length > 3 ? own.length - 2 : 1)] as Point
      // Of 20 alarms, 15 are done, index 4 is assigned and four wait. The latest done one began
      // 282 minutes ago, so its handling 21 minutes later is already past.
      const state = index > 5 ? 1 : index === 4 ? 2 : 0
      add(point, point.rules[index % point.rules.length] ?? '', 1 + (index % 3), now() - index * 47 * MINUTE, state)
    }
  }

  const running = (point: Point) => alarms.filter((alarm) => alarm.point === point && alarm.state !== 1)
  return {
    points,
    running,
    /** Those of a mine, the newest first. */
    alarmsIn: (mine: Mine) =>
      alarms
        .filter(({ point }) => point.mine === mine)
        .sort((one, other) => other.start.localeCompare(one.start) || Number(other.id) - Number(one.id)),
    alarmBy: (id: string) => alarms.find((alarm) => alarm.id === id),
    listen(tell: () => void) {
      listeners.add(tell)
      return () => listeners.delete(tell)
    },
    /** The analysis has found something at this moment. */
    raise(point: Point, text = point.rules[0] ?? '', level = 1, time?: string) {
      const alarm = add(point, text, level, time ? atBeijing(time) : now())
      changed()
      return alarm
    },
    // Works on a task that somebody already has, too, and then replaces assignee and time. An
    // unknown phone or a finished alarm changes nothing.
    assign(alarm: VideoAlarm, phone: string) {
      const assignee = personBy(phone)
      if (!assignee || alarm.state === 1) return false
      Object.assign(alarm, { state: 2, assignee, assigned: world.time() })
      changed()
      return true
    },
    dispose(alarm: VideoAlarm, phone: string) {
      const handler = personBy(phone)
      if (!handler || alarm.state === 1) return false
      Object.assign(alarm, { state: 1, handler, handled: world.time() })
      changed()
      return true
    },
    // Takes the alarm out of the list instead of giving it a state, so no list or count shows it
    // again.
    cancel(alarm: VideoAlarm) {
      if (alarm.state === 1) return false
      alarms.splice(alarms.indexOf(alarm), 1)
      changed()
      return true
    },
  }
}

export type VideoAlarms = ReturnType<typeof createVideoAlarms>

const known = new WeakMap<World, VideoAlarms>()
/** There is one for each server, so that a test can raise an alarm that the app hears of. */
export function videoAlarmsOf(world: World) {
  const alarms = known.get(world) ?? createVideoAlarms(world)
  known.set(world, alarms)
  return alarms
}
