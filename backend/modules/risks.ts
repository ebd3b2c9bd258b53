/*
 * Makes up the risks and hidden dangers of a mine and answers the lists, details and charts of
 * both, along with a chart of how steadily the mine's systems were online. Nothing is stored:
 * risksOf and dangersOf build their rows anew for each request from the mine, its staff, its
 * working faces and the row's index. An id from a list therefore finds the same row later,
 * provided these inputs have not changed. The charts pass the same rows through counted, and bars
 * or pie then picks the shape. A code is the one-based position of a name in its list, for rows
 * and dictionaries alike.
 */
import { daysBefore } from '../clock'
import { conditionOf } from '../conditions'
import { type Call, type ModuleServices, mineFor, ok, pageOf, refuse, type Samples } from '../service'
import { onlineRate, systems } from '../transmission'
import { workfacesOf } from '../underground'
import { count, type Mine, people, type World } from '../world'

const words = (text: string) => text.split(' ')
/** The dictionaries that the risks are sorted by. */
const dictionaries: Record<string, string[]> = {
  PROFESS_TYPE: words('采煤 掘进 通风 机电 运输 地测防治水'),
  EVENT_CAUSE_TYPE: words('瓦斯 顶板 水害 机电 运输'),
  RISK_LEVEL: words('重大风险 较大风险 一般风险 低风险'),
  RATING_METHOD: words('风险矩阵法 作业条件危险性评价法'),
}
/**
 * The position gives the accident type its code, so inserting a name in the middle changes the
 * codes of those after it.
 */
const accidents = words('瓦斯爆炸 冒顶片帮 透水 触电 机械伤害')
const ELEMENTS = words('人员 设备 环境 管理')
const LEVELS = words('重大隐患 一般隐患A级 一般隐患B级')
const SOURCES = words('矿级排查 专业排查 岗位排查 上级检查')
/**
 * Dangers take their status from this cycle of seven. Over 27 rows that makes 4 in state 0, 4 in
 * state 1, 8 in state 3 and 11 in state 4.
 */
const STATES = ['0', '1', '3', '4', '4', '3', '4']

/** Few risks are grave ones. */
const pickLevel = (place: number) => [3, 2, 3, 1, 2, 3, 2, 3, 1, 3, 2, 0][place % 12] ?? 3
/**
 * Places beyond the end wrap round to the start. An empty list gives an empty string, because the
 * remainder by zero is NaN and finds no entry.
 */
const pick = (list: string[], place: number) => list[place % list.length] ?? ''
/**
 * Wraps as pick does, so that code and name of the same place belong together: place 5 among the
 * five causes gives '1', the code of the first. An unknown dictionary also gives '1'.
 */
const codeOf = (dictionary: string, place: number) => String((place % (dictionaries[dictionary]?.length ?? 1)) + 1)

/**
 * Every row needs a place where work goes on, so a mine without a working face at work has no
 * risks at all.
 */
function risksOf(world: World, mine: Mine) {
  const faces = workfacesOf(world, mine).filter(({ atWork }) => atWork)
  const staff = people.filter(({ org }) => org === mine.code)
  // The level goes through pickLevel for both its code and its name, and the two must use the same
  // place. Index 3 gives place 1, hence code '2' and the second level. Over 34 rows this makes 2
  // risks of the gravest level, then 6, 11 and 15.
  return count(faces.length && 34, (index) => ({
    id: index + 1,
    pointCode: `FX${String(index + 1).padStart(3, '0')}`,
    pointName: `${faces[index % faces.length]?.name}${pick(words('上隅角 回风巷 运输巷 机头 配电点'), index)}`,
    pointTypeName: '作业场所',
    pointProTypeCode: codeOf('PROFESS_TYPE', index),
    pointProTypeName: pick(dictionaries.PROFESS_TYPE ?? [], index),
    devName: pick(words('采煤机 刮板输送机 局部通风机 移动变电站'), index),
    devSerial: `SB-${1000 + index}`,
    checkStandard: '作业地点瓦斯浓度超限，未及时撤人断电。',
    eventTypeCode: String((index % accidents.length) + 1),
    eventTypeName: pick(accidents, index),
    riskTypeCode: codeOf('EVENT_CAUSE_TYPE', index),
    energySource: '瓦斯积聚',
    eventCause: '通风系统调整后风量不足。',
    eventResult: '人员伤亡、设备损坏',
    riskLevelCode: codeOf('RISK_LEVEL', pickLevel(index)),
    riskLevelName: pick(dictionaries.RISK_LEVEL ?? [], pickLevel(index)),
    ratingUserName: staff[1]?.name,
    ratingUserDate: `${daysBefore(world.today(), 40 + index)} 10:20:00`,
    ratingMethodCode: codeOf('RATING_METHOD', index),
    ratingMethod: pick(dictionaries.RATING_METHOD ?? [], index),
    contrLevelName: pick(words('矿级 专业级 区队级'), index),
    contrObject: '当班班长',
    exeStandards: '《煤矿安全规程》第一百三十五条',
    managerMeasures: '每班检查瓦斯不少于三次，超限立即断电撤人。',
    responsibleUserName: pick(
      staff.map(({ name }) => name),
      index,
    ),
    responsibleDeptName: '通风科',
    element: pick(ELEMENTS, index),
    createDate: `${daysBefore(world.today(), 30 + index)} 08:00:00`,
  }))
}

