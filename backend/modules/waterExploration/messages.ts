/*
 * Answers the message and warning calls of the module. Approval messages are worked out anew on
 * each request from what waits in `approvals`, so they need no cleaning up, while notices and
 * warnings are built once, when `createMessages` and `createWarnings` are called. A warning is
 * ended by setting `ended` on its object, which the open lists and the history share. Read marks
 * sit in sets in memory, one for messages and another for warnings, with entries made of person
 * and item.
 */
import { timeText } from '../../clock'
import { ok, page, type ServiceTable } from '../../service'
import type { Person, World } from '../../world'
import { done, isWithin, pageOf, refuse } from './answers'
import type { Approval, Approvals } from './approvals'
import type { Site } from './plan'

const HOUR = 3_600_000
/**
 * The most messages a person gets at once. Its half, 12.5, is cut to 12 by `slice` below, so the
 * twelve newest notices start unread and later ones start read.
 */
const COUNT = 25

interface Message {
  id: string
  title: string
  content: string
  sendName: string
  deptName: string
  sendTime: string
  mobileUrl: string | null
}

type AddressOf = (approval: Approval) => string

/** Where a record that waits is decided on. */
function waitingRecords(accounts: Site[]): [kind: Approval['kind'], name: string, addressOf: AddressOf][] {
  const analysis =
    (moduleName: string): AddressOf =>
    ({ id }) => {
      // The account is found by the end of the record's id. The `tz-` is compared too, so an id
      // ending in `tz-21` finds that account and not `tz-1`. Without a match, title and drainId go
      // out as empty text.
      const site = accounts.find(({ drainId }) => id.endsWith(drainId))
      const title = site ? `${site.roadway.name} ${site.mileage}米处` : ''
      return `/ts/drillDetail?${new URLSearchParams({ title, drainId: site?.drainId ?? '', moduleName })}`
    }
  // The kind is what `approvals` is asked for, the name goes into the message text. Rows with
  // equal send times stay in this order, because the sort that follows is stable.
  return [
    ['design', '探水设计', ({ id }) => `/ts/designDetail?id=${id}`],
    // The list of a design's changes hands over the drawings with each of them.
    ['designChange', '探水设计变更', ({ designId }) => `/ts/designChangeHostoryList?id=${designId}`],
    ['plan', '探水计划', ({ id }) => `/ts/planDetail?id=${id}`],
    ['acceptance', '探水验收', ({ id }) => `/ts/checkAccpetDetail?id=${id}`],
    ['transfer', '安全确认移交', analysis('transferDetection')],
    ['notice', '允许掘进通知单', analysis('allowableNotice')],
    ['tunnelling', '掘进汇报', ({ id }) => `/ts/tunnelingReportDetails?id=${id}`],
  ]
}

/**
 * The screen takes its drainId wrapped in JSON within a single query value, so the braces and
 * quotes have to be escaped.
 */
const accountAddress = (drainId: string) =>
  `/ts/survey/gisDetail?dillData=${encodeURIComponent(JSON.stringify({ drainId }))}`

