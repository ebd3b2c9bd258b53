import { showConfirmDialog, showDialog } from 'vant'
import 'vant/es/dialog/style'

interface Question {
  title?: string
  message?: string
  confirm?: string
  cancel?: string
}

/** Asks a question; the texts are always shown as plain text. */
export const ask = ({ title, message, confirm = '确认', cancel = '取消' }: Question): Promise<boolean> =>
  showConfirmDialog({ title, message, confirmButtonText: confirm, cancelButtonText: cancel }).then(
    () => true,
    () => false,
  )

/** Tells something that the user has to confirm. */
export const tell = (message: string, title?: string) => showDialog({ title, message, confirmButtonText: '确认' })
