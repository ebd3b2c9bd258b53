/*
 * Answers questions about mine accidents with lists, monthly charts, comparisons between years and
 * the dictionaries for searching. A region call takes its mines from areaFor and its year from
 * yearIn, then lets accidentsAt pick the accidents, so that figures on one screen speak of the
 * same set. Calls about a single mine find it with mineOf instead. The handlers keep no state of
 * their own and reckon every answer anew from the world.
 */
import {
  type Accident,
  accidentGrades,
  accidentsAt,
  accidentTypes,
  accidentYears,
  gradeOf,
  typeNameOf,
} from '../accidents'
import { monthOf } from '../clock'
import { areaFor, type Call, type ModuleServices, ok, pageOf, type Samples } from '../service'
import { areasBelow, authority, count, listedMines, type Mine, mineOf, placeOf } from '../world'

/**
 * Rounds to one decimal of a percent by way of thousandths: 0.1234 becomes 123 and then "+12.3%".
 * A fall brings its own minus sign, and zero gets no sign.
 */
const signed = (rate: number) => `${rate > 0 ? '+' : ''}${Math.round(1000 * rate) / 10}%`

/**
 * The total of the hurt includes the dead: 1 dead, 2 serious and 3 minor make 6.
 */
const recordOf = (accident: Accident) => {
  const { mine, time, deaths, serious, minor, loss, cause } = accident
  return {
    accidOrgName: mine.name,
    accidTime: time,
    accidType: typeNameOf(accident),
    accidGrade: gradeOf(accident).name,
    orgName: `${placeOf(mine)}应急管理局`,
    hurtCountAll: deaths + serious + minor,
    preLosses: String(loss),
    deathCount: deaths,
    injurieCount: minor,
    woundCount: serious,
    preCause: cause,
  }
}

