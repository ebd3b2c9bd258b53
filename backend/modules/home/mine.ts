/*
 * Serves the home of a mine's user: launchers in sections, some figures about the mine, and the
 * tasks that wait or are done. The user's organisation decides which mine is meant, and a user
 * without one gets a refusal or empty figures, depending on the route. Alarm counts come from the
 * alarm records; the other tasks are counted by functions that modules leave in world.waiting,
 * asked again on every request. The one thing changed here is the set of pending logins.
 */
import { camerasOf } from '../../cameras'
import { conditionOf } from '../../conditions'
import { scoresOf } from '../../scores'
import { type Call, type ModuleServices, numbering, ok, refuse } from '../../service'
import { authority, mines } from '../../world'
import { rootStatus } from '../alarms'
import { alarmsFor, statesOf } from '../alarms/records'

type Launcher = [code: string, name: string]

/**
 * The place of a section also makes its code, so moving one changes the codes of the others it
 * passes.
 */
const sections: [title: string, launchers: Launcher[]][] = [
  [
    '安全监测',
    [
      ['SAFE_LAUNCHER', '安全监测'],
      ['PEOPLE_LAUNCHER', '人员定位'],
      ['ALARMCENTER_LAUNCHER', '报警中心'],
      ['INDUSTRIAL_VIDEO_LAUNCHER', '工业视频'],
      ['KEY_EQUIPMENT_LAUNCHER', '重大设备'],
      ['DATAQUALITY_LAUNCHER', '数据质量'],
      ['INFOUPLOAD_LAUNCHER', '数据上传'],
    ],
  ],
  [
    '生产管理',
    [
      ['OUTPUT_LAUNCHER', '产量监控'],
      ['PRODUCTION_TRENDS_LAUNCHER', '生产动态'],
      ['DOUBLECONTROL_LAUNCHER', '双预控'],
      ['COMPREHENSIVE_LAUNCHER', '综合评价'],
      ['TANSHUI_LAUNCHER', '探水管理'],
      ['GAS_MANAGE_LAUNCHER', '瓦斯管理'],
      ['HDDD_LAUNCHER', '黑灯调度'],
    ],
  ],
  [
    '监管协同',
    [
      ['WBJC_LAUNCHER', '外部检查'],
      ['SPECIALREPORT_LAUNCHER', '专项汇报'],
      ['ZOV_LAUNCHER', '安责险'],
      ['SIGNIN_LAUNCHER', '带班签到'],
      ['SIGNIN_SETTING_LAUNCHER', '带班配置'],
      ['MINEBASICINFO_LAUNCHER', '基本信息'],
      ['MINEBASICINFOEDIT_LAUNCHER', '信息维护'],
    ],
  ],
]
/** This launcher can't be opened, although the figure at the top of the home leads to the same screen. */
const NOT_CONNECTED = 'COMPREHENSIVE_LAUNCHER'

/**
 * Built once for all worlds and users, since no mine's data goes into it. Index 0 becomes S1. The
 * key accpetFlag goes out spelled as it is, with 0 for the launcher that can't be opened and 1 for
 * the rest.
 */
const models = sections.map(([appServiceTypeName, launchers], index) => ({
  appServiceTypeCode: `S${index + 1}`,
  appServiceTypeName,
  componentInfoVOS: launchers.map(([code, componentName]) => ({
    code,
    componentName,
    accpetFlag: code === NOT_CONNECTED ? 0 : 1,
  })),
}))

