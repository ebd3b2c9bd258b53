import { tell } from '@/common/dialog'
import { currentSession } from '@/common/session'
import { allDrafts, deleteDraft } from '@/common/storage/drafts'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import { isHandledByUser } from '../records/handled'

/** The kinds of drafts about alarms. */
export const ONE = '报警处置'
export const REPORTED = '待办报警'
export const BATCH = '批量报警处置'

/** Nothing tells a second time what the services had to say of a disposal. */
export const UNHEARD = '因网络中断，系统对这次处置的提示未能收到，请核实是否还需提交书面分析报告。'

/** What the user has written about all these alarms, and maybe about others with them. */
function draftsAbout(ids: string[], ...kinds: string[]) {
  const writer = currentSession()?.userId
  return allDrafts()
    .filter((draft) => draft.writer === writer)
    .map(({ id, record, doubt }) => {
      const [kind = '', about = ''] = record.split(' ')
      return { id, kind, about, doubt }
    })
    .filter(({ kind, about }) => kinds.includes(kind) && ids.every((id) => about.split(',').includes(String(id))))
}

/** The id of a batch, by which its draft is found again in whatever order, and once others have dealt with a part of it. */
export const batchId = (ids: string[]) => draftsAbout(ids, BATCH)[0]?.about ?? ids.join()

/** Whoever left before he knew learns at the alarm that his disposal counts. */
export async function tellOfLostAnswer(alarm: AlarmRecord) {
  if (!isHandledByUser(alarm)) return
  for (const { id, doubt } of draftsAbout([alarm.id], ONE, REPORTED, BATCH)) {
    if (doubt && (await tell(`您的处置已提交成功。${UNHEARD}`))) deleteDraft(id)
  }
}
