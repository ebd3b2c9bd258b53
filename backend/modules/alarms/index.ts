/*
 * Serves the alarms of a mine, from the list through the single alarm to its disposal, and adds
 * the region's services under a host of their own. Most list calls find the mine with mineOf and
 * let alarmsFor apply the filter of the body; single alarms go through withAlarm, which checks
 * mine and day. Disposals pass through answerTo. Uploaded files are kept in a map of this service:
 * the upload gives out an id, the disposal refers to it, and the later view joins the two again.
 * The samples at the end hold the state that single pages need to open.
 */
import { type Alarm, alarmsOf } from '../../alarms'
import { daysBefore, dayText } from '../../clock'
import { conditionOf } from '../../conditions'
import { curvesOf, stateOf } from '../../curves'
import { sensorTypes } from '../../sensors'
import {
  anon,
  type Call,
  type ModuleServices,
  numbering,
  ok,
  page,
  refuse,
  type Samples,
  type ServiceTable,
} from '../../service'
import { authority, mines, type Person, people, type World } from '../../world'
import { centerAlarmServices } from './center'
import {
  type AlarmFilter,
  alarmsFor,
  type DisposalBody,
  disposalOf,
  disposalTypes,
  dispose,
  recordOf,
  statesOf,
  suspicions,
} from './records'

/**
 * The empty code stands for no restriction and is put first in the rows of chips.
 */
const all = { code: '', name: '全部' }
/**
 * Offers only what occurs among the alarms, in the order of the names and not of the codes. Codes
 * 3, 1, 3 give "all", 1 and 3; repeated and undefined codes do no harm.
 */
const chips = (names: Record<string, string>, codes: (string | undefined)[]) => [
  all,
  ...Object.entries(names)
    .filter(([code]) => codes.includes(code))
    .map(([code, name]) => ({ code, name })),
]
const entries = (names: Record<string, string>) =>
  Object.entries(names).map(([dictCode, dictName]) => ({ dictCode, dictName }))

/**
 * The letters must be those in the kind of a sensor type, since the dictionary below groups the
 * types by them.
 */
const classNames = { M: '模拟量', K: '开关量', L: '累计量' }
/** What both sides search with. */
const dictionaries: ServiceTable = {
  'GET /enterprisee-services/dict/initDict/findTreeInitDict': () =>
    ok([
      {
        dictCode: 'TRANSDUCER_TYPE',
        dictName: '传感器类型',
        children: Object.entries(classNames).map(([dictCode, dictName]) => ({
          dictCode,
          dictName,
          children: sensorTypes
            .filter(({ kind }) => kind === dictCode)
            .map(({ code, name }) => ({ dictCode: code, dictName: name })),
        })),
      },
    ]),
  'GET /enterprisee-services/dict/initDict/getInitDictByCode': ({ query }) =>
    ok(entries(query('dictCode') === 'ALARM_HANDLE_OPERATE' ? disposalTypes : suspicions)),
}

/** Who is answerable underground when an alarm starts; one of the gas inspectors has left no number. */
const onDuty = (user: Person) => {
  // Only people of the asking user's own organisation are named, so someone from an authority gets
  // its people and not the mine's.
  const own = people.filter(({ org }) => org === user.org)
  // The pattern may match anywhere in the duty, so one word finds several ranks.
  const named = (duty: RegExp) => own.filter((person) => duty.test(person.duty))
  return {
    leadPerson: named(/矿长/).map(({ name, phone }) => ({ realname: name, phone })),
    firebossPerson: [
      ...named(/通风/).map(({ name, phone }) => ({ realname: name, phone })),
      { realname: '马德胜', phone: '' },
    ],
  }
}

/** The states of a mine's alarms, which its home asks for too. */
export const rootStatus =
  (world: World) =>
  ({ user, header, body }: Call) =>
    ok(statesOf(world, header('mineCode') || user.org, body as AlarmFilter))

