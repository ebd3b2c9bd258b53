/*
 * Makes up a history of alarms for each mine and keeps it as long as its world. The number of
 * alarms in a mine's condition drives everything: running, ended, reported and handled ones are
 * derived from it, and a mine with 0 gets none at all. The lists of all mines are merged and
 * sorted on the first call, and later counts filter that same array.
 */
import { timeText } from './clock'
import { conditionOf } from './conditions'
import { type Sensor, sensorsOf } from './sensors'
import { headOf, type Mine, mines, officerOf, type Person, type World } from './world'

export interface Disposal {
  handleId: string
  typeCode: string
  typeName?: string
  reason?: string
  measure?: string
  situation?: string
  /** "1" if the alarm came from a test during an inspection by a superior authority. */
  inspected?: string
  files: { category: string; id: string }[]
  by: { id: string; name: string }
  time: string
  batch?: string
  supplement?: string
}

export interface Alarm {
  id: string
  mine: Mine
  /** Missing where another system reports the alarm. */
  sensor?: Sensor
  /** What the other system says. */
  report?: { kind: string; source: string; text: string; place: string }
  start: string
  /** Missing while the alarm goes on. */
  end?: string
  /** What the sensor read at its peak. */
  highest: number
  /** The cause that the service suspects before anybody has looked. */
  suspected: string
  handled?: Disposal
}

/**
 * Handling outranks the end: a handled alarm is neither running nor waiting, even if it has no
 * end.
 */
export const isRunning = ({ end, handled }: Alarm) => !end && !handled
export const isWaiting = ({ end, handled }: Alarm) => Boolean(end) && !handled

const MINUTE = 60_000

const disposals: Pick<Disposal, 'typeCode' | 'typeName' | 'reason' | 'measure' | 'situation' | 'inspected'>[] = [
  { typeCode: '1', typeName: '真实报警', reason: '割煤时瓦斯涌出量增大', measure: '停止割煤，加大风量' },
  { typeCode: '3', typeName: '标校', situation: '传感器按期标校' },
  { typeCode: '2', typeName: '误报警', situation: '传感器进水，已更换' },
  { typeCode: '5', typeName: '风电闭锁试验', inspected: '0' },
]

function sampleAlarms(world: World, mine: Mine): Alarm[] {
  const now = Number(world.now())
  // Sensors of kind L are left out, since their reading in the curves ignores alarms.
  const sensors = sensorsOf(world, mine).filter(({ type }) => type.kind !== 'L')
  let number = 0

  // Each call takes the next number for its id, so reordering the groups below renames alarms.
  // `place` wraps around the sensors and also sets the peak at 1.1 to 1.4 times the limit: place 5
  // gives 5 % 4 = 1, so 1.2 times.
  function alarm(minutesAgo: number, minutes: number | undefined, place: number): Alarm {
    number += 1
    const sensor = sensors[place % sensors.length]
    const start = now - minutesAgo * MINUTE
    return {
      id: `${mine.code}-${number}`,
      mine,
      sensor,
      start: timeText(start),
      end: minutes === undefined ? undefined : timeText(start + minutes * MINUTE),
      highest: (sensor?.type.alarmAt ?? 0.8) * (1.1 + (place % 4) / 10),
      suspected: String(1 + (place % 3)),
    }
  }
  const count = (length: number, make: (index: number) => Alarm) => Array.from({ length }, (_, index) => make(index))
  const { alarms: running } = conditionOf(mine)

  const going = count(running * (world.large ? 20 : 1), (index) => alarm(25 + 47 * index, undefined, index * 5))
  // With 0 running, `&&` passes the 0 on as the length, so nothing has ended either.
  const ended = count(running && (world.large ? 1000 : 4), (index) =>
    alarm(300 + 700 * index, 12 + index, 7 * (index % 40)),
  )
  const reported: Alarm[] = running
    ? [
        {
          ...alarm(2000, 30, 0),
          sensor: undefined,
          report: {
            kind: '视频识别',
            source: '工业视频AI分析',
            text: '皮带机头有人员违规跨越皮带',
            place: '主斜井皮带机头',
          },
        },
      ]
    : []
  // Alarm `index` starts 120 + 1300 * index minutes ago and is handled 40 minutes later, but lasts
  // 8 + index minutes. With 2 running there are 26, the longest 33 minutes; from index 33 on,
  // handling would come before the end.
  const handled = count(running ? 13 * running : 0, (index): Alarm => {
    const past = alarm(120 + 1300 * index, 8 + index, index * 3)
    const disposal = disposals[index % disposals.length]
    if (!disposal) return past
    return {
      ...past,
      handled: {
        ...disposal,
        handleId: `H${past.id}`,
        files: [],
        by: (index % 2 ? officerOf(mine) : headOf(mine)) as Person,
        time: timeText(now - (80 + 1300 * index) * MINUTE),
        // Two in a row were handled together.
        batch: index === 1 || index === 5 ? `B${mine.code}` : undefined,
        supplement: index ? undefined : '已组织通风科复查，风量恢复正常',
      },
    }
  })
  return [...going, ...ended, ...reported, ...handled]
}

const kept = new WeakMap<World, Alarm[]>()

/** Every alarm of every mine, the latest first. All homes, lists and maps count from this list. */
export function alarmsOf(world: World) {
  const known = kept.get(world)
  if (known) return known
  // Start times are texts of fixed width, so comparing them as text orders them by time.
  const all = mines
    .flatMap((mine) => sampleAlarms(world, mine))
    .sort((one, other) => other.start.localeCompare(one.start))
  kept.set(world, all)
  // Callers share this array, so sorting or changing it in place would alter it for all of them.
  return all
}

export const runningIn = (world: World, { code }: Mine) =>
  alarmsOf(world).filter((alarm) => alarm.mine.code === code && isRunning(alarm)).length
