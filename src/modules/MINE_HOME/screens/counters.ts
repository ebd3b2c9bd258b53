import { ref } from 'vue'
import { unwrap } from '@/common/request/unwrap'
import { messageOf, toast } from '@/common/toast'
import { dateFormat } from '@/common/utils/dateFormat'
import { useAuthorization } from '@/modules/UNION_APP/store'
import { mineHomeCountApi } from '../api'

type Figure = number | string | undefined

interface Counter {
  label: string
  path: string
  load: () => Promise<Figure>
}

const FAILED = '加载失败'

async function countAlarms() {
  const orgCode = useAuthorization().userInfo.userDTO?.orgCode ?? ''
  const period = { orgCode, startDate: '', endDate: dateFormat(Date.now(), 'yyyy-MM-dd') }
  const [first] = (await unwrap(mineHomeCountApi.alarmRecordRootStatus(period), '获取统计数据失败')) ?? []
  if (!first) throw new Error('获取统计数据失败')
  return first.count
}

const countPeople = async () => (await unwrap(mineHomeCountApi.gasAlarmStaffNum(), FAILED))?.totalNum || 0
const countVideos = async () => (await unwrap(mineHomeCountApi.getVideoStatus(), FAILED))?.total

async function lastScore() {
  const { data } = await mineHomeCountApi.getLastIndexResult().catch((error) => {
    throw new Error(FAILED, { cause: error })
  })
  // A mine that was never evaluated has no score, which is not the same as the score 0.
  return data?.totalScore || undefined
}

const counters: Counter[] = [
  { label: '综合评价', path: '/evaluation/index', load: lastScore },
  { label: '正在报警', path: '/alarmCenter/mine', load: countAlarms },
  { label: '井下人数', path: '/people/index', load: countPeople },
  { label: '工业视频', path: '/industrialVideo/index', load: countVideos },
]

/** The mine's live figures. Each comes and fails by itself; without an answer it is "--", never 0. */
export function useCounters() {
  const figures = ref(counters.map(({ label, path }) => ({ label, path, value: '--' as string | number })))
  let round = 0

  async function load() {
    const ownRound = ++round
    const failures: string[] = []
    await Promise.all(
      counters.map(async (counter, index) => {
        try {
          const value = await counter.load()
          const figure = figures.value[index]
          if (figure && value !== undefined && ownRound === round) figure.value = value
        } catch (error) {
          failures.push(messageOf(error))
        }
      }),
    )
    // A lost network fails all four at once, and one word about it is enough.
    if (failures[0] && ownRound === round) toast.fail(failures[0])
  }

  return { figures, load }
}
