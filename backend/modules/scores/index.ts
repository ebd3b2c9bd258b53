/*
 * Answers requests about a mine's scores, its place in a ranking by app use, and the points held
 * against its head. Nothing is stored here: each handler looks up the mine, derives its figures
 * through helpers such as scoresOf, conditionOf and accidentsAt, and shapes them for its page.
 * Charts are worked backwards from today's values, not read from a history. The handlers are
 * grouped by host name, and world supplies the clock and the size of the data.
 */
import { accidentsAt, gradeOf, typeNameOf } from '../../accidents'
import { daysBefore, daysOf, dayText, hourOf } from '../../clock'
import { conditionOf } from '../../conditions'
import { scoresOf } from '../../scores'
import { anon, type Call, type ModuleServices, mineFor, ok, refuse, type Samples } from '../../service'
import { authority, count, mines, otherMine } from '../../world'

/**
 * The page number is the one variable part. The route passes the path parameter through Number
 * first, so the markup receives the text of a number, not the raw parameter.
 */
const document = (page: number) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 420 594">
  <rect width="420" height="594" fill="#fff"/><text x="210" y="70" font-size="24" text-anchor="middle">现场检查记录</text>
  <path d="M40 110h340M40 150h340M40 190h340M40 230h340M40 270h240" stroke="#bbb"/>
  <text x="210" y="560" font-size="14" text-anchor="middle">第${page}页</text></svg>`

/** How many mines the largest province has. */
const MANY = 1000

/** How many of a province's mine managers have so many points. */
const shares = [
  { point: 0, ratio: 0.614 },
  { point: '1', ratio: '0.125' },
  { point: 2, ratio: 0.118 },
  { point: 3, ratio: 0.081 },
  { point: 6, ratio: 0.052 },
  { point: 12, ratio: 0.01 },
]

/** What mines are rated by: their safety, their use of the app, and the points of their heads. */
const scores: ModuleServices = (world) => {
  // Builds one handler for each kind of item list, so both routes share the lookup by pid. An
  // unknown code is refused.
  const itemsOf = (kind: 'safety' | 'health') => (call: Call) => {
    const mine = mines.find(({ code }) => code === call.query('pid'))
    return mine ? ok({ mineItemDescriptionList: scoresOf(mine)[kind] }) : refuse('没有找到该评价')
  }
  /** Up to now, where it ends with today's score. */
  function courseOf(call: Call) {
    const mine = mineFor(call)
    const time = call.query('dateTime')
    // Text comparison works for days, months and years alike, because a prefix sorts before the
    // longer text: on 2026-05-10 the month 2026-05 passes, while 2026-06 gets an empty answer.
    if (!mine || time > world.today()) return {}
    const today = scoresOf(mine)
    const times = {
      // Today stops at the current hour: at 14 o'clock there are 15 labels, 0:00 to 14:00. Any
      // earlier day has all 24.
      day: () => count(time === world.today() ? hourOf(world.now()) + 1 : 24, (hour) => `${hour}:00`),
      month: () => daysOf(time).filter((day) => day <= world.today()),
      year: () =>
        count(12, (index) => `${time}-${String(index + 1).padStart(2, '0')}`).filter((month) => month <= world.today()),
    }
    // An unknown requiredTime, such as "week", leaves the axis empty, and every series with it.
    const xdata = times[call.query('requiredTime') as keyof typeof times]?.() ?? []
    // Counts steps from the end, so the last point is today's score and earlier ones dip by 0,
    // 0.5, 1 or 1.5 in a cycle. A score of 90 over five points gives 90, 88.5, 89, 89.5, 90.
    // Multiplying and dividing by 10 keeps one decimal.
    const course = (score: number) =>
      xdata.map((_, place) => Math.round(10 * (score - ((xdata.length - 1 - place) % 4) / 2)) / 10)
    // Growth points rise by 5 a step up to today's total: 100 over three points gives 90, 95, 100.
    return {
      xdata,
      comprehensiveScore: course(today.totalScore),
      safetyValue: course(today.safetyScore).map(String),
      healthValue: course(today.healthScore),
      growthValue: course(today.growthScore),
      growthIntegral: xdata.map((_, place) => today.growthPoint - 5 * (xdata.length - 1 - place)),
    }
  }

  const ranked = () => {
    const known = mines.map(({ code, shortName }) => ({ code, shortName, city: authority.city }))
    const others = count(world.large ? MANY : 24, (index) => ({
      code: `R${index}`,
      shortName: otherMine(index),
      city: [authority.city, '临江市'][index % 2],
    }))
    // Both counts fall with the place, so the list is already in ranking order and needs no sort.
    // Users go 420, 407, 394 and so on; from place 33 on, Math.max holds them at 0.
    return [...known, ...others].map(({ code, shortName, city }, place) => ({
      code,
      orgNameAltas: shortName,
      city,
      activeUserCount: Math.max(0, 420 - 13 * place),
      accessCount: String(Math.max(0, 9800 - 310 * place)),
    }))
  }

  const BARMASTER = 'barmaster_host_java'
  return {
    data_comprehensiveEvaluation_host_java: {
      'GET /pitmon-index/indexResult/getLastIndexResult': (call) => {
        const mine = mineFor(call)
        if (!mine) return refuse('没有找到该煤矿')
        // The item lists are taken out of the result because the two itemsOf routes serve them.
        const { safety, health, ...result } = scoresOf(mine)
        return { id: mine.code, ...result, dataTime: world.time() }
      },
      'GET /pitmon-index/indexResultDemeritPointDetail/getItemsSafetyScore': itemsOf('safety'),
      'GET /pitmon-index/indexResultDemeritPointDetail/getItemsHealthScore': itemsOf('health'),
      'GET /pitmon-index/sendmsg': (call) => ok(courseOf(call)),
      'GET /pitmon-index/indexResult/getChart': courseOf,
    },

    usedRank_host_java: {
      'GET /bsop-opa-business/mine/day-active/appDetail': anon(({ query }) => {
        const list = ranked()
        // The place in ranked is the rank less one. An unknown orgCode gives -1 and so a null
        // detail, while the list is still sent, without the codes.
        const place = list.findIndex(({ code }) => code === query('orgCode'))
        return ok({
          list: list.map(({ code, ...mine }) => mine),
          detail: place < 0 ? null : { ...list[place], orderNo: place + 1 },
        })
      }),
    },

    [BARMASTER]: {
      'GET /stoneowl-app/manager/managerCheckInfo': ({ query }) => {
        const mine = mines.find(({ code }) => code === query('mineOrgCode'))
        if (!mine) return refuse('没有找到该矿长')
        const year = world.today().slice(0, 4)
        // At most one check record exists, and its annex is in the comma-separated form that
        // managerScoreDetail splits into document addresses.
        const checkScoreList = conditionOf(mine).dangers
          ? [
              {
                score: 2,
                lawEnforcementDoc: `云岭煤安检〔${year}〕0312号`,
                annex: '1,2',
                checkDeductionDtoList: [
                  {
                    checkupContent: '1201采煤工作面上隅角未按规定悬挂便携式甲烷检测报警仪',
                    deductionDesc: '安全监控设施不符合规定的，记2分',
                  },
                ],
              },
            ]
          : []
        const accidentScoreList = accidentsAt(world, [mine], year).map((accident) => ({
          score: '1',
          accidentTypeName: typeNameOf(accident).replace('事故', ''),
          accidentDesc: `发生${gradeOf(accident).name}事故，记1分`,
        }))
        // The total must agree with the records: 2 for each check and 1 for each accident, so one
        // of both makes 3. The negative argument puts the licence's end 400 days ahead. Without
        // accidents that list is null, whereas the list of checks stays an empty array.
        return ok({
          licenseNum: `KZ53${mine.code}`,
          licenseEnd: daysBefore(world.today(), -400),
          score: 2 * checkScoreList.length + accidentScoreList.length,
          checkScoreList,
          accidentScoreList: accidentScoreList.length ? accidentScoreList : null,
        })
      },
      'GET /stoneowl-app/manager/scoreCount': () => ok(shares),
      'GET /stoneowl-app/manager/managerScoreDetail': ({ query, hostUrl }) =>
        ok(
          query('annexIDs')
            .split(',')
            .map((id) => ({ url: `${hostUrl(BARMASTER)}/document/${id}` })),
        ),
      'GET /document/:id': anon(
        ({ param }) => new Response(document(Number(param('id'))), { headers: { 'content-type': 'image/svg+xml' } }),
      ),
    },
  }
}
export default scores

/**
 * There is no world at module level, so the year in the document number comes from the system
 * clock. The number and annex otherwise repeat those of managerCheckInfo.
 */
export const samples: Samples = {
  '/barmasterExamination/statisticsChart': {
    state: [['MineBarmasterExamination', 'SET_STATISTICS_CHART', shares]],
  },
  '/barmasterExamination/docPage': {
    state: [
      [
        'MineBarmasterExamination',
        'SET_ASSESSMENT',
        { lawEnforcementDoc: `云岭煤安检〔${dayText(Date.now()).slice(0, 4)}〕0312号`, annex: '1,2' },
      ],
    ],
  },
}
