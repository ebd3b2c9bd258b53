import { accidentsAt } from '../../accidents'
import { alarmsOf, runningIn } from '../../alarms'
import { dayText, timeText } from '../../clock'
import { type Condition, conditionOf } from '../../conditions'
import { statisticsOf } from '../../curves'
import { type Call, type ModuleServices, ok, type ServiceTable } from '../../service'
import { worstLink } from '../../transmission'
import { countsBetween, peopleSummary } from '../../underground'
import { areas, authority, districts, type Mine, mines, minesBelow } from '../../world'

const recordOf = (mine: Mine) => ({
  csMineName: mine.name,
  csMineAddr: `${authority.province}${authority.city}${mine.address}`,
  csOrgCode: mine.code,
  csLongitude: String(mine.longitude),
  csLatitude: String(mine.latitude),
})

const sum = (list: Mine[], figure: (condition: Condition) => number) =>
  list.reduce((total, mine) => total + figure(conditionOf(mine)), 0)
const count = (list: Mine[], fits: (condition: Condition) => boolean) =>
  sum(list, (condition) => Number(fits(condition)))
const minute = (moment: Date) => `${timeText(moment).slice(0, 16)}:00`

export const centerHome: ModuleServices = (world) => {
  const { now } = world
  /** The mines of the area that a request names by its id, or by its code. */
  const minesIn = ({ query, body }: Call) => {
    const asked = query('logicOrgId') || body.logicOrgId || query('orgCode')
    const area = [...areas, ...districts].find(({ id, code }) => asked === id || asked === code)
    return area ? minesBelow(area.id) : mines
  }
  const mineOf = (code = '') => mines.filter((mine) => mine.code === code)
  const onMap = (call: Call, status: (condition: Condition) => unknown) =>
    minesIn(call).map((mine) => ({ ...recordOf(mine), status: status(conditionOf(mine)) }))
  const inStates = (call: Call, kind: keyof Condition['insurance'], states: string[]) =>
    states.map((state) => count(minesIn(call), ({ insurance }) => insurance[kind] === state))

  const daysBack = (days: number, hours = 24) =>
    Array.from({ length: days }, (_, index) => new Date(now().getTime() - (days - 1 - index) * hours * 3_600_000))
  /** How often a kind of sensor has alarmed, day by day, and how that compares with the ten days before. */
  function alarmsOfTenDays(list: Mine[], type: string) {
    const alarms = alarmsOf(world).filter(({ mine, sensor }) => list.includes(mine) && sensor?.type.name === type)
    const counts = daysBack(20).map((day) => alarms.filter(({ start }) => start.startsWith(dayText(day))).length)
    const [before, now] = [counts.slice(0, 10), counts.slice(10)].map((days) => days.reduce((sum, one) => sum + one, 0))
    return {
      transducerAlarmNum: now,
      comparedRate: before ? Math.round((1000 * ((now ?? 0) - before)) / before) / 10 : 0,
      chartModel: {
        series: [{ data: daysBack(10).map((day, index) => ({ label: minute(day), value: counts[10 + index] })) }],
      },
    }
  }

  /** What this year's inspections found: all but one danger of each mine are put right. */
  function dangersOf(list: Mine[]) {
    const total = sum(list, ({ dangers }) => dangers)
    const open = count(list, ({ dangers }) => dangers > 0)
    const days = (accidentNum: number) =>
      daysBack(7).map((date, index) => ({ countDate: minute(date), accidentNum: index === 5 ? accidentNum : 0 }))
    return {
      accidentTotalNum: total,
      accidentYetNum: total - open,
      accidentSecNum: 0,
      accidentNoneNum: open,
      bookYetNum: 2 * list.length,
      bookHandlingNum: list.length,
      bookCommitNum: list.length,
      monthYetCount: days(total - open),
      monthSecCount: days(0),
      monthNoneCount: days(open),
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

    slenc_host: {
      'GET /vx-slen-c/GisMonitorIndex/getGisSlenData': (call) =>
        ok({ listMap: onMap(call, ({ dangers }) => Number(dangers > 0)) }),
      'GET /vx-slen-c/slenHandlingDecision/getYearSlenCount': (call) => ok(dangersOf(minesIn(call))),
      'GET /vx-slen-c/slenHandlingDecision/getMineHomeCount': ({ query }) => ok(dangersOf(mineOf(query('mineCode')))),
      'GET /vx-slen-c/slenHandlingDecision/getOperationReport': ({ query }) => {
        const days = (Date.parse(query('endDate')) - Date.parse(query('beginDate'))) / 86_400_000 + 1
        return ok(
          areas.map(({ id, text }, index) => ({
            orgName: `${text}检查组`,
            orgId: id,
            onsiteNum: Math.ceil((days * (index + 1)) / 7),
            reexamineNum: Math.floor(days / 7),
            findAccidentNum: 4 * Math.ceil(days / 7) + index,
            reexamineAccidentNum: Math.floor(days / 7) * 3,
            checkMineNum: 2,
            confirmAccidentNum: Math.floor(days / 7) * 2,
            normalAccidentNum: 4 * Math.ceil(days / 7),
            seriousAccidentNum: index,
          })),
        )
      },
    },

    network_data_host_java: {
      ...transmission,
      'POST /rozuze3/center/network/getNetworkMapVoList': (call) =>
        ok(minesIn(call).map((mine) => ({ ...recordOf(mine), status: worstLink(mine) }))),
      'POST /rozuze3/center/centSafetyMonitor/getCentSafeAlarmMapVoList': (call) =>
        ok(minesIn(call).map((mine) => ({ ...recordOf(mine), status: runningIn(world, mine) ? '1' : '0' }))),
      'POST /rozuze3/center/accident/info/getCentAccidentMapVoList': (call) =>
        ok(
          minesIn(call).map((mine) => ({
            ...recordOf(mine),
            status: accidentsAt(world, [mine], world.today().slice(0, 4)).length ? '1' : '0',
          })),
        ),
      'GET /rozuze3/center/person/personReal/getPersonMineRealMapVoList': (call) =>
        ok(
          minesIn(call).map((mine) => {
            const { underground, allowed } = conditionOf(mine)
            return {
              coalMineInfo: recordOf(mine),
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
