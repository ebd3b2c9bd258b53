import { shallowRef } from 'vue'
import { bareOf } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'
import { useAction } from '@/components/useAction'
import { heidengApi, type MonitorPoint } from '../api'

/** By what a point says now. The service needn't say that it has cancelled something. */
const changes = {
  0: { name: '关注', call: 'getAttention', done: ['1'], next: '1' },
  1: { name: '取消关注', call: 'getCancelAttention', done: ['1', ''], next: '0' },
} as const
const changeOf = ({ isAttention }: MonitorPoint) =>
  (changes as Partial<Record<string, (typeof changes)[0 | 1]>>)[textOf(isAttention)]

/** The points that the user follows: how many there are, and how many of them raise an alarm. */
export function useAttention(userId: string) {
  const counts = shallowRef<{ focusAbnormalNum?: unknown; focusNum?: unknown }>()
  let round = 0
  async function count() {
    const own = ++round
    const body = await bareOf(heidengApi.getNum(userId)).catch(() => undefined)
    if (own === round && body?.data) counts.value = body.data
  }
  count()

  const { run } = useAction()
  const change = (point: MonitorPoint, take: (isAttention: string) => void) =>
    run(async () => {
      const wanted = changeOf(point)
      if (!wanted) return
      const failure = `${wanted.name}失败！`
      const body = await bareOf(heidengApi[wanted.call](userId, point.id), failure, { ownText: true })
      if (!(wanted.done as readonly string[]).includes(textOf(body?.status))) throw new Error(failure)
      take(wanted.next)
      toast.success(`${wanted.name}成功！！`)
      count()
    })
  return { counts, count, change }
}
