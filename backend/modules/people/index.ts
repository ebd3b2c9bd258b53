/*
 * Serves the people of a mine: who is underground now, who went down in a past period, and where a
 * person has passed. Live questions go through belowAt or withCard, which read the people now
 * below; history goes through descents, which rebuilds past shifts from the world. Both kinds pass
 * the same name, duty and alarm filter before they are paged. The finished table is also handed to
 * the region's service, which offers part of it under paths of its own.
 */
import { atBeijing, daysBefore, timeText } from '../../clock'
import {
  type Call,
  type ModuleServices,
  ok,
  page,
  pageOf,
  refuse,
  type Samples,
  type ServiceTable,
} from '../../service'
import { countsBetween, type Located, peopleBelow, peopleSummary, placesBelow, shiftsOf } from '../../underground'
import { mines } from '../../world'
import { centerPeopleServices, centerSamples } from './center'

const HOUR = 3_600_000
/**
 * Reads the text as Beijing time, whatever zone the server runs in. Hours may be fractions:
 * 07:00:00 and 0.75 give 07:45:00.
 */
const later = (moment: string, hours: number) =>
  timeText(Date.parse(`${moment.replace(' ', 'T')}+08:00`) + hours * HOUR)

/** Somebody who was underground, and what his card has called out. */
interface Descent {
  name: string
  card: string
  leads: boolean
  shift: string
  entered: string
  /**
   * Always eight hours after the entry, so it can still lie ahead.
   */
  left: string
  /**
   * The kind of alarm as text, '1' to '3'; undefined if there was none.
   */
  alarm?: string
}

/**
 * The reply's form of a person who is below now. The times at the area and the station are derived
 * from the entry, 30 and 45 minutes after it, so they keep the order mine, area, station.
 */
const recordOf = (person: Located) => ({
  psPersonName: person.name,
  psPersonCard: person.card,
  isLeader: Number(person.leads),
  psAlarmType: person.overtime ? 1 : null,
  psMineEntertime: person.entered,
  psPersonPost: person.post,
  psPersonDuty: person.post ?? '外来人员',
  psPersonDept: person.team,
  psClassName: person.shift.name,
  psAreaName: person.area.name,
  psAreaEntertime: later(person.entered, 0.5),
  psStationName: person.station.name,
  psStationLocation: person.station.place,
  psStationEntertime: later(person.entered, 0.75),
  psIsLose: 0,
})

