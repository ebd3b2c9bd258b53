import { tell } from '@/common/dialog'
import { deleteDraft } from '@/common/storage/drafts'
import { ownDrafts } from '@/components/form/formDrafts'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import { isHandledByUser } from '../records/handled'

/** The kinds of drafts about alarms. */
export const ONE = '报警处置'
export const REPORTED = '待办报警'
export const BATCH = '批量报警处置'

/** The services say only once what follows from a disposal: with their answer. */
export const UNHEARD = '因网络中断，系统对这次处置的提示未能收到，请核实是否还需提交书面分析报告。'

/** A batch is named by the ids of its alarms. */
const isAbout = (about: string, ids: string[]) => ids.every((id) => about.split(',').includes(String(id)))

/**
 * The id under which a form keeps what is written about several alarms. What the user has written about them before is
 * found in whatever order they are ticked, also when others have dealt with some of the batch since.
 */
export const batchId = (ids: string[]) => ownDrafts(BATCH).find(({ about }) => isAbout(about, ids))?.about ?? ids.join()

/** Who left before the answer came learns at the alarm that his disposal counts. */
export async function tellOfLostAnswer(alarm: AlarmRecord) {
  if (!isHandledByUser(alarm)) return
  const drafts = [ONE, REPORTED, BATCH].flatMap((kind) => ownDrafts(kind))
  for (const { id, about, doubt } of drafts) {
    if (!doubt || !isAbout(about, [alarm.id])) continue
    if (await tell(`您的处置已提交成功。${UNHEARD}`)) deleteDraft(id)
  }
}