function dangersOf(world: World, mine: Mine) {
  const staff = people.filter(({ org }) => org === mine.code).map(({ name }) => name)
  const faces = workfacesOf(world, mine).filter(({ atWork }) => atWork)
  // Whether a mine has dangers is decided by its condition alone, and a mine that has them gets
  // 27.
  return count(conditionOf(mine).dangers && 27, (index) => {
    const status = pick(STATES, index)
    // The state as a number tells how far the danger has come. From 1 on it is rated and
    // validated, above 1 it is also rectified, and above 3 it is reviewed as well. Fields of
    // stages not yet reached stay null.
    const step = Number(status)
    // Counts forward from the day of the report, which is 30 days ago for index 0 and 4 days ago
    // for index 26. The latest possible stage, 3 days on, then still falls on yesterday. A longer
    // list could run into the future.
    const daysLater = (days: number) => `${daysBefore(world.today(), 30 - index - days)} 15:30:00`
    // The status is a number in even rows and text in odd ones, for instance 3 at index 2 and '4'
    // at index 3. Whoever compares it must convert it first, as the handlers below do with String.
    return {
      id: String(index + 1),
      status: index % 2 ? status : step,
      troubleCode: `YH${world.today().slice(0, 4)}${String(index + 1).padStart(4, '0')}`,
      troubleContent: pick(words('风筒破损漏风 皮带托辊缺失 锚杆托盘松动 电缆悬挂不整齐'), index),
      troubleSourceName: pick(SOURCES, index),
      customLevelName: step ? pick(LEVELS, 1 + (index % 2)) : null,
      eventTypeName: pick(accidents, index),
      troubleTypeName: pick(dictionaries.PROFESS_TYPE ?? [], index),
      pointName: faces[index % faces.length]?.name,
      reportUserName: pick(staff, index),
      reportDate: daysLater(0),
      createDate: daysLater(0),
      responsibilityDeptName: '通风科',
      responsibilityUserName: step ? staff[1] : null,
      ratingDate: step ? daysLater(1) : null,
      validateUserName: step ? staff[1] : null,
      validateDate: step ? daysLater(1) : null,
      rectUserName: step > 1 ? pick(staff, index + 1) : null,
      rectDate: step > 1 ? daysLater(2) : null,
      rectificationPeriod: step ? '3天' : null,
      correctiveActions: step > 1 ? '已更换并复查合格。' : null,
      reviewUserName: step > 3 ? staff[0] : null,
      reviewDate: step > 3 ? daysLater(3) : null,
      resultsName: step > 3 ? (index % 5 ? '通过' : '不通过') : null,
    }
  })
}

/** How many there are of each, in the order of the names. */
function counted<Row>(rows: Row[], names: string[], nameOf: (row: Row) => unknown) {
  // A row whose name is not in the list is counted nowhere. Dangers in state 0 have no level yet,
  // so the bars by level add up to 23 of the 27.
  const values = names.map((name) => rows.filter((row) => nameOf(row) === name).length)
  // The same numbers are laid out twice, as a plain list for bars and as pairs of name and value
  // for pies.
  return { titles: names, values, names, slices: names.map((name, place) => ({ name, value: values[place] })) }
}

