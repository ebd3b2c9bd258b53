import { type Path, path } from '@/common/request/service'
import { saveFile } from '../files'

export type WritType = '1' | '2' | '3' | '4' | '5'

/** Each kind of writ: its screen, and where the service renders it as a document. */
const writKinds: Record<WritType, { route: string; document: (id: string) => Path }> = {
  '1': { route: 'fieldRecordNotification', document: (id) => path`/vx-slen-c/freemarker/checkHandling?id=${id}` },
  '2': { route: 'fieldRecordInstruction', document: (id) => path`/vx-slen-c/freemarker/checkHand?id=${id}` },
  '3': { route: 'inspectionPlan', document: (id) => path`/vx-slen-c/freemarker/checkProject?id=${id}` },
  '4': { route: 'fieldRecordDetail', document: (id) => path`/vx-slen-c/freemarker/checkOnsite?id=${id}` },
  '5': { route: 'fieldReviewProposal', document: (id) => path`/vx-slen-c/freemarker/reeaxmine?id=${id}` },
}

/** The screen that shows a writ; nothing for a kind that the app doesn't know. */
export const writScreen = (writType: string) => writKinds[writType as WritType]?.route

/** Saves a writ's document under its number. */
export const downloadWrit = (writType: WritType, id: string, number: string) =>
  saveFile(writKinds[writType].document(id), `${number}.docx`)