const alarms: ModuleServices = (world) => {
  const nextId = numbering(8000)
  // Lives in memory beside the alarms, which hold only ids. An id that is not in this map has no
  // content to show.
  const files = new Map<string, { file: File; kind: string }>()

  /** An authority names in the header the mine that it looks at. */
  const mineOf = ({ user, header }: Call) => header('mineCode') || user.org
  // The filter comes straight from the body; the mine never does.
  const found = (call: Call) => alarmsFor(world, mineOf(call), call.body as AlarmFilter)
  const withAlarm = (call: Call, run: (alarm: Alarm) => unknown) => {
    // The number alone would find an alarm of any mine, so the mine is compared below before
    // anything is handed out. Of the start only the first ten characters count, so another time on
    // the same day still matches.
    const alarm = alarmsOf(world).find(({ id }) => id === call.param('id'))
    // The alarms of each day lie together: without the right one none is found.
    return alarm?.mine.code === mineOf(call) && alarm.start.slice(0, 10) === call.param('start').slice(0, 10)
      ? run(alarm)
      : refuse('没有找到该报警')
  }

  /** A true alarm that still goes on is noted, and its mine is told what else it has to do. */
  function answerTo({ user, body }: Call, ids: string[]) {
    const sent = body as DisposalBody
    // Looked up before dispose runs, so that it tells how the alarms stood when the request came.
    // Only alarms without an end count, and only if their type of sensor has a cutAt. In a batch
    // one such alarm is enough.
    const goesOn = alarmsOf(world).some(({ id, end, sensor }) => ids.includes(id) && !end && sensor?.type.cutAt)
    const refusal = dispose(world, user, ids, sent)
    // What dispose returns is the reason for a refusal; nothing returned means that it went
    // through.
    if (refusal) return refuse(refusal)
    // The notice needs both: an alarm that goes on and disposal type 1. The code is made text
    // first, because it may come as a number.
    if (!goesOn || String(sent.alarmDisposalTypeCode) !== '1') return ok({ returnValueType: 0 })
    return ok({
      returnValueType: 1,
      title: '甲烷超限提醒',
      content: '请于24小时内向属地监管部门提交书面分析报告。',
    })
  }

  // Takes the sensor and both ends of the time from the query; curveHead asks for the same sensor
  // without the times.
  const curve = ({ query }: Call) => curvesOf(world, query('stransducers'), query('startTime'), query('endTime'))
  const curveHead = ({ query }: Call) => {
    const state = stateOf(world, query('stransducers'))
    return state ? ok(state) : refuse('没有找到该传感器')
  }

  return {
    uc_mine_host: {
      'GET /admin/uc/getEcInfo': ({ query }) => {
        // Here the phone itself is the account, and the bound number is the phone with 86 before
        // it.
        const person = people.find(({ phone }) => phone === query('phone'))
        return person ? ok({ ECAccount: person.phone, ECBindno: `86${person.phone}` }) : refuse('没有该用户')
      },
    },

    alarm_center_host_java: { ...dictionaries, ...centerAlarmServices(world) },

    alarm_center_mine_host_java: {
      ...dictionaries,
      'POST /bs-pitmon/alarmRecord/viewAlarmRecordRootStatus': rootStatus(world),
      'POST /bs-pitmon/alarmRecord/alarmRecordPage': (call) =>
        page(
          call,
          found(call).map((alarm) => recordOf(alarm, world)),
        ),
      'POST /bs-pitmon/alarmRecord/viewAlarmRecordTransducer': (call) => {
        // Makes pairs of code and name; an alarm without a sensor adds none.
        const types = found(call).flatMap(({ sensor }) => (sensor ? [[sensor.type.code, sensor.type.name]] : []))
        // Going through an object leaves one entry for each code. Codes that are whole numbers
        // come out in rising order, so 10 and 2 become 2 and 10.
        return ok([all, ...Object.entries(Object.fromEntries(types)).map(([code, name]) => ({ code, name }))])
      },
      'POST /bs-pitmon/alarmRecord/viewAlarmRecordPreClass': (call) => {
        // Handled alarms, asked for with root code 2, are sorted by how they were disposed of, all
        // others by what is suspected.
        const own = found(call)
        return ok(
          (call.body as AlarmFilter).alarmRootCode === '2'
            ? chips(
                disposalTypes,
                own.map(({ handled }) => handled?.typeCode),
              )
            : chips(
                suspicions,
                own.map(({ suspected }) => suspected),
              ),
        )
      },
      'GET /bs-pitmon/alarmRecord/getAlarmRecordDoneEarliestTime': (call) => {
        const filter = { userId: call.query('userId'), alarmDisposalTypeCode: call.query('alarmDisposalTypeCode') }
        // The empty list lets flatMap drop alarms that have no time of handling.
        const times = alarmsFor(world, mineOf(call), filter).flatMap(({ handled }) => handled?.time ?? [])
        // The times are sorted as text, so the first is the earliest if they are written year
        // first. Without any the answer is null.
        return ok(times.sort()[0]?.slice(0, 10) ?? null)
      },
      'GET /bs-pitmon/alarmRecord/viewAlarmRecordInfo/:id/:start': (call) =>
        withAlarm(call, (alarm) => ok(recordOf(alarm, world))),
      'GET /bs-pitmon/alarmRecordHandle/viewAlarmRecordHandleInfo/:id/:start': (call) =>
        withAlarm(call, (alarm) => ok(disposalOf(world, alarm))),

      'POST /bs-pitmon/alarmRecordHandle': (call) => answerTo(call, [(call.body as DisposalBody).alarmRecordId ?? '']),
      'POST /bs-pitmon/alarmRecordHandle/batchAlarmRecordHandleInfo': (call) =>
        answerTo(call, (call.body as DisposalBody).alarmRecordIds ?? []),

      'GET /bs-pitmon/alarmRecord/findAlarmRecordHandleDict': ({ query }) => {
        // The order here is the order of the answer. Type code 0 gets a choice of its own, with 5
        // and 7 in place of 3 and 6.
        const offered = query('transducerTypeCode') === '0' ? ['1', '2', '4', '5', '7'] : ['1', '3', '2', '4', '6']
        return ok(offered.map((dictCode) => ({ dictCode, dictName: disposalTypes[dictCode] })))
      },
      'GET /stoneowl-app/psTRealResult/currentInfoByTime': (call) => {
        // An unknown mine leaves personNum undefined, while the people on duty are still named,
        // since they depend on the user.
        const mine = mines.find(({ code }) => code === mineOf(call))
        return ok({ personNum: mine && conditionOf(mine).underground, ...onDuty(call.user) })
      },

      'POST /enterprisee-services/fileOperator/uploadByName': ({ body }) => {
        // The body is typed as text, but an upload carries a File, hence the cast by way of
        // unknown.
        const { file } = body as unknown as { file: File }
        const id = nextId()
        // Everything up to the last dot is cut off: "a.b.jpg" gives "jpg". A name without a dot
        // stays whole.
        files.set(id, { file, kind: file.name.replace(/^.*\./, '') })
        return ok(id)
      },
      'GET /enterprisee-services/files/:id': anon(({ param }) => new Response(files.get(param('id'))?.file ?? null)),
      'GET /enterprisee-services/fileOperator/bussinessUploadFile/viewBusinessUploadFile': ({ query, hostUrl }) => {
        // The key is the number of the disposal, not of the alarm.
        const handled = alarmsOf(world).find((alarm) => alarm.handled?.handleId === query('businessKey'))?.handled
        // Photos and notes of one disposal are told apart by their category, so the page asks once
        // for each.
        const own = handled?.files.filter(({ category }) => category === query('attachmentCategory')) ?? []
        // The address leads to the handler for files above and is built on the host by which this
        // server is reached.
        const stored = own.map(({ id }) => ({
          originType: files.get(id)?.kind,
          viewUrl: `${hostUrl('alarm_center_mine_host_java')}/enterprisee-services/files/${id}`,
        }))
        // Without files the list itself is empty, so the client gets no group with nothing in it.
        return ok(stored.length ? [{ uploadFileVOS: stored }] : [])
      },

      'GET /stoneowl-app/safety/getTransdcuerInfo': curveHead,
      'GET /stoneowl-app/lineGraph/showLine2': curve,
    },
  }
}

