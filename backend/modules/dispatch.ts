/*
 * Serves the camera pages of a mine's dispatchers: live list, history, followed points, actions on
 * alarms, and a feed that pushes the current state. The handlers and the feed share one store of
 * points and alarms, `alarms`; the actions change it, and each feed listens to it and sends its
 * client a fresh state. The lists are limited to the mine whose code equals the user's `org`.
 * People are known by their phone here, both as followers and as those an alarm is assigned to.
 */
import { readFileSync } from 'node:fs'
import { anon, type Call, type ModuleServices, type Samples } from '../service'
import { cameraViews, viewsOf } from '../stream'
import { type Point, personBy, type VideoAlarm, videoAlarmsOf } from '../videoAlarms'
import { mines, people } from '../world'

const HOST = 'heideng_host'
/** How often the analysis finds something while somebody looks. */
const FINDS = 60_000

/**
 * Read once, when the module loads. The path is relative to the working directory, so the process
 * has to start where `backend/video` is found, or the import throws.
 */
const clip = readFileSync('backend/video/belt.mp4')

/** The dispatchers' view of the cameras that an analysis watches. Its answers have no code; an action tells its `status`. */
const dispatch: ModuleServices = (world) => {
  const alarms = videoAlarmsOf(world)
  const mineOf = (org?: string) => mines.find(({ code }) => code === org)
  const pointsOf = (org?: string) => alarms.points.filter(({ mine }) => mine.code === org)
  const done = (isDone: boolean) => ({ status: isDone ? '1' : '0' })

  // Shared by the feed and the live list, so a point looks the same in both. An offline point gets
  // no stream URL but still lists its running alarms.
  function liveInfoOf(host: string, point: Point) {
    const running = alarms.running(point)
    return {
      configId: point.configId,
      num: running.length,
      list: running.map(({ id, text, assignee }) => ({ id, value: text, userId: assignee?.phone ?? null })),
      liveUrlHls: point.online ? viewsOf(host, point.configId).hlsUrl : '',
    }
  }
  const disposersOf = (org?: string) =>
    people.filter((person) => person.org === org).map(({ name, phone }) => ({ username: name, phone }))
  function pageOf<Row>({ query }: Call, rows: Row[]) {
    // Missing values mean the first page of 10 rows; page 3 of size 10 starts at index 20. `total`
    // counts the rows before the cut.
    const size = Number(query('pageSize') || 10)
    const start = (Number(query('page') || 1) - 1) * size
    return { list: rows.slice(start, start + size), total: rows.length }
  }

  // `userId` is the assignee's phone, as in `liveInfoOf`, and is empty while nobody is assigned.
  const rowOf = (host: string, { id, point, text, level, start, end, state, assignee }: VideoAlarm) => ({
    id,
    configId: point.configId,
    value: text,
    level,
    is_handle: state,
    userId: assignee?.phone ?? '',
    startTime: start,
    endTime: end,
    video_service_inter: `${host}/clips`,
    video_service: host,
  })

  /** "2026-3-5", as a screen names a day, is the day of "2026-03-05 08:00:00". */
  const isOn = (day: string, moment: string) => {
    // Turning the parts into numbers drops the leading zeros, so both forms become "2026,3,5" and
    // can be compared as text.
    const [date = ''] = moment.split(' ')
    return day.split('-').map(Number).join() === date.split('-').map(Number).join()
  }
  // Cuts a moment to its "2026-03-05" part. In this form the order of the text is the order of the
  // days, which the range filter of the history relies on.
  const dayIn = (time: string) => time.slice(0, 10)

  function stateFor(host: string, org?: string) {
    const points = pointsOf(org)
    const mine = mineOf(org)
    // Two different counts stand here: `monitorAbnormalNum` counts points, so a point with three
    // running alarms counts once, while `abnormalCount` counts the mine's alarms whose state is
    // not 1.
    return {
      monitorAbnormalNum: points.filter((point) => alarms.running(point).length).length,
      monitorNum: points.length,
      droppedNum: points.filter(({ online }) => !online).length,
      accessNum: points.length,
      abnormalCount: mine ? alarms.alarmsIn(mine).filter(({ state }) => state !== 1).length : 0,
      info: points.map((point) => ({ liveInfo: liveInfoOf(host, point), businessRole: point.rules })),
    }
  }
  // Runs for each client that opens the feed. The function it returns has to be called when the
  // client leaves, or the timer and the listener live on and keep raising and telling.
  world.feeds.set(HOST, (phone, tell, hostUrl) => {
    const org = personBy(phone)?.org
    const tellState = () => tell(stateFor(hostUrl, org))
    const forget = alarms.listen(tellState)
    // Each open feed has its own timer, so two clients of a mine raise alarms twice as often as
    // one. With no point online the index is 0 in an empty list, `point` is undefined and nothing
    // is raised.
    const finding = setInterval(() => {
      const points = pointsOf(org).filter(({ online }) => online)
      const point = points[Math.floor(Math.random() * points.length)]
      if (point) alarms.raise(point)
    }, FINDS)
    // Sends the first state at once, so that a new client need not wait for a change.
    tellState()
    return () => {
      clearInterval(finding)
      forget()
    }
  })

  return {
    [HOST]: {
      ...cameraViews,
      'GET /analysis/getLiveList': (call) => {
        const { query, user } = call
        const host = call.hostUrl(HOST)
        // An empty query value lets every point pass its filter, and the filters that are set must
        // all hold. `allLike` needs no test of its own, since every string includes the empty one.
        const found = pointsOf(user.org)
          .filter((point) => !query('isAbnormal') || alarms.running(point).length)
          .filter((point) => !query('isHandle') || alarms.running(point).some(({ state }) => state === 0))
          .filter(({ followers }) => !query('attention') || followers.has(user.phone))
          .filter(({ location }) => location.includes(query('allLike')))
        const { list, total } = pageOf(call, found)
        return {
          data: {
            total,
            personName: disposersOf(user.org),
            list: list.map((point) => ({
              id: point.id,
              location: point.location,
              monitorStatus: point.online ? '01' : '02',
              isAttention: point.followers.has(user.phone) ? '1' : '0',
              ...liveInfoOf(host, point),
            })),
          },
        }
      },
      'GET /analysis/getCount': ({ query, user }) => {
        // `followers` is matched by phone, so the `userId` given to the two services below has to
        // be a phone too, or this count and `isAttention` miss it.
        const followed = pointsOf(user.org).filter(({ followers }) => followers.has(query('phone')))
        const abnormal = followed.filter((point) => alarms.running(point).length)
        return { data: { focusNum: followed.length, focusAbnormalNum: abnormal.length } }
      },
      'GET /user/addAttention': ({ query }) => {
        // Only an unknown point answers "0". Following a point twice leaves one entry and still
        // answers "1".
        const point = alarms.points.find(({ id }) => id === query('id'))
        point?.followers.add(query('userId'))
        return done(Boolean(point))
      },
      'GET /user/cancelAttention': ({ query }) => {
        const point = alarms.points.find(({ id }) => id === query('id'))
        point?.followers.delete(query('userId'))
        return done(Boolean(point))
      },
      'GET /analysis/getHistoryList': (call) => {
        const { query, user } = call
        const mine = mineOf(user.org)
        const host = call.hostUrl(HOST)
        // Both bounds are cut to their day and included: with an end on 2026-03-05, an alarm that
        // starts at 23:00 that day is still found. An empty bound leaves that side open.
        const [from, to] = [dayIn(query('startTime')), dayIn(query('endTime'))]
        // In the `status` filter both comparisons have to agree: "02" keeps the alarms in state 1,
        // and any other value that is not empty keeps the rest.
        const found = (mine ? alarms.alarmsIn(mine) : [])
          .filter(({ point }) => !query('configId') || point.configId === query('configId'))
          .filter(({ start }) => !query('dayTime') || isOn(query('dayTime'), start))
          .filter(({ state }) => !query('status') || (query('status') === '02') === (state === 1))
          .filter(({ level }) => !query('level') || String(level) === query('level'))
          .filter(({ point }) => !query('monitorName') || point.location === query('monitorName'))
          .filter(({ start }) => (!from || dayIn(start) >= from) && (!to || dayIn(start) <= to))
        const { list, total } = pageOf(call, found)
        return {
          data: {
            total,
            list: list.map((alarm) => rowOf(host, alarm)),
            personName: disposersOf(user.org),
            monitorName: pointsOf(user.org).map(({ location }) => location),
          },
        }
      },
      'GET /analysis/handleAbnormal': ({ query }) => {
        const alarm = alarms.alarmBy(query('id'))
        if (!alarm) return done(false)
        // "2" assigns the alarm to the user, and any other status disposes of it. The chosen
        // function is called apart from `alarms`, so neither of the two may rely on `this`.
        return done((query('status') === '2' ? alarms.assign : alarms.dispose)(alarm, query('userId')))
      },
      'GET /analysis/cancelAbnormal': ({ query }) => {
        const alarm = alarms.alarmBy(query('id'))
        // The test comes first so that `cancel` only runs with an alarm that was found; its own
        // result then decides the status.
        return done(alarm !== undefined && alarms.cancel(alarm))
      },
      'GET /analysis/markAbnormal': ({ query }) => {
        const point = alarms.points.find(({ configId }) => configId === query('configId'))
        // Raises an alarm with the user's own text, level and time, where the feed's timer passes
        // the point alone.
        if (point) alarms.raise(point, query('value'), Number(query('level')), query('time'))
        return done(Boolean(point))
      },
      'GET /analysis/getAbnormalInfo': (call) => {
        const alarm = alarms.alarmBy(call.query('id'))
        const host = call.hostUrl(HOST)
        // For an unknown id `data` is undefined, and none of the fields below are read.
        return {
          data: alarm && {
            monitorName: alarm.point.location,
            configId: alarm.point.configId,
            level: alarm.level,
            startTime: alarm.start,
            appointTime: alarm.assigned ?? '',
            username: alarm.assignee?.name ?? '',
            handleTime: alarm.handled ?? '',
            handleUser: alarm.handler?.name ?? '',
            videoServiceInter: `${host}/clips`,
            videoService: host,
          },
        }
      },
      'GET /clips/playback': ({ query }) => ({ result: `${query('chunk_name')}-${query('start_time')}.mp4` }),
      'GET /chunk/:file': anon(() => new Response(new Uint8Array(clip), { headers: { 'content-type': 'video/mp4' } })),
    },
  }
}

export default dispatch

/** The second of a mine's points has found something in most hours; its eleventh alarm has been dealt with. */
const [mine] = mines
const busyPoint = { configId: `${mine?.code}002` }

export const samples: Samples = {
  '/hd/detail': { query: { ...busyPoint, location: '主井口' } },
  '/hd/disposalRecord': { query: { id: '10' } },
  '/hd/missingReport': { query: busyPoint },
  '/hd/misreport': { query: busyPoint },
  '/hd/management': { query: busyPoint },
}
