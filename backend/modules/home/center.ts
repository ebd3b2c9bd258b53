/*
 * Answers the home screens of a region: maps that give every mine a status, counts of mines by
 * state, and charts of alarms over ten days. Most routes take their mines from the call through
 * minesIn, work out a status or figure for each from its condition, alarms, accidents or links,
 * and add it to the common map record. Three of the hosts also share a small table of services
 * about a single mine. This code keeps nothing between requests.
 */
import { accidentsAt } from '../../accidents'
import { alarmsOf, runningIn } from '../../alarms'
import { dayText, timeText } from '../../clock'
import { type Condition, conditionOf } from '../../conditions'
import { statisticsOf } from '../../curves'
import { type Call, type ModuleServices, minesIn, ok, type ServiceTable } from '../../service'
import { worstLink } from '../../transmission'
import { countsBetween, peopleSummary } from '../../underground'
import { authority, type Mine, mines } from '../../world'

/** A mine as the maps of a region know it. */
export const mapRecordOf = (mine: Mine) => ({
  csMineName: mine.name,
  csMineAddr: `${authority.province}${authority.city}${mine.address}`,
  csOrgCode: mine.code,
  csLongitude: String(mine.longitude),
  csLatitude: String(mine.latitude),
})

/**
 * A list without mines gives 0.
 */
const sum = (list: Mine[], figure: (condition: Condition) => number) =>
  list.reduce((total, mine) => total + figure(conditionOf(mine)), 0)
/**
 * Counting is a sum of truth values: of three mines, two that fit give 1 + 0 + 1 = 2.
 */
const count = (list: Mine[], fits: (condition: Condition) => boolean) =>
  sum(list, (condition) => Number(fits(condition)))
/**
 * Drops the seconds: a text such as "2026-03-01 08:15:42" keeps 16 characters and ends as
 * "2026-03-01 08:15:00".
 */
const minute = (moment: Date) => `${timeText(moment).slice(0, 16)}:00`

