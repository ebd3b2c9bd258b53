import { type Ref, ref } from 'vue'
import { tell } from '@/common/dialog'
import { saying } from '@/common/failure'
import { loadingHere } from '@/common/loadingHere'
import { stillHere } from '@/common/router/backOr'
import { toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'
import type { Trial } from '@/components/form/storeOnce'
import { useUnsaved } from '@/components/form/unsaved'
import { tellDone } from '@/components/tellDone'
import { useAction } from '@/components/useAction'
import type { heidengApi } from '../api'
import { openRecord } from '../ways'

type Reply = ReturnType<typeof heidengApi.gotoManagement>

interface Texts {
  waiting: string
  done: string
  refused: string
  /** What is told when the request fails. Without it, the reason of the failure is told. */
  lost?: string
}

/** How the form stores what was written. */
interface Report extends Pick<Trial<string>, 'look' | 'hasOwnKey'> {
  send: () => Reply
  /** What is stored can't be changed. `look` then finds the alarm of an earlier try, and its record is opened. */
  isFinal?: boolean
}

/** A short form about an alarm. What was written stays there until the service has stored it. */
export function useAlarmForm<Written extends object>(kind: string, subject: string, empty: () => Written) {
  const written = ref(empty()) as Ref<Written>
  const { isRestored, untilStored, once } = useUnsaved(written, kind, 'new', subject)
  const { busy, run } = useAction()

  function reset() {
    if (JSON.stringify(written.value) === JSON.stringify(empty())) return toast.hint('没有需要重置的内容！')
    written.value = empty()
    toast.success('重置成功!')
  }

  /** Answers with the id of the alarm where an earlier version is stored and can't be changed. */
  async function store(reportOf: () => Report | Promise<Report>, refused: string) {
    const { send, isFinal, ...trial } = await reportOf()
    let standing: string | undefined
    await once<string>({
      ...trial,
      async send(stored) {
        if (stored && isFinal) standing = stored
        else if (textOf((await send()).data?.status) !== '1') throw new Error(refused)
        return stored
      },
    })
    written.value = empty()
    return standing
  }
  const send = (
    reportOf: () => Report | Promise<Report>,
    { waiting, done, refused, lost }: Texts,
    leave: () => unknown,
  ) =>
    run(async () => {
      const isHere = stillHere()
      const close = loadingHere(waiting)
      const stored = untilStored(store(reportOf, refused)).finally(close)
      const standing = await (lost ? stored.catch(saying(lost)) : stored)
      if (standing) await tell('此前提交的内容已经生效，修改后的内容没有提交。')
      else await tellDone(done, 500)
      if (!isHere()) return
      await (standing ? openRecord(standing) : leave())
    })
  return { written, isRestored, busy, reset, send }
}