export default alarms

/**
 * Midnight is enough for a sample, because withAlarm compares only the day.
 */
const daysAgo = (days: number) => `${daysBefore(dayText(Date.now()), days)} 00:00:00`
/**
 * Stands in the ids of the sample alarms and in the chosen mine below; the two must agree, or
 * withAlarm refuses the alarm.
 */
const MINE = '53910101'
const DAY = 86_400_000

/** What a list would have handed on of the alarm with this number. */
const tapped = (number: number, days: number, record: object = {}) => ({
  state: [
    ['MineAlarmCenter', 'SET_ALERM_DETAIL', { id: `${MINE}-${number}`, alarmStartTime: daysAgo(days), ...record }],
  ] as [string, string, unknown][],
})
/**
 * Marks an alarm as handled in the client's state only; the server's own alarm is not touched by
 * it.
 */
const handled = { handStatusCode: '2', handStatusName: '已处理' }
/**
 * Spread last in tapped, so these times replace the midnight set there. They lie on the day
 * before, which is why the samples with it pass 1 as the number of days.
 */
const reported = {
  monitorTypeName: '视频识别',
  sourceSystemName: '工业视频AI分析',
  content: '皮带机头有人员违规跨越皮带',
  alarmStartTime: `${dayText(Date.now() - DAY)} 00:10:00`,
  alarmEndTime: `${dayText(Date.now() - DAY)} 00:40:00`,
}

