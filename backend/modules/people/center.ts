/*
 * Answers for a whole region how many people are underground, which mines exceed their limits and
 * which have no leader below. Each handler starts from the connected mines of the region, then
 * combines the head count from the underground module with the fixed figures of conditionOf.
 * Totals and lists use the same predicates, so a figure and the list behind it agree. Questions
 * about single persons go to the handlers of one mine's service, which the caller passes in as own
 * and must have filled beforehand.
 */
import { dayText, timeText } from '../../clock'
import { type Condition, conditionOf } from '../../conditions'
import { type Call, ok, page, type ServiceTable } from '../../service'
import { countAt, countBelow } from '../../underground'
import { type Mine, minesBelow, type World } from '../../world'

/**
 * Milliseconds, to step through the moments of a chart.
 */
const HOUR = 3_600_000
/** A shift of more people than that has to be watched. */
const MANY = 800

/** What one mine's service answers as well, below a path of its own. */
const shared = {
  'GET /rozuze3/psTInfoArea/getAreaAndStationList/:mineCode': 'GET /stoneowl-app/psTInfoArea/getAreaAndStationList',
  'GET /rozuze3/psTInfoClass/getAllInfoClass': 'GET /stoneowl-app/psTInfoClass/getAllInfoClass',
  'GET /rozuze3/staff/getPsRealResult': 'GET /stoneowl-app/staff/getPsRealResult',
  'GET /rozuze3/staff/getPsHisResult': 'GET /stoneowl-app/staff/getPsHisResult',
  'GET /rozuze3/staff/getRealResult': 'GET /stoneowl-app/staff/getRealResult',
  'GET /rozuze3/staff/getPersonInfo': 'GET /stoneowl-app/staff/getPersonInfo',
  'GET /rozuze3/psTInfoPerson/loadPersonResultTrack': 'GET /stoneowl-app/psTInfoPerson/loadPersonResultTrack',
}