/** What waits for somebody (0) and what is done (2). */
function tasksOf(waitingFor: (task: string) => number, alarms: { count: number }[], handled: number) {
  // Read by position: the running alarms must come first and the unhandled ones second. A missing
  // entry counts as 0.
  const [running = 0, waiting = 0] = alarms.map(({ count }) => count)
  // One sequence numbers tasks and groups in both lists, so ids don't clash. Children are
  // evaluated as arguments and draw theirs first: the first two tasks get the first two numbers,
  // their group the third.
  const nextId = numbering()
  const task = (taskItemName: string, count: number, taskFrontRoute: string, taskFrontParameter = 'from=todo') => ({
    id: nextId(),
    taskItemName,
    count,
    taskFrontRoute,
    taskFrontParameter,
  })
  // The group's count is the sum of its children's: 3 running and 2 unhandled alarms show as 5.
  const group = (
    taskItemName: string,
    taskItemCode: string,
    taskIcon: string,
    children: ReturnType<typeof task>[],
  ) => ({
    id: nextId(),
    taskItemName,
    taskItemCode,
    taskIcon,
    count: children.reduce((sum, { count }) => sum + count, 0),
    children,
  })

  // Both lists are built whichever is asked for. The caller picks one by the type in the path and
  // falls back to an empty list for a type that has none, such as 1.
  const tasks: Record<string, ReturnType<typeof group>[]> = {
    0: [
      group('报警处置', 'ALARM_HANDLE', 'bell', [
        task('正在报警', running, '/alarmCenter/mine', 'from=todo&targetCurrent=0'),
        task('未处置报警', waiting, '/alarmCenter/mine', 'from=todo&targetCurrent=1'),
      ]),
      group('外部检查', 'WBJC', 'wbjc', [
        task('待确认文书', waitingFor('WRIT'), '/wbjc/index'),
        task('待整改隐患', waitingFor('DANGER'), '/wbjc/index'),
      ]),
      group('专项汇报', 'SPEC_REPORT', 'zxhb', [task('待填报', waitingFor('SPEC_REPORT'), '/specialReport/index')]),
    ],
    2: [
      group('报警处置', 'ALARM_HANDLE', 'bell', [
        task('已处置报警', handled, '/alarmCenter/alarmMineList', 'from=todo&typeLine1=1'),
      ]),
      group('外部检查', 'WBJC', 'wbjc', [task('已整改隐患', waitingFor('DANGER_DONE'), '/wbjc/index')]),
    ],
  }
  return tasks
}

export const mineHome: ModuleServices = (world) => {
  /** The login codes that wait on other devices. */
  const pendingLogins = new Set(['L-1024'])
  // Undefined if the user's organisation is no mine, so each route that uses it has to handle that
  // case.
  const mineOf = ({ user }: Call) => mines.find(({ code }) => code === user.org)

  // A login code works once: delete gives true while the code is pending and removes it, so a
  // second use, or a later look at it, gives false.
  return {
    mine_home_host: {
      'GET /bs-pitmon/app/coalInfo': (call) => {
        const mine = mineOf(call)
        if (!mine) return refuse('不是煤矿用户')
        return ok({ shortName: mine.shortName, provinceName: authority.province, cityName: authority.city })
      },
      'GET /bs-pitmon/app/appServiceList/:type': () => ok(models),
      'POST /bs-pitmon/alarmRecord/viewAlarmRecordRootStatus': rootStatus(world),
      'GET /stoneowl-app/safetyAndStaffCommon/getGasAlarmStaffNum': (call) => {
        // Without a mine the figure is undefined, and a key with that value disappears in JSON.
        const mine = mineOf(call)
        return ok({ totalNum: mine && conditionOf(mine).underground })
      },
      'GET /enterprisee-services/video/getVideoStatus': (call) => {
        const mine = mineOf(call)
        const cameras = mine ? camerasOf(world, mine) : []
        return ok({ total: cameras.length, online: cameras.filter(({ online }) => online).length })
      },
      'GET /pitmon-index/indexResult/getLastIndexResult': (call) => {
        // The score goes out bare, without the ok that wraps the other figures here; the refusal
        // is the usual one.
        const mine = mineOf(call)
        return mine ? { totalScore: scoresOf(mine).totalScore } : refuse('不是煤矿用户')
      },
      'GET /demo/qrCode/infoMobile/:id': ({ param }) => ok(pendingLogins.has(param('id'))),
      'GET /demo/qrCode/use/:id': ({ param }) => ok(pendingLogins.delete(param('id'))),
      'GET /bs-pitmon/taskItemSetting/findWorkBenchTaskInfo/:type': ({ param, user }) => {
        // A task that no module has registered counts as 0, so the home doesn't depend on which
        // modules are loaded.
        const waitingFor = (task: string) => world.waiting.get(task)?.(user) ?? 0
        // The done alarms are narrowed by the user's id, while the open ones are asked for the
        // whole organisation without a filter. The two figures therefore needn't add up to the
        // mine's total.
        const own = { userId: user.id, alarmRootCode: '2', alarmDisposalTypeCode: '1' }
        const handled = alarmsFor(world, user.org, own).length
        return ok(tasksOf(waitingFor, statesOf(world, user.org, {}), handled)[param('type')] ?? [])
      },
    },
  }
}
