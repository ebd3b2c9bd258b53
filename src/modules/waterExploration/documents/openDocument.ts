import { isOpen } from '@/common/router/openPath'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { PdfViewer } from '@/platform/pdfViewer'
import type { ExplorationFile } from '../api'
import { showsNoDocuments } from '../oldPhone'
import { resolveTanshuiFileUrl } from './fileUrl'

export interface ExplorationDocument {
  title: string
  /** The address of a file, for the phone's own viewer; null if the file has no address. */
  url?: string | null
  /** The screen that shows the document where the phone's viewer can't. */
  screen: { path: string; query: Record<string, string> }
}

export function fileDocument(title: string, fileUrl?: string | null): ExplorationDocument {
  const url = resolveTanshuiFileUrl(fileUrl)
  return { title, url, screen: { path: '/ts/explorationView', query: { pdfUrl: url ?? '', pdfName: title } } }
}

/** A file of a design, a plan or a report, at its place among them. */
export const pagesOf = ({ fileName, fileUrl }: ExplorationFile, place: number): ExplorationDocument => ({
  title: fileName ?? '',
  url: resolveTanshuiFileUrl(fileUrl),
  screen: {
    path: '/ts/designPdf',
    query: { fileName: fileName ?? '', fileUrl: fileUrl ?? '', index: String(place) },
  },
})

const opensOnPhone = ({ url }: ExplorationDocument) => Boolean(url) && PdfViewer.isPresent()

export const canOpen = (document: ExplorationDocument) =>
  document.url !== null && (opensOnPhone(document) || isOpen(document.screen.path))

export function openDocument(document: ExplorationDocument) {
  if (opensOnPhone(document)) PdfViewer.open(document.url as string, document.title)
  else if (canOpen(document)) router.push(document.screen)
  else toast.hint('文档无法打开')
}

/** Some screens tell the user of a phone that shows no documents why nothing opens. */
export function openOnNewPhone(document: ExplorationDocument) {
  if (showsNoDocuments()) toast.hint('文档打不开哦，您的系统版本过低，升级一下呗！')
  else openDocument(document)
}
