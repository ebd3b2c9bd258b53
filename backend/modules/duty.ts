/*
 * Records the sign-ins of those who lead a mine's shifts, and lets its heads choose these people.
 * The settings services write `leaders`, and the sign-in services read it through `leads`, so a
 * new choice counts from the next call. A day's list joins the entries of `sent` with the made-up
 * history of `usual`. Both stores are in memory and start empty whenever the services are built
 * for a `world`.
 */
import { type Call, type ModuleServices, mineFor, ok, refuse, type Samples } from '../service'
import { createStaff, nameOf } from '../staff'
import { count, type Mine, type Person, people, type World } from '../world'

/**
 * `dutyId` is the post's name again, not a separate key. `dutyNames` can hold more than the post:
 * the head of a mine gets a second role there.
 */
interface Employee {
  userId: string
  realname: string
  phone: string
  deptId: string
  deptName: string
  dutyId: string
  dutyName: string
  dutyNames: string[]
}

/**
 * `time` has to keep its fixed width with the day in front, because days are matched by prefix and
 * moments are compared as text.
 */
interface SignIn {
  userId: string
  /** "2026-03-04 07:50:00" */
  time: string
  locationName: string
}

const posts = ['班长', '技术员', '安全检查员', '瓦斯检查员', '电工']
const leadingPosts = ['生产副矿长', '机电副矿长', '通风副总工程师', '地测副总工程师']
/**
 * Tests the text of the duty, so a title that merely contains one of the words passes, such as
 * "生产副矿长".
 */
const mayConfigure = ({ duty }: Person) => /矿长|集团/.test(duty)

/** A mine's staff by department; a large mine has 3,000 people in 60 of them. */
function departmentsOf({ large, staffSize }: World, mine: Mine): Employee[][] {
  const employee = (userId: string, realname: string, phone: string, department: [string, string], post: string) => ({
    userId,
    realname,
    phone,
    deptId: department[0],
    deptName: department[1],
    dutyId: post,
    dutyName: post,
    dutyNames: post === '矿长' ? [post, '应急救援总指挥'] : [post],
  })
  // Staff of a large mine are computed from their position, so they are the same in each call:
  // department 2 and index 7 give number 107, user `l107`, and post 7 % 5 = 2, the third in
  // `posts`.
  if (large)
    return count(60, (dept) =>
      count(50, (index) => {
        const number = 50 * dept + index
        const phone = `135${String(number).padStart(8, '0')}`
        const post = posts[index % posts.length] as string
        return employee(`l${number}`, nameOf(number), phone, [`${mine.code}-${dept}`, `采掘${dept + 1}队`], post)
      }),
    )
  const staff = createStaff(staffSize)
  return (staff.tree(mine.code)?.children ?? []).map(({ id, name }) => {
    const usual = name === '矿领导' ? leadingPosts : posts
    return staff.contacts(id).map(({ userId, realname, phone }, index) => {
      // Someone listed in `people` keeps the duty given there; the others take the department's
      // usual posts in turn, starting again when the list ends.
      const duty = people.find((person) => person.id === userId)?.duty
      return employee(userId, realname, phone, [id, name], duty ?? (usual[index % usual.length] as string))
    })
  })
}

