import { alarmsOf, runningIn } from './alarms'
import { atBeijing, timeText } from './clock'
import { conditionOf } from './conditions'
import { keyOf, type Sensor, sensorsOf } from './sensors'
import { type Mine, mines, type World } from './world'

const SECOND = 1000

/** What a sensor read at a moment: waves about its usual value, and while it alarms more than it may. */
function readerOf(world: World, sensor: Sensor) {
  const { kind, usual } = sensor.type
  const key = keyOf(sensor)
  // No two sensors read the same.
  const shift = [...key].reduce((sum, letter) => 31 * sum + letter.charCodeAt(0), 0) % 9_000_000
  const alarms = alarmsOf(world)
    .filter((alarm) => alarm.sensor && keyOf(alarm.sensor) === key)
    .map(({ start, end, highest }) => ({ from: atBeijing(start), to: end ? atBeijing(end) : Infinity, highest }))
  return (moment: number) => {
    const alarm = alarms.find(({ from, to }) => from <= moment && moment <= to)
    if (kind === 'K') return alarm ? 1 - usual : usual
    if (kind === 'L') return Math.round(usual + moment / 3_600_000 - 490_000)
    const wave = 1 + 0.12 * Math.sin((moment + shift) / 2_700_000) + 0.05 * Math.sin((moment + shift) / 97_000)
    return Number(((alarm?.highest ?? usual) * wave).toFixed(2))
  }
}

const sensorBy = (world: World, key: string) =>
  mines
    .filter(({ code }) => key.startsWith(`${code}|`))
    .flatMap((mine) => sensorsOf(world, mine))
    .find((sensor) => keyOf(sensor) === key)

/** The curves of some sensors, each named by its key; a single one brings its limits along. */
export function curvesOf(world: World, keys: string, from: string, to: string) {
  const sensors = keys.split(',').flatMap((key) => sensorBy(world, key) ?? [])
  const step = (world.large ? 10 : 300) * SECOND
  const end = Math.min(atBeijing(to), Number(world.now()))
  const moments: number[] = []
  for (let moment = atBeijing(from); moment <= end; moment += step) moments.push(moment)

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
  const alarms = alarmsOf(world).some((alarm) => alarm.sensor && keyOf(alarm.sensor) === key && !alarm.end)
  return {
    transducerStatueName: alarms ? '报警' : '正常',
    ssTransducerValueStr: String(readerOf(world, sensor)(Number(world.now()))),
    unit: sensor.type.unit,
    csDataTime: world.time(),
    transducerName: sensor.type.name,
  }
}

/** What a sensor has read over some hours, for a small chart. */
export function readingsOf(world: World, sensor: Sensor, from: number, to: number) {
  const read = readerOf(world, sensor)
  const points = []
  for (let moment = from; moment <= to; moment += 900 * SECOND) {
    points.push({ time: timeText(moment), timeCount: read(moment) })
  }
  return points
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