/** The people of a mine, as its person-location system knows them. */
const peopleServices: ModuleServices = (world) => {
  /** A mine's own screens name the mine in the header, those of an authority in the request. */
  const mineOf = ({ user, header, query, param }: Call) => {
    // The most specific source wins: the path, then the query, then the header, and last the
    // organisation of the user. Empty texts fall through to the next.
    const asked = param('mineCode') || query('mineCode') || header('mineCode') || user.org
    return mines.find(({ code }) => code === asked)
  }
  // An unknown mine counts as one with nobody below, so the lists built on it come out empty
  // instead of failing.
  const belowAt = (call: Call) => {
    const mine = mineOf(call)
    return mine ? peopleBelow(world, mine) : []
  }
  // Looks just among the people who are below at this moment; a card that is not found there is
  // answered as somebody who has left the mine.
  const withCard = (call: Call, card: string, run: (person: Located) => unknown) => {
    const person = belowAt(call).find((other) => other.card === card)
    return person ? run(person) : refuse('该人员已出井')
  }

  /** Everybody who went down in a time; one in forty has set off an alarm. */
  function descents(call: Call): Descent[] {
    const mine = mineOf(call)
    const [from, to] = [call.query('sdate'), call.query('edate')]
    // Without a mine and both ends of the period there is nothing to search, and the loop below
    // needs both dates.
    if (!mine || !from || !to) return []
    const days = []
    // Steps back from the last day to the first. Dates written as YYYY-MM-DD sort like the days
    // they name, so comparing texts is enough. A period that ends before it starts gives no days.
    for (let day = to.slice(0, 10); day >= from.slice(0, 10); day = daysBefore(day, 1)) days.push(day)
    // Cards are numbered by place within a shift: the first person of mine 53910101 gets 1010001.
    // The first two of each shift are leaders. Alarms fall on index 39, 79 and 119 with the kinds
    // '1', '2' and '3', and index 159 starts again at '1'. The last filter compares to the minute,
    // both ends included, and drops shifts that have yet to begin.
    return days
      .flatMap((day) => shiftsOf(world, mine, day))
      .flatMap(({ code, persons }) =>
        persons.map(({ name, entered }, index) => ({
          name,
          card: `${mine.code.slice(-3)}${String(index + 1).padStart(4, '0')}`,
          leads: index < 2,
          shift: code,
          entered,
          left: later(entered, 8),
          alarm: index % 40 === 39 ? String(1 + (Math.floor(index / 40) % 3)) : undefined,
        })),
      )
      .filter(({ entered }) => entered.slice(0, 16) >= from && entered.slice(0, 16) <= to && entered <= world.time())
  }

  /** An empty criterion asks for everybody. */
  const fits = ({ query }: Call, { name, leads, alarm }: { name: string; leads: boolean; alarm?: string | null }) =>
    name.includes(query('psName')) &&
    (!query('psDuty') || leads === (query('psDuty') === '1')) &&
    (!query('alarmType') || alarm === query('alarmType'))

  // Kept in a constant because the region's service below needs the same handlers.
  const own: ServiceTable = {
    'GET /stoneowl-app/psTRealMine/getPsTRealMine': (call) => {
      const mine = mineOf(call)
      return mine ? ok(peopleSummary(world, mine)) : refuse('没有找到该煤矿')
    },
    'POST /stoneowl-app/psTRealMine/getPsRealMineListByTimeRange': ({ query }) => {
      const mine = mines.find(({ code }) => code === query('mineCode'))
      return ok(mine ? countsBetween(world, mine, query('startTime'), query('endTime'), world.large ? 5 : 60) : [])
    },
    'GET /stoneowl-app/psTInfoClass/getAllInfoClass': () =>
      ok(['早班', '午班', '晚班'].map((psClassName, code) => ({ psClassCode: String(code), psClassName }))),
    'GET /stoneowl-app/psTInfoArea/getAreaAndStationList': (call) => {
      const mine = mineOf(call)
      return ok(
        (mine ? placesBelow(world, mine) : []).map(({ code, name, stations }) => ({
          areaCode: code,
          areaName: name,
          stationList: stations.map((station) => ({ stationCode: station.code, stationName: station.name })),
        })),
      )
    },

    'GET /stoneowl-app/staff/getPsRealResult': (call) => {
      const { query } = call
      // A live person carries a flag for overtime, not a kind of alarm, so it is turned into '1'
      // or null before the common filter sees it.
      const found = belowAt(call).filter(
        (person) =>
          fits(call, { ...person, alarm: person.overtime ? '1' : null }) &&
          (!query('areaCode') || person.area.code === query('areaCode')) &&
          (!query('stationCode') || person.station.code === query('stationCode')) &&
          (!query('classCode') || person.shift.code === query('classCode')),
      )
      return page(call, found.map(recordOf))
    },
    'GET /stoneowl-app/staff/getPsHisResult': (call) => {
      const onlyAlarms = call.query('isAlarmSearch') === '1'
      // isAlarmSearch keeps descents with an alarm of any kind, while alarmType inside fits asks
      // for a certain one.
      const found = descents(call).filter(
        (descent) =>
          fits(call, descent) &&
          (!onlyAlarms || descent.alarm) &&
          (!call.query('classCode') || descent.shift === call.query('classCode')),
      )
      // The time of leaving stays blank until it has passed. An alarm is dated from the end of the
      // shift and lasts 0.4 hours, which is 24 minutes.
      return page(
        call,
        found.map(({ name, card, leads, entered, left, alarm }) => ({
          psPersonName: name,
          psPersonCard: card,
          isLeader: Number(leads),
          psAlarmType: alarm ?? null,
          psMineEntertime: entered,
          psMineOuttimeStr: left <= world.time() ? left : '',
          psAlarmStimeStr: alarm ? left : '',
          psAlarmEtimeStr: alarm ? later(left, 0.4) : '',
        })),
      )
    },
    'GET /stoneowl-app/workSurface/deptList': (call) =>
      ok(
        belowAt(call)
          .filter(({ team }) => team === call.query('deptName'))
          .map(recordOf),
      ),

    'GET /stoneowl-app/staff/getRealResult': (call) =>
      withCard(call, call.query('psCard'), (person) => ok(recordOf(person))),
    'GET /stoneowl-app/staff/getPersonInfo': (call) =>
      withCard(call, call.query('personCard'), (person) =>
        ok({
          ...recordOf(person),
          psIdNumber: '530921198503120049',
          psWorkPlace: person.area.name,
          psPersonSex: '男',
          psPersonBirthday: '1985-03-12',
          psPersonBlood: 'O',
          psPersonEdu: '大专',
          psPersonPhone: '13987000120',
          psPersonAddr: '青石县宏远镇石湾村12号',
          psPersonDutyname: '煤矿特种作业操作证',
          psPersonDutynum: `T5309211985${person.card}`,
          psPersonDutydate: '2028-06-30',
        }),
      ),
    'GET /stoneowl-app/psTInfoPerson/loadPersonResultTrack': (call) =>
      withCard(call, call.query('personcard'), ({ entered, area }) => {
        // Walks the area's stations twice and stays for three readings at each: two stations A and
        // B give AAABBBAAABBB, 12 passages.
        const stations = [...area.stations, ...area.stations].flatMap((station) => [station, station, station])
        // From his entry until now, the latest first.
        const hours = (Number(world.now()) - atBeijing(entered)) / HOUR
        // Spreads the passages evenly and strictly between entry and now. With 12 passages over
        // 6.5 hours, index 0 lies 6 hours after the entry and index 11 half an hour after it.
        const passages = stations.map((station, index) => ({
          psStationEntertime: later(entered, (hours * (stations.length - index)) / (stations.length + 1)),
          psStationLocation: station.place,
          psStationName: station.name,
          psAreaName: area.name,
        }))
        // The page is cut here by hand because the reply has its own name for the list of records.
        const { records, total } = pageOf(call, passages)
        return ok({ psTResultTrackModel: records, total })
      }),
  }

  return { peopleMine_host_java: own, person_host_java: centerPeopleServices(world, own) }
}

export default peopleServices

/**
 * Built like the cards in descents: 101 from the mine code, then 0001 for the first person of a
 * shift.
 */
const CARD = '1010001'
/**
 * These screens take their parameters as one JSON text in the query.
 */
const param = (told: object) => ({ query: { param: JSON.stringify(told) } })

export const samples: Samples = {
  ...centerSamples,
  '/people/PeopleDetail': param({ psPersonCard: CARD }),
  '/people/PersonInfo': param({ personCard: CARD }),
  '/people/StationInfo': param({ personcard: CARD }),
}