export function createMessages(world: World, accounts: Site[], approvals: Approvals) {
  const sender = { sendName: '李秀英', deptName: '地测防治水科' }
  // Worked out when the notices are built, so these times stand still while the server runs on.
  const sentHoursAgo = (hours: number) => timeText(Number(world.now()) - hours * HOUR)
  const notices: Message[] = [
    {
      ...sender,
      id: 'xx-1',
      title: '探放水工作例会',
      content: '今天14:00在调度会议室召开探放水工作例会。\n请各队队长携带本周钻探记录参加。',
      sendTime: sentHoursAgo(2),
      mobileUrl: null,
    },
    {
      ...sender,
      id: 'xx-2',
      title: '防治水培训',
      content: '本月防治水培训已经开始，请在首页查看课程。',
      sendTime: sentHoursAgo(5),
      // No screen of this module.
      mobileUrl: '/platform/main',
    },
    ...accounts.map(({ drainId, roadway, mileage, startTime }) => ({
      ...sender,
      id: `xx-${drainId}`,
      title: `${roadway.name}探水台账已上报`,
      content: `${roadway.name}${mileage}米处的探水台账已上报，请查看。`,
      sendTime: startTime,
      mobileUrl: accountAddress(drainId),
    })),
  ]
  // Comparing text is enough, as the times are written from the year down to the second. An empty
  // time, from an approval without a first step, sorts last.
  const newestFirst = (one: Message, other: Message) => other.sendTime.localeCompare(one.sendTime)
  // Has to come before `readBefore` is made, which takes the notices by their position.
  notices.sort(newestFirst)

  /** A message disappears once its record is decided on. */
  const waitingFor = (user: Person): Message[] =>
    waitingRecords(accounts).flatMap(([kind, name, addressOf]) =>
      approvals.waitingFor(user, kind).map((approval) => ({
        id: `sp-${approval.id}`,
        title: `${name}等待您审批`,
        content: `${approval.by}提交了${name}，请及时审批。`,
        sendName: approval.by,
        deptName: sender.deptName,
        sendTime: approval.flow[0]?.[0]?.approvedTime ?? '',
        mobileUrl: addressOf(approval),
      })),
    )

  /** What was read on this server, by person and message. */
  const read = new Set<string>()
  /** The older half of the notices has been read by everybody. */
  const readBefore = new Set(notices.slice(COUNT / 2).map(({ id }) => id))
  // Sorts and cuts before the read marks are added, so a message beyond the 25th is neither shown
  // nor counted. Each message is copied, because the notices are shared by all persons and
  // `readMc` differs between them.
  const messagesOf = (user: Person) =>
    [...waitingFor(user), ...notices]
      .sort(newestFirst)
      .slice(0, COUNT)
      .map((message) => ({
        ...message,
        readMc: readBefore.has(message.id) || read.has(`${user.id} ${message.id}`) ? '1' : '0',
      }))
  // Goes through `messagesOf`, so the number stays within 25 and agrees with the rows that the
  // page call filters.
  const unreadOf = (user: Person) => messagesOf(user).filter(({ readMc }) => readMc === '0').length

  // In the page call an empty `readMc` keeps all messages, while '0' or '1' keeps those in that
  // state.
  const services: ServiceTable = {
    'GET /admin/normalMessage/count': ({ user }) => ok(unreadOf(user)),
    'GET /admin/normalMessage/page': (call) =>
      page(
        call,
        messagesOf(call.user).filter(({ readMc }) => ['', readMc].includes(call.query('readMc'))),
      ),
    'PUT /admin/normalMessage/read': ({ user, query }) => {
      // Person and message form one key, so reading it doesn't mark it for others. Repeating the
      // call changes nothing.
      read.add(`${user.id} ${query('id')}`)
      return ok()
    },
  }
  return services
}

interface WarningKind {
  key: string
  name: string
  rank: 'one' | 'two' | 'three' | 'fore'
  text: string
}
/**
 * Warnings take these in turn by index, so a new or moved entry changes the kind of the generated
 * warnings. `key` is also the value by which the history is filtered.
 */
const warningKinds: WarningKind[] = [
  { key: 'LegacyTrouble', name: '遗留隐患', rank: 'one', text: '上次探水发现的出水点仍未注浆封堵' },
  { key: 'OverExcavation', name: '超掘预警', rank: 'two', text: '距允许掘进位置仅剩5米，请停止掘进并安排探水' },
  { key: 'SurveyOverdue', name: '探水超期', rank: 'three', text: '计划探水日期已过，尚未上报探水台账' },
  { key: 'VideoMissing', name: '视频缺失', rank: 'fore', text: '验收钻孔缺少退杆视频' },
]

/**
 * A warning holds as long as `ended` is missing; no other field tells its state.
 */
interface Warning {
  id: number
  kind: WarningKind
  title: string
  content: string
  time: string
  /** Who ended it, and when. */
  ended?: { by: string; time: string }
}