/**
 * Pages of a mine, by their path. In tapped the first number picks the alarm and the second says
 * how many days ago it began, and both must fit an alarm of the world. All days are reckoned once,
 * when the module is loaded, so a server left running past midnight keeps the old ones.
 */
const mineSamples: Samples = {
  '/alarmCenter/mine': {},
  '/alarmCenter/WarningPageOne': tapped(1, 0),
  '/alarmCenter/WarningPageTwo': tapped(2, 0),
  '/alarmCenter/WarningPageOneDetail': tapped(8, 0, handled),
  '/alarmCenter/WarningPageTwoDetail': tapped(10, 2, handled),
  '/mineAlarnCenter/todoPage': tapped(7, 1, { ...reported, handStatusCode: '0', handStatusName: '未处理' }),
  '/mineAlarnCenter/todoDetail': tapped(7, 1, { ...reported, ...handled }),
  '/alarmCenter/WarningBatch': {
    state: [
      [
        'MineAlarmCenter',
        'SET_WARNING_BATCH_PARAMS',
        [{ id: `${MINE}-3`, transducerName: '甲烷', transducerTypeCode: '1', alarmStartTime: daysAgo(0) }],
      ],
    ],
  },
  '/alarmCenter/WarningBatchDetail': {
    state: [
      [
        'MineAlarmCenter',
        'SET_WARNING_BATCH_DETAIL_PARAMS',
        {
          handleInfo: {
            ...handled,
            transducerName: '甲烷',
            alarmHandleUserName: '赵军',
            alarmHandleTime: `${dayText(Date.now() - DAY)} 08:10:00`,
            alarmDisposalTypeName: disposalTypes[3],
            batchCount: 2,
          },
          files: { photos: [], notes: [], laterPhotos: [], laterNotes: [] },
        },
      ],
    ],
  },
  '/alarmCenter/warningBatchList': {
    state: [['MineAlarmCenter', 'SET_ALERM_BATCH_PARAMS', { startDate: daysAgo(20), alarmRootCode: '0' }]],
  },
  '/alarmCenter/alarmMineList': {
    state: [
      [
        'MineAlarmCenter',
        'SET_SEARCHCENTER_SEARCHQUERY',
        { params: { dealStatus: '0', stime: daysAgo(20).slice(0, 10) }, paramsText: '未处理' },
      ],
    ],
  },
  '/platform/SystemTip': { query: { param: JSON.stringify({ returnValueType: 1, content: '请提交书面分析报告' }) } },
  '/mineAlarmCenter/Chart': {
    state: [
      [
        'MineAlarmCenter',
        'SET_HORIZONTAL_CHART',
        { transducerName: '甲烷', stransducers: `${MINE}|01|A01|M001`, startTime: '', endTime: '' },
      ],
    ],
  },
}

/** An authority reads a mine's alarms once it has chosen the mine. */
const chosenMine: [string, string, unknown] = [
  'Authorization',
  'SET_CURRENT_MINE_INFO',
  { mineCode: MINE, mineName: '宏远煤矿' },
]

/**
 * The chosen mine is put before each page's own state, so that it is set when the rest is applied.
 * The pages of the region come after and go without it, since they start from an area given in the
 * query.
 */
export const samples: Samples = {
  ...Object.fromEntries(
    Object.entries(mineSamples).map(([path, { query, state = [] }]) => [
      path,
      { query, state: [chosenMine, ...state] },
    ]),
  ),
  '/alarmCenterCenter/index': { query: { id: authority.id } },
  '/alarmCenterCenter/xian': { query: { id: '9001' } },
  '/alarmCenterCenter/alarmMineList': {
    query: {
      params: JSON.stringify({ handleStatusCode: '0', stime: daysAgo(5).slice(0, 10) }),
      paramsText: '"未处理"',
    },
  },
}
