import { onScopeDispose, ref } from 'vue'
import { saying } from '@/common/failure'
import { given, listOf } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { dayOf } from '@/common/utils/days'
import { useAuthorization } from '@/modules/account/store'
import { mineHomeCountApi } from '../api'

interface Counter {
  label: string
  path: string
  /** Undefined if the services have no figure. */
  count: () => Promise<number | string | null | undefined>
  /** Whether the badge of the tasks counts it too. */
  isTask?: boolean
}

async function countAlarms() {
  const orgCode = useAuthorization().userInfo.userDTO?.orgCode ?? ''
  const period = { orgCode, startDate: '', endDate: dayOf(Date.now()) }
  const [first] = await listOf(mineHomeCountApi.alarmRecordRootStatus(period), '获取统计数据失败')
  if (!first) throw new Error('获取统计数据失败')
  return first.count
}

async function bodyOf<Body>(call: Promise<{ data: Body }>) {
  const { data } = await call.catch(saying('加载失败'))
  return data
}

async function countPeople() {
  const people = given(await bodyOf(mineHomeCountApi.gasAlarmStaffNum()))
  // An empty text means that nobody is underground. If the field is missing, the number is unknown.
  return people?.totalNum === '' ? 0 : people?.totalNum
}

const countVideos = async () => given(await bodyOf(mineHomeCountApi.getVideoStatus()))?.total
const lastScore = async () => (await bodyOf(mineHomeCountApi.getLastIndexResult()))?.totalScore

const counters: Counter[] = [
  { label: '综合评价', path: '/evaluation/index', count: lastScore },
  { label: '正在报警', path: '/alarmCenter/mine', count: countAlarms, isTask: true },
  { label: '井下人数', path: '/people/index', count: countPeople },
  { label: '工业视频', path: '/industrialVideo/index', count: countVideos },
]

/** The mine's live figures. Each loads and fails by itself. Without an answer it is "--", never 0. */
export function useCounters() {
  const figures = ref(counters.map((counter) => ({ ...counter, value: '--' as string | number, round: 0 })))
  let round = 0

  /** Tells whether all have loaded. A renewal that fails shows no message, and the figures stay. */
  async function load(renewal?: { hasChanged: boolean }) {
    const ownRound = ++round
    let told = Boolean(renewal)
    let isComplete = true
    await Promise.all(
      figures.value.map(async (figure) => {
        // If two loads overlap, an answer never replaces that of a later load.
        const show = (value: string | number) => {
          if (ownRound >= figure.round) Object.assign(figure, { value, round: ownRound })
        }
        try {
          const value = (await figure.count()) ?? ''
          show(value === '' ? '--' : value)
        } catch (error) {
          isComplete = false
          // The badge has changed: the old count beside it would be wrong.
          if (renewal?.hasChanged && figure.isTask) show('--')
          // Without a network all four fail at once. One message is enough.
          if (!told && ownRound === round) toast.fail(error)
          told = true
        }
      }),
    )
    return isComplete
  }

  // After the user has left the home, a message would seem to be about the next screen.
  onScopeDispose(() => round++, true)
  return { figures, load }
}