/** The accidents of a region's mines, year by year. */
const accidents: ModuleServices = (world) => {
  // The query goes before the body, and the current year fills in. An empty year counts as none,
  // because || passes over empty text too.
  const yearIn = ({ query, body }: Call) => String(query('year') || body.year || world.today().slice(0, 4))
  const happenedIn = (call: Call) => accidentsAt(world, listedMines(world, areaFor(call)), yearIn(call))

  function byMonth(happened: Accident[], year: string) {
    // The current year stops at the present month, so the chart shows no empty months still to
    // come; other years have twelve.
    const months = world.today().startsWith(year) ? monthOf(world.now()) : 12
    // Characters 5 and 6 of the time are the month. The year is checked here as well, because the
    // chart of a single mine hands over accidents without having chosen a year.
    const inMonth = (month: number) =>
      happened.filter(({ time }) => Number(time.slice(5, 7)) === month && time.startsWith(year)).length
    return { series: [{ data: count(months, (index) => ({ label: index + 1, value: inMonth(index + 1) })) }] }
  }

  function rowOf(mine: Mine, year: string) {
    const own = accidentsAt(world, [mine], year)
    // Grades are told apart by code, so a grade without a field below would still count in
    // accidNumYear.
    const ofGrade = (wanted: string) => own.filter((accident) => gradeOf(accident).code === wanted).length
    return {
      accidOrgName: mine.name,
      accidOrgCode: mine.code,
      accidNumYear: own.length,
      specialAccid: ofGrade('TEDA'),
      greatAccid: ofGrade('ZHONGDA'),
      largerAccid: ofGrade('JIAODA'),
      generalAccid: ofGrade('YIBAN'),
    }
  }

  return {
    accident_info_host_java: {
      'GET /rozuze3/center/accident/info/getAccidYrar': () => ok(accidentYears(world).reverse()),

      'GET /rozuze3/center/accident/info/getAccidentChartModel': (call) => ok(byMonth(happenedIn(call), yearIn(call))),
      'GET /rozuze3/center/accident/info/getAccidentChartModelMine': (call) => {
        const mine = mineOf(call.query('csMineCode'))
        // An unknown mine gets a chart of zeros and no refusal.
        return ok(byMonth(mine ? accidentsAt(world, [mine]) : [], yearIn(call)))
      },

      'GET /rozuze3/center/accident/info/getCentAccidentRateVo': (call) => {
        const mines = listedMines(world, areaFor(call))
        // Last year is counted over the same mines as this year, so the difference comes from
        // accidents alone.
        const before = accidentsAt(world, mines, String(Number(yearIn(call)) - 1)).length
        // With 6 accidents after 4 the difference is 2 and the rate "+50%". After a year without
        // accidents there is nothing to divide by, and the rate is "--".
        const difference = happenedIn(call).length - before
        return ok({
          accidNum: happenedIn(call).length,
          accidNumDiffer: difference,
          accidNumRate: before ? signed(difference / before) : '--',
          csMineNum: mines.length,
          csMineNumDiffer: 0,
          csMineNumRate: '0%',
        })
      },

      'GET /rozuze3/center/accident/info/getIndexInfoVoList': (call) =>
        ok(
          accidentTypes
            .map(({ code, name }) => ({
              indexName: name,
              indexNum: happenedIn(call).filter(({ typeCode }) => typeCode === code).length,
            }))
            .filter(({ indexNum }) => indexNum),
        ),

      'GET /rozuze3/center/accident/info/getRegionalIndexInfoVoList': (call) => {
        // Only the areas directly below the asked one get a row; haveOrg is false when there are
        // none.
        const below = areasBelow(areaFor(call))
        return ok({
          haveOrg: below.length > 0,
          indexInfoVo: below.map(({ id, text, childrenType }) => {
            const mines = listedMines(world, id)
            return {
              orgName: `${text}应急管理局`,
              logicOrgId: id,
              csMineCodeNum: mines.length,
              csMineIndexNum: accidentsAt(world, mines, yearIn(call)).length,
              gradeContains: childrenType === '00' ? '1' : 0,
            }
          }),
        })
      },

      'POST /rozuze3/center/accident/info/getCentAccidentConditionPage': (call) => {
        // Without a name the search text is empty, which every name includes, so all the mines
        // stay.
        const mines = listedMines(world, areaFor(call)).filter(({ name }) => name.includes(call.body.csMineName ?? ''))
        const rows = mines
          .map((mine) => rowOf(mine, yearIn(call)))
          .sort((one, other) => other.accidNumYear - one.accidNumYear)
        // The sum runs over all matching rows, not just those of the page sent.
        return ok({ ...pageOf(call, rows), accidNum: rows.reduce((sum, { accidNumYear }) => sum + accidNumYear, 0) })
      },

      'POST /rozuze3/center/accident/info/getCentAccidentInfoVoPage': (call) => {
        const { csMineCode = '', startTime, endTime } = call.body
        // These two are read as unknown because they should be lists, and isAsked has to test
        // that.
        const { accidTypeCodes, accidGradeCodes } = call.body as Record<string, unknown>
        // A missing or empty list asks for every code. Codes are compared as text, so a sent
        // number 1 matches "1".
        const isAsked = (codes: unknown, code: string) =>
          !Array.isArray(codes) || !codes.length || codes.map(String).includes(code)
        const mine = mineOf(csMineCode)
        // Times are compared as text, which works only while both sides are written year first in
        // the same form. Both bounds are included, and an unknown mine gives an empty page.
        const found = (mine ? accidentsAt(world, [mine]) : []).filter(
          (accident) =>
            (!startTime || accident.time >= startTime) &&
            (!endTime || accident.time <= endTime) &&
            isAsked(accidTypeCodes, accident.typeCode) &&
            isAsked(accidGradeCodes, gradeOf(accident).code),
        )
        return ok(pageOf(call, found.map(recordOf)))
      },

      'GET /rozuze3/center/accident/info/getDicMap': () => {
        // The codes offered here are the ones that the search above expects back in accidTypeCodes
        // and accidGradeCodes.
        const entries = (list: { code: string; name: string }[]) =>
          list.map(({ code, name }) => ({ dictCode: code, dictName: name, children: null }))
        return ok([
          { dictCode: 'accidType', dictName: '事故类型', children: entries(accidentTypes) },
          { dictCode: 'accidGrade', dictName: '事故等级', children: entries(accidentGrades) },
        ])
      },
    },
  }
}

export default accidents

export const samples: Samples = {
  '/accidentNew/info': { query: { accidOrgCode: '53910202' } },
  '/accidentNew/listSearch': { query: { logicOrgId: authority.id } },
}
