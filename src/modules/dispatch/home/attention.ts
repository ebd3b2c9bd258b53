import { shallowRef } from 'vue'
import { bareOf } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'
import { latestOnly } from '@/components/latestOnly'
import { useAction } from '@/components/useAction'
import { heidengApi, type MonitorPoint } from '../api'

/** The change that a tap makes, by the `isAttention` of the point. The service may cancel without a status in its answer. */
const changes = {
  0: { name: '关注', call: 'getAttention', done: ['1'], next: '1' },
  1: { name: '取消关注', call: 'getCancelAttention', done: ['1', ''], next: '0' },
} as const
const changeOf = ({ isAttention }: MonitorPoint) =>
  (changes as Partial<Record<string, (typeof changes)[0 | 1]>>)[textOf(isAttention)]

/** The user can follow points. Counts them, and those among them that have alarms. */
export function useAttention(userId: string) {
  const counts = shallowRef<{ focusAbnormalNum?: unknown; focusNum?: unknown }>()
  const ask = latestOnly()
  async function count() {
    const isLatest = ask()
    const body = await bareOf(heidengApi.getNum(userId)).catch(() => undefined)
    if (isLatest() && body?.data) counts.value = body.data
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