/** The people of all mines in a region: each figure counts just the mines that its list holds. */
export function centerPeopleServices(world: World, own: ServiceTable): ServiceTable {
  /** Leaves out mines that were never connected: nobody knows who is underground there. */
  const minesFor = ({ query }: Call) =>
    minesBelow(query('logicOrgId')).filter((mine) => conditionOf(mine).network !== '02')
  const below = (mine: Mine) => countBelow(world, mine)
  // Exactly the allowed number is still within bounds: with 300 allowed, 301 people are the first
  // to count as over.
  const isOverAllowed = (mine: Mine) => below(mine) > conditionOf(mine).allowed
  const isOverLimit = (mine: Mine) => below(mine) > MANY
  // An empty mine needs no leader, so it is not reported here.
  const hasNoLeader = (mine: Mine) => below(mine) > 0 && !conditionOf(mine).leaders

  // Adds up one figure of the mines' conditions; an empty list gives 0.
  const sum = (mines: Mine[], figure: (condition: Condition) => number) =>
    mines.reduce((total, mine) => total + figure(conditionOf(mine)), 0)
  // A mine with nobody below adds 0, whatever number of leaders its condition states.
  const leadersOf = (mines: Mine[]) =>
    mines.reduce((total, mine) => total + (below(mine) && conditionOf(mine).leaders), 0)

  /** Hour by hour for the last day. */
  const chart = (count: (mines: Mine[], moment: number, call: Call) => number) => (call: Call) => {
    // 24 moments an hour apart, the oldest first: index 0 lies 23 hours back and index 23 is now.
    const moments = Array.from({ length: 24 }, (_, index) => Number(world.now()) - (23 - index) * HOUR)
    // The list is made once per call, so all 24 points are about the same mines.
    const mines = minesFor(call)
    return ok({
      xaxis: moments.map(timeText),
      series: [{ data: moments.map((moment) => count(mines, moment, call)) }],
    })
  }
  // The head count at a given moment, where below gives the present one.
  const at = (mine: Mine, moment: number) => countAt(world, mine, moment)

  // The shared paths are looked up in own while this table is built, not when a call arrives. A
  // path that own lacks gets a handler that answers ok without data. The entries written out below
  // come later in the object and would win over a shared one of the same path.
  return {
    ...Object.fromEntries(Object.entries(shared).map(([path, ownPath]) => [path, own[ownPath] ?? (() => ok())])),

    'GET /rozuze3/center/person/personReal/getPersonMineRealCountVo': (call) => {
      const mines = minesFor(call)
      // Counts the mines that meet one predicate.
      const count = (counts: (mine: Mine) => boolean) => mines.filter(counts).length
      return ok({
        personUnderNum: mines.reduce((total, mine) => total + below(mine), 0),
        personAllowedNum: sum(mines, ({ allowed }) => allowed),
        leaderUnderNum: leadersOf(mines),
        mineNoleaderNum: count(hasNoLeader),
        mineOverAllowedNum: count(isOverAllowed),
        mineOverLimitNum: count(isOverLimit),
        overAreaNum: sum(mines, ({ restricted }) => restricted),
      })
    },
    'GET /rozuze3/center/person/personReal/getPersonMineRealDtoPage': (call) => {
      const { query } = call
      // All criteria must hold, and an empty one lets each mine pass. isNoLeader has three cases:
      // empty asks nothing, 'true' wants mines with people but no leader below, and any other text
      // wants mines whose condition states leaders. isOverAllowed and isOverArea act as soon as
      // they hold any text, even 'false'.
      const isWanted = (mine: Mine) =>
        mine.shortName.includes(query('mineName')) &&
        (!query('personLimitNum') || below(mine) > Number(query('personLimitNum'))) &&
        (!query('isOverAllowed') || isOverAllowed(mine)) &&
        (!query('isNoLeader') ||
          (query('isNoLeader') === 'true' ? hasNoLeader(mine) : conditionOf(mine).leaders > 0)) &&
        (!query('isOverArea') || conditionOf(mine).restricted > 0)
      return page(
        call,
        minesFor(call)
          .filter(isWanted)
          .map((mine) => ({
            csMineCode: mine.code,
            csMineShortname: mine.shortName,
            psPersonsAllow: conditionOf(mine).allowed,
            psPersonNum: below(mine),
            psLeaderNum: conditionOf(mine).leaders,
          })),
      )
    },

    'GET /rozuze3/center/person/personHistory/getPersonNumChart': chart((mines, moment) =>
      mines.reduce((total, mine) => total + at(mine, moment), 0),
    ),
    'GET /rozuze3/center/person/personHistory/getOverNumChart': chart((mines, moment, { query }) => {
      // One limit for all mines if the query gives one, otherwise each mine's own. The text '0' is
      // not empty, so it does count as a limit.
      const limitOf = (mine: Mine) => Number(query('personLimitNum') || conditionOf(mine).allowed)
      return mines.filter((mine) => at(mine, moment) > limitOf(mine)).length
    }),
    'GET /rozuze3/center/person/personHistory/getLeaderNumChart': chart(leadersOf),
    'GET /rozuze3/center/person/personHistory/getNoLeaderNumChart': chart((mines) => mines.filter(hasNoLeader).length),
  }
}

/**
 * The card begins with the last three digits of the mine code, 101, so the two belong together and
 * have to change together.
 */
const person = { personCard: '1010001', mineCode: '53910101' }
/**
 * Worked out once, when the module loads: seven o'clock on that day.
 */
const entered = `${dayText(Date.now())} 07:00:00`

export const centerSamples = {
  '/peopleLocationNew/detail': { query: { mineCode: person.mineCode } },
  '/peopleLocationNew/landChart': { query: { mineCode: person.mineCode } },
  '/peopleLocationNew/realPerson': { query: { mineCode: person.mineCode } },
  '/peopleLocationNew/realPersonDetail': { query: { ...person, enterTime: entered } },
  '/peopleLocationNew/personInfo': { query: person },
  '/peopleLocationNew/substationInfo': {
    query: { personcard: person.personCard, entertime: entered, mineCode: person.mineCode },
  },
}
