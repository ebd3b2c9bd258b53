import { type Ref, ref } from 'vue'
import { failure } from '@/common/failure'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'
import { useUnsaved } from '@/components/form/unsaved'
import { tellDone } from '@/components/tellDone'
import { useAction } from '@/components/useAction'
import type { heidengApi } from '../api'

type Reply = Promise<Pick<Awaited<ReturnType<typeof heidengApi.gotoManagement>>, 'data'>>

interface Texts {
  waiting: string
  done: string
  refused: string
  /** Where the request failed; otherwise its own reason is told. */
  lost?: string
}

/** A short form about what goes on at a point. Only what the service has taken leaves it. */
export function useAlarmForm<Written extends object>(kind: string, subject: string, empty: () => Written) {
  const written = ref(empty()) as Ref<Written>
  const { untilStored } = useUnsaved(written, kind, {}, subject)
  const { busy, run } = useAction()

  function reset() {
    if (!Object.values(written.value).some(Boolean)) return toast.hint('没有需要重置的内容！')
    written.value = empty()
    toast.success('重置成功!')
  }

  async function store(answer: Reply, { refused, lost }: Texts) {
    const { data } = await answer.catch((cause) => {
      throw lost ? failure(lost, cause) : cause
    })
    if (textOf(data?.status) !== '1') throw new Error(refused)
    written.value = empty()
  }
  const send = (call: () => Reply, texts: Texts, leave: () => unknown) =>
    run(async () => {
      const here = router.currentRoute.value
      const close = toast.loading(texts.waiting)
      await untilStored(store(call(), texts)).finally(close)
      await tellDone(texts.done, 500)
      if (router.currentRoute.value === here) await leave()
    })
  return { written, busy, reset, send }
}