/** All warnings that there were, the newest first; some still hold. */
export function createWarnings(world: World, accounts: Site[]) {
  // The number of warnings that hold at the start. Another 30, older ones, have already ended.
  const open = world.large ? 500 : 5
  const now = Number(world.now())
  const warnings = Array.from({ length: open + 30 }, (_, index): Warning => {
    const kind = warningKinds[index % warningKinds.length] as WarningKind
    // Needs at least one account: with none the remainder is NaN, and taking the undefined entry
    // apart throws.
    const { roadway, mileage } = accounts[index % accounts.length] as Site
    // Index 0 began one hour ago and each further one five hours earlier, so index 4 began 21
    // hours ago.
    const started = now - (1 + 5 * index) * HOUR
    // Those past `open` ended three hours after they began, with an empty name where the index
    // divides by three. With five open, index 5 began 26 hours ago and ended 23 hours ago under a
    // name, while index 6 has none.
    return {
      id: 9000 - index,
      kind,
      title: `${roadway.name}${kind.name}`,
      content: `${roadway.name}${mileage}米处${kind.text}。`,
      time: timeText(started),
      ended: index < open ? undefined : { by: index % 3 ? '王大勇' : '', time: timeText(started + 3 * HOUR) },
    }
  })
  // Filters anew on each call, so a warning leaves the count and the open lists as soon as it is
  // ended.
  const holding = () => warnings.filter(({ ended }) => !ended)

  const read = new Set<string>()
  const isRead = (user: Person, id: number) => read.has(`${user.id} ${id}`)

  // The unread count goes out as text here, unlike the one for messages. Of the four ranks, the
  // list of open warnings tells just the first from the rest.
  const services: ServiceTable = {
    'GET /admin/warnMessage/count': ({ user }) => ok(String(holding().filter(({ id }) => !isRead(user, id)).length)),
    'GET /admin/warnMessage/queryPage': (call) =>
      page(
        call,
        holding().map(({ id, title, content, time }) => ({
          id,
          title,
          content,
          sendTime: time,
          readMc: isRead(call.user, id) ? '1' : '0',
        })),
      ),

    'GET /zizavizuv/api/warnMessage/getWarnInfoList': ({ user, query }) =>
      done(
        holding()
          .filter(({ title }) => title.includes(query('orgName')))
          .map(({ id, kind, title, content, time }) => ({
            id,
            messageTitle: title,
            messageContent: content,
            updateTime: time,
            messageType: kind.key,
            messageLevel: kind.rank === 'one' ? 'wran' : 'yellow',
            read: Number(isRead(user, id)),
          })),
      ),
    'POST /zizavizuv/api/warnMessage/remarkRead': ({ user, query }) => {
      // The id arrives as text, while `isRead` puts in a number; both give the same key within the
      // template.
      read.add(`${user.id} ${query('messageId')}`)
      return done()
    },
    'PUT /zizavizuv/api/warnMessage/handing': ({ user, body }) => {
      // Looks among the open warnings alone, so handling one a second time is refused and can't
      // overwrite who ended it. Ids are compared as text, so a number and its text both match.
      const warning = holding().find(({ id }) => String(id) === String(body.id))
      if (!warning) return refuse('该警告已处置')
      // A method made of blanks alone counts as missing.
      if (!body.handingMethod?.trim()) return refuse('请填写处置方式')
      // Changes the object that the history reads as well, so the name and time show up there at
      // once.
      warning.ended = { by: user.name, time: world.time() }
      return done()
    },

    'GET /zizavizuv/api/historyWarnMessage/getType': () =>
      done(warningKinds.map(({ key, name }) => ({ key, value: name }))),
    'GET /zizavizuv/api/historyWarnMessage/getParam': (call) => {
      const { query } = call
      // Searches open and ended warnings alike; open ones go out with undefined cancel fields. An
      // empty type or name filters nothing, as every title includes the empty text.
      const found = warnings
        .filter(({ kind }) => ['', kind.key].includes(query('messageType')))
        .filter(({ time }) => isWithin(time, query('startDate'), query('endDate')))
        .filter(({ title }) => title.includes(query('orgName')))
      return pageOf(
        call,
        found.map(({ kind, content, time, ended }) => ({
          messageRank: kind.rank,
          messageTypeName: kind.name,
          messageContent: content,
          triggerPersonName: '系统',
          triggerTime: time,
          cancelPersonName: ended?.by,
          cancelTime: ended?.time,
        })),
      )
    },
  }
  // A function and not a number, so that the caller gets the present count. It covers all open
  // warnings, read or not.
  return { services, count: () => holding().length }
}
