import { useAuthorization } from '@/modules/account/store'
import type { Id } from '../api'
import { reportLink } from '../documents/accountDocuments'
import { fileDocument, openDocument } from '../documents/openDocument'

/** The form on which the holes of an exploration are accepted. It changes until then, so each opening asks for it anew. */
export function openAcceptanceReport(drainId: Id, title: string) {
  const { orgCode } = useAuthorization().userInfo.userDTO ?? {}
  openDocument(fileDocument(title, reportLink('探水钻孔验收表', drainId, { orgCode, time: Date.now() })))
}
