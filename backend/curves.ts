import { type Alarm, alarmsOf, runningIn } from './alarms'
import { atBeijing, timeText } from './clock'
import { conditionOf } from './conditions'
import { keyOf, type Sensor, sensorsOf } from './sensors'
import { type Mine, mines, type World } from './world'

const SECOND = 1000
const MINUTE = 60 * SECOND

const rounded = (value: number) => Number(value.toFixed(2))

/** The moments at which an alarm began, was at its peak, and ended. */
function momentsOf({ start, end }: Alarm) {
  const from = atBeijing(start)
  const to = end ? atBeijing(end) : Number.POSITIVE_INFINITY
  return { from, peak: Math.min(from + 3 * MINUTE, to), to }
}

const kept = new WeakMap<World, Map<string, Alarm[]>>()
/** The alarms of one sensor: a report of all sensors asks for each of them. */
function alarmsAt(world: World, key: string) {
  const known = kept.get(world) ?? new Map<string, Alarm[]>()
  if (!kept.has(world)) {
    for (const alarm of alarmsOf(world)) {
      const own = alarm.sensor && keyOf(alarm.sensor)
      if (own) known.set(own, [...(known.get(own) ?? []), alarm])
    }
    kept.set(world, known)
  }
  return known.get(key) ?? []
}

/** The reading rises to the peak of the alarm, and falls slowly until the alarm ends. */
function readingDuring(alarm: Alarm, moment: number) {
  const { from, peak } = momentsOf(alarm)
  const least = alarm.sensor?.type.alarmAt ?? 0
  const share =
    moment < peak ? 0.4 + (0.6 * (moment - from)) / (peak - from) : Math.exp((peak - moment) / (20 * MINUTE))
  return rounded(least + share * (alarm.highest - least))
}

/** What a sensor read at a moment. It waves about its usual value; during an alarm it is above its limit. */
export function readerOf(world: World, sensor: Sensor) {
  const { kind, usual } = sensor.type
  const key = keyOf(sensor)
  // Moves the wave, so that no two sensors read the same.
  const shift = [...key].reduce((sum, letter) => 31 * sum + letter.charCodeAt(0), 0) % 9_000_000
  const alarms = alarmsAt(world, key).map((alarm) => ({ alarm, ...momentsOf(alarm) }))
  return (moment: number) => {
    const running = alarms.find(({ from, to }) => from <= moment && moment < to)
    if (kind === 'K') return running ? 1 - usual : usual
    if (kind === 'L') return Math.round(usual + moment / 3_600_000 - 490_000)
    if (running) return readingDuring(running.alarm, moment)
    const wave = 1 + 0.12 * Math.sin((moment + shift) / 2_700_000) + 0.05 * Math.sin((moment + shift) / 97_000)
    return rounded(usual * wave)
  }
}

/** A moment at each step, and the three moments of each alarm, so that no curve misses a peak. */
function momentsBetween(world: World, sensors: Sensor[], from: number, to: number, step: number) {
  const moments = []
  for (let moment = from; moment <= to; moment += step) moments.push(moment)
  const turns = sensors
    .flatMap((sensor) => alarmsAt(world, keyOf(sensor)).map(momentsOf))
    .flatMap((alarm) => Object.values(alarm).filter((moment) => from <= moment && moment <= to))
  return [...new Set([...moments, ...turns])].sort((one, other) => one - other)
}

const sensorBy = (world: World, key: string) =>
  mines
    .filter(({ code }) => key.startsWith(`${code}|`))
    .flatMap((mine) => sensorsOf(world, mine))
    .find((sensor) => keyOf(sensor) === key)

/** The curves of some sensors, each named by its key. If there is only one, its limits are added. */
export function curvesOf(world: World, keys: string, from: string, to: string) {
  const sensors = keys.split(',').flatMap((key) => sensorBy(world, key) ?? [])
  const step = (world.large ? 10 : 300) * SECOND
  const end = Math.min(atBeijing(to), Number(world.now()))
  const moments = momentsBetween(world, sensors, atBeijing(from), end, step)

  const series = sensors.map((sensor) => {
    const read = readerOf(world, sensor)
    const data = moments.map((moment) => ({ x: timeText(moment), y: read(moment), customdata: null }))
    return { name: `${sensor.place}${sensor.type.name}`, data }
  })
  const [only] = sensors
  if (sensors.length !== 1 || !only) return series
  const limits = [
    { name: '报警值', value: only.type.alarmAt },
    { name: '断电值', value: only.type.cutAt },
  ].filter(({ value }) => value !== undefined)
  const ends = [moments[0], moments[moments.length - 1]].flatMap((moment) => moment ?? [])
  return [
    ...series,
    ...limits.map(({ name, value }) => ({
      name,
      data: ends.map((moment) => ({ x: timeText(moment), y: value, customdata: null })),
    })),
  ]
}

/** What one sensor says now. */
export function stateOf(world: World, key: string) {
  const sensor = sensorBy(world, key)
  if (!sensor) return undefined
  const alarms = alarmsAt(world, key).some(({ end }) => !end)
  return {
    transducerStatueName: alarms ? '报警' : '正常',
    ssTransducerValueStr: String(readerOf(world, sensor)(Number(world.now()))),
    unit: sensor.type.unit,
    csDataTime: world.time(),
    transducerName: sensor.type.name,
  }
}

/** What its sensor read during an alarm: at the highest, at the lowest, at the end, and after it. */
export function courseOf(world: World, alarm: Alarm) {
  const { sensor } = alarm
  if (!sensor) return undefined
  const read = readerOf(world, sensor)
  const { from, peak, to } = momentsOf(alarm)
  const last = Math.min(to - SECOND, Number(world.now()))
  const [lowest, , highest] = [from, Math.min(peak, last), last]
    .map((moment) => ({ time: timeText(moment), value: read(moment) }))
    .sort((one, other) => one.value - other.value)
  return { lowest, highest, last: read(last), afterwards: alarm.end ? read(to) : undefined }
}

/** What a sensor has read over some hours, for a small chart. */
export function readingsOf(world: World, sensor: Sensor, from: number, to: number) {
  const read = readerOf(world, sensor)
  return momentsBetween(world, [sensor], from, to, 15 * MINUTE).map((moment) => ({
    time: timeText(moment),
    timeCount: read(moment),
  }))
}

/** How a mine's monitoring is doing, as both sides read it. */
export const statisticsOf = (world: World, mine: Mine) => {
  const { network } = conditionOf(mine)
  return {
    status: network === '00' ? '0' : '1',
    csDataTime: `${world.time().slice(0, 16)}:00`,
    totalNum: network === '02' ? 0 : sensorsOf(world, mine).length,
    alarmNum: runningIn(world, mine),
  }
}