/** Who leads a mine's shifts, and where these people have signed in. */
const duty: ModuleServices = (world) => {
  // Taken once, when the services are built. It is the border of the made-up history: `usual`
  // gives nothing from this moment on.
  const begun = world.time()
  const leaders = new Map<string, string[]>()
  const sent: SignIn[] = []

  // Until a choice is saved, the mine's people with "矿长" in their duty lead. `??` falls back only
  // when there is no entry, so a saved empty list means that nobody leads.
  const leadersOf = (mine: Mine) =>
    leaders.get(mine.code) ??
    people.filter(({ org, duty: post }) => org === mine.code && post.includes('矿长')).map(({ id }) => id)
  const leads = (call: Call) => {
    const mine = mineFor(call)
    return Boolean(mine && leadersOf(mine).includes(call.user.id))
  }

  /** Before this server began, a head of a mine went down twice on most days. */
  function usual({ id, duty: post }: Person, day: string, place = ''): SignIn[] {
    // Whole days between the two dates. The days 3, 8, 13 and so on before the start are left
    // without a sign-in. A day after the start gives a negative number and passes here, but its
    // times then fail the test against `begun`.
    const daysAgo = Math.round((Date.parse(begun.slice(0, 10)) - Date.parse(day)) / 86_400_000)
    if (!post.includes('矿长') || daysAgo % 5 === 3) return []
    // The later time stands first, to match `sent`, which grows at its front.
    return ['15:42:30', '07:51:08']
      .map((time) => ({ userId: id, time: `${day} ${time}`, locationName: place }))
      .filter(({ time }) => time < begun)
  }
  const signInsOn = (call: Call, day: string) => [
    ...sent.filter(({ userId, time }) => userId === call.user.id && time.startsWith(day)),
    ...usual(call.user, day, mineFor(call)?.address),
  ]

  return {
    sign_in_host_java: {
      'GET /vx-slen-c/slenClockIn/getMyselfClockInfo': (call) => ok(signInsOn(call, world.today())),
      'GET /vx-slen-c/slenClockIn/getPersonalCheckInfo': (call) => {
        // With this filter the call only asks whether the user leads a shift; the answer carries
        // no sign-ins.
        if (call.query('filter') === 'true') return leads(call) ? ok() : refuse('不是带班领导')
        const clockDetails = signInsOn(call, call.query('date').slice(0, 10)).map(({ time, locationName }) => ({
          clockInTime: time,
          locationName,
        }))
        return ok({ realname: call.user.name, clockDetails: clockDetails.length ? clockDetails : null })
      },
      'POST /vx-slen-c/slenClockIn/addMineCheckIn': (call) => {
        const { date = '', locationName } = call.body
        if (!leads(call)) return refuse('不是带班领导，无需签到')
        if (!date || !locationName) return refuse('签到信息不完整')
        sent.unshift({ userId: call.user.id, time: date, locationName })
        return ok()
      },
    },

    sign_in_setting_host_java: {
      'GET /vx-slen-c/mineEmployInfo/getMineUsers': (call) => {
        const mine = mineFor(call)
        if (!mine) return refuse('没有煤矿信息')
        // Built once before the loop, as a large mine has 3,000 users to look up in it.
        const chosen = new Set(leadersOf(mine))
        return ok(
          departmentsOf(world, mine).map((users, index) => ({
            deptName: users[0]?.deptName ?? `第${index + 1}部门`,
            users: users.map((user) => ({ ...user, isShiftLeader: chosen.has(user.userId) })),
          })),
        )
      },
      'GET /vx-slen-c/mineRoleOperationAuth/getOperationAuth': ({ user, query }) =>
        ok(query('operationCode') === 'config_leader' && mayConfigure(user)),
      'POST /vx-slen-c/mineEmployInfo': (call) => {
        const mine = mineFor(call)
        // This service expects a bare array as its body, which the type of `body` does not allow
        // for, hence the cast and the check below.
        const chosen = call.body as unknown
        if (!mine || !Array.isArray(chosen)) return refuse('人员信息不完整')
        if (!mayConfigure(call.user)) return refuse('没有权限')
        // Replaces the mine's whole choice, so the client has to send everybody who leads, not
        // just those it adds.
        leaders.set(
          mine.code,
          chosen.map(({ userId }) => String(userId)),
        )
        return ok()
      },
    },
  }
}

export default duty

const place = { lng: '102.71', lat: '25.62' }

export const samples: Samples = {
  '/signIn/map': { query: place },
  '/signIn/add': { query: { ...place, locationName: '青石县宏远镇石湾村' } },
}