export const centerHome: ModuleServices = (world) => {
  const { now } = world
  // Gives a list from which callers take the first mine. For an unknown code that is undefined,
  // and they answer with an empty object or list instead of an error.
  const mineOf = (code = '') => mines.filter((mine) => mine.code === code)
  const onMap = (call: Call, status: (condition: Condition) => unknown) =>
    minesIn(call).map((mine) => ({ ...mapRecordOf(mine), status: status(conditionOf(mine)) }))
  // The counts follow the order of the states passed in, which is all that tells the receiver
  // which count is which. A state must match the text in the condition exactly, or it counts 0.
  const inStates = (call: Call, kind: keyof Condition['insurance'], states: string[]) =>
    states.map((state) => count(minesIn(call), ({ insurance }) => insurance[kind] === state))

  // Moments a fixed step apart, oldest first and ending now: for three days of 24 hours they lie
  // 48, 24 and 0 hours back.
  const daysBack = (days: number, hours = 24) =>
    Array.from({ length: days }, (_, index) => new Date(now().getTime() - (days - 1 - index) * hours * 3_600_000))
  /** How often a kind of sensor has alarmed, day by day, and how that compares with the ten days before. */
  function alarmsOfTenDays(list: Mine[], type: string) {
    // The type is matched by its name. An alarm without a sensor drops out, as undefined equals no
    // name.
    const alarms = alarmsOf(world).filter(({ mine, sensor }) => list.includes(mine) && sensor?.type.name === type)
    // Twenty days in one list: the first ten serve the comparison, the last ten the chart, which
    // therefore reads from counts[10] on. An alarm belongs to the day it started, however long it
    // ran.
    const counts = daysBack(20).map((day) => alarms.filter(({ start }) => start.startsWith(dayText(day))).length)
    // Here now is a count and hides the clock of the same name, which daysBack still uses. The
    // rate is a percentage with one decimal: from 8 alarms to 11 is 1000 * 3 / 8 = 375, then 37.5.
    // With none before it is 0, which avoids dividing by zero.
    const [before, now] = [counts.slice(0, 10), counts.slice(10)].map((days) => days.reduce((sum, one) => sum + one, 0))
    return {
      transducerAlarmNum: now,
      comparedRate: before ? Math.round((1000 * ((now ?? 0) - before)) / before) / 10 : 0,
      chartModel: {
        series: [{ data: daysBack(10).map((day, index) => ({ label: minute(day), value: counts[10 + index] })) }],
      },
    }
  }

  const transmission: ServiceTable = {
    'GET /rozuze3/safety/getTransducerInfoStatics': ({ query }) => {
      const [mine] = mineOf(query('mineCode'))
      return ok(mine ? statisticsOf(world, mine) : {})
    },
    'GET /rozuze3/psTRealMine/:code': ({ param }) => {
      const [mine] = mineOf(param('code'))
      return ok(mine ? peopleSummary(world, mine) : {})
    },
  }

  // In safe_host_java the result of runningIn is used in two ways: as a condition it picks the
  // mines with a running alarm, as a number it is added up. Mines with 2, 0 and 3 alarms give 2
  // mines and 5 alarms.
  return {
    azazxbd_host: {
      'GET /zarov-app/servicePlan/getServiceMap': (call) =>
        ok({
          serviceValues: inStates(call, 'service', ['已服务', '未服务', '不在服务范围']),
          allPoints: onMap(call, ({ insurance }) => insurance.service),
        }),
      'GET /zarov-app/CoalMineMap/getInsureMap': (call) =>
        ok({
          insureValues: inStates(call, 'insured', ['已投保', '未投保', '不在参保范围']),
          allPoints: onMap(call, ({ insurance }) => insurance.insured),
        }),
      'GET /zarov-app/srvExpertDiagnose/getRiskMap': (call) =>
        ok({
          riskCounts: inStates(call, 'risk', ['存在未整改隐患', '隐患已整改未核销', '隐患已核销', '不在服务范围']).map(
            (value) => ({ value }),
          ),
          mapPoints: onMap(call, ({ insurance }) => insurance.risk),
        }),
    },

    network_data_host_java: {
      ...transmission,
      'POST /rozuze3/center/network/getNetworkMapVoList': (call) =>
        ok(minesIn(call).map((mine) => ({ ...mapRecordOf(mine), status: worstLink(mine) }))),
      'POST /rozuze3/center/centSafetyMonitor/getCentSafeAlarmMapVoList': (call) =>
        ok(minesIn(call).map((mine) => ({ ...mapRecordOf(mine), status: runningIn(world, mine) ? '1' : '0' }))),
      'POST /rozuze3/center/accident/info/getCentAccidentMapVoList': (call) =>
        ok(
          minesIn(call).map((mine) => ({
            ...mapRecordOf(mine),
            status: accidentsAt(world, [mine], world.today().slice(0, 4)).length ? '1' : '0',
          })),
        ),
      'GET /rozuze3/center/person/personReal/getPersonMineRealMapVoList': (call) =>
        ok(
          minesIn(call).map((mine) => {
            // Reaching the limit isn't exceeding it: with 100 allowed, 100 people give "0" and 101
            // give "1".
            const { underground, allowed } = conditionOf(mine)
            return {
              coalMineInfo: mapRecordOf(mine),
              personMineReal: { personOverAllowStatus: underground > allowed ? '1' : '0' },
            }
          }),
        ),
    },

    person_host_java: {
      ...transmission,
      'POST /rozuze3/psTRealMine/getPsRealMineListByTimeRange': ({ query }) => {
        const [mine] = mineOf(query('mineCode'))
        return ok(mine ? countsBetween(world, mine, query('startTime'), query('endTime'), 60) : [])
      },
    },

    safe_host_java: {
      ...transmission,
      'POST /rozuze3/center/centSafetyMonitor/getTransducerCount': (call) =>
        ok({
          mineAlarmNumSum: minesIn(call).filter((mine) => runningIn(world, mine)).length,
          transducerAlarmNumSum: minesIn(call).reduce((total, mine) => total + runningIn(world, mine), 0),
        }),
      'GET /rozuze3/center/centSafetyMonitor/getTranAlarm10DaysInfoVo': (call) =>
        ok(['甲烷', '局部通风机', '一氧化碳'].map((type) => alarmsOfTenDays(minesIn(call), type))),
    },
  }
}