const risks: ModuleServices = (world) => {
  // A call that names no known mine gets an empty list, so counts become zero and charts stay flat
  // instead of failing.
  const risksFor = (call: Call) => {
    const mine = mineFor(call)
    return mine ? risksOf(world, mine) : []
  }
  const dangersFor = (call: Call) => {
    const mine = mineFor(call)
    return mine ? dangersOf(world, mine) : []
  }
  const bars = ({ titles, values }: ReturnType<typeof counted>) => ok({ titles, values })
  // A pie wants its pairs under the key values, hence the renaming.
  const pie = ({ names, slices }: ReturnType<typeof counted>) => ok({ names, values: slices })
  // Each name is both a parameter of the query and a field of a risk, and the constant type lets
  // it index the row.
  const FILTERS = ['pointProTypeCode', 'eventTypeCode', 'riskTypeCode', 'riskLevelCode', 'ratingMethodCode'] as const

  return {
    double_control_host_java: {
      'GET /vx-smpd/systemInfo/statistics': (call) =>
        ok({ riskCount: risksFor(call).length, hidCount: String(dangersFor(call).length) }),
      'GET /vx-smpd/risk/eprisklist/barCharts': (call) =>
        bars(
          call.query('type') === '2'
            ? counted(risksFor(call), dictionaries.RISK_LEVEL ?? [], ({ riskLevelName }) => riskLevelName)
            : counted(risksFor(call), ELEMENTS, ({ element }) => element),
        ),
      'GET /vx-smpd/risk/eprisklist/pieCharts': (call) =>
        pie(counted(risksFor(call), accidents, ({ eventTypeName }) => eventTypeName)),
      'GET /vx-smpd/hid/hidtroublelist/barCharts': (call) =>
        bars(
          call.query('type') === '2'
            ? counted(dangersFor(call), SOURCES, ({ troubleSourceName }) => troubleSourceName)
            : counted(dangersFor(call), LEVELS, ({ customLevelName }) => customLevelName),
        ),
      'GET /vx-smpd/hid/hidtroublelist/pieCharts': (call) =>
        pie(counted(dangersFor(call), accidents, ({ eventTypeName }) => eventTypeName)),

      'GET /vx-smpd/risk/eprisklist/pageByPhone': (call) => {
        // An absent filter lets everything through, and those given must all match. The fields
        // hold text, so they compare directly with the query.
        const found = risksFor(call).filter((risk) =>
          FILTERS.every((filter) => !call.query(filter) || risk[filter] === call.query(filter)),
        )
        // Pages count from one: page 2 with a limit of 10 starts at row 10. The total is taken
        // before the cut, so the client knows how many pages remain.
        const start = (Number(call.query('page')) - 1) * Number(call.query('limit'))
        return ok({ list: found.slice(start, start + Number(call.query('limit'))), total: found.length })
      },
      'GET /vx-smpd/risk/eprisklist/getById': (call) => {
        // A risk has a number for its id and a danger has text, so only this lookup needs the
        // conversion.
        const risk = risksFor(call).find(({ id }) => String(id) === call.query('id'))
        return risk ? ok(risk) : refuse('没有找到该风险')
      },
      'GET /vx-smpd/sys/dict/list': ({ query }) =>
        (dictionaries[query('dictType')] ?? []).map((dictName, place) => ({
          dictName,
          dictValue: String(place + 1),
          dictType: query('dictType'),
        })),
      'GET /vx-smpd/sys/sysaccidenttype/list': () =>
        accidents.map((accidentTypeName, place) => ({ accidentTypeName, accidentTypeCode: place + 1 })),

      'GET /vx-smpd/hid/hidtroublelist/StaticStatus': (call) =>
        ok(
          Object.fromEntries(
            ['0', '1', '3', '4'].map((code) => [
              code,
              dangersFor(call).filter(({ status }) => String(status) === code).length,
            ]),
          ),
        ),
      'GET /vx-smpd/hid/hidtroublelist/getPage': (call) => {
        const asked = call.query('status')
        return ok(
          pageOf(
            call,
            dangersFor(call).filter(({ status }) => !asked || String(status) === asked),
          ),
        )
      },
      'GET /vx-smpd/hid/hidtroublelist/getDetailById': (call) =>
        dangersFor(call).find(({ id }) => id === call.query('id')) ?? refuse('没有找到该隐患'),

      'GET /bs-pitmon/appOrgTranportStatus/getAppOrgTransportLineInfo': (call) => {
        const mine = mineFor(call)
        // Yields at most eight days, the oldest first and the end date last. Days before the start
        // are dropped by comparing text, which works because year, month and day stand in that
        // order. A start two days before the end leaves three.
        const days = count(8, (index) => daysBefore(call.query('endDate'), 7 - index)).filter(
          (day) => day >= call.query('startDate'),
        )
        // Rates are fractions and are shown as whole percentages, so 0.987 becomes 99. Without a
        // mine each line stays at zero but keeps its points.
        const series = systems.map(({ code, name }) => ({
          name,
          type: 'line',
          datas: days.map((day) => (mine ? Math.round(100 * onlineRate(world, mine, code, day)) : 0)),
        }))
        return ok({
          legendList: systems.map(({ name }) => name),
          xaxisList: days,
          seriesOnlineList: series,
          seriesUploadList: series,
        })
      },
    },
  }
}
export default risks

/**
 * The ids follow the types of the rows, a number for a risk and text for a danger. Danger '4' is
 * index 3 in state 4, so the fields of all its stages are filled.
 */
export const samples: Samples = {
  '/doubleControl/riskParamesterDetail': { state: [['DoubleControl', 'SET_HIDDEN_DETAIL', { id: 1 }]] },
  '/doubleControl/hiddenParamesterDetail': { state: [['DoubleControl', 'SET_HIDDEN_DETAIL', { id: '4' }]] },
}
