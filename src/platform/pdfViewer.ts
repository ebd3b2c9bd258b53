import { native } from './shell'

const opener = () => native<(url: string, title: string) => void>('cordova.plugins.PdfViewer.open')

/** Shows a document from the web over the app; it fetches the document itself, and says if it can't. */
export const PdfViewer = {
  isPresent: () => Boolean(opener()),
  open: (url: string, title: string) => opener()?.(url, title),
}
