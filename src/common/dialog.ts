import { closeDialog, showConfirmDialog, showDialog } from 'vant'
import 'vant/es/dialog/style'
import { h } from 'vue'
import { onBackButton } from '@/platform/shell'
import { router } from './router/router'

interface Question {
  title?: string
  message?: string
  confirm?: string
  cancel?: string
}

let dismiss = () => {}

/** Whether it was confirmed. The screen has room for one dialog: the next one, or the phone's back button, cancels it. */
function confirmed(open: () => Promise<unknown>) {
  dismiss()
  const answer = new Promise<boolean>((resolve) => {
    dismiss = () => {
      closeDialog()
      resolve(false)
    }
    open().then(
      () => resolve(true),
      () => resolve(false),
    )
  })
  return answer.finally(onBackButton(dismiss))
}

// The UI kit closes a dialog at a step back in history, but doesn't say so to who waits for the answer.
window.addEventListener('popstate', () => dismiss())

/** What was asked of one user is not left to the next; a dialog may be there before the first screen. */
router.afterEach((to, from) => {
  if (to.name === 'Login' && from.matched.length) dismiss()
})

/** Asks a question; the texts are always shown as plain text. */
export const ask = ({ title, message, confirm = '确认', cancel = '取消' }: Question) =>
  confirmed(() => showConfirmDialog({ title, message, confirmButtonText: confirm, cancelButtonText: cancel }))

/** Tells something that the user has to confirm. */
export const tell = (message: string, title?: string) =>
  confirmed(() => showDialog({ title, message, confirmButtonText: '确认' }))

const typedIn =
  'box-sizing: border-box; width: 100%; padding: 10px; border: 1px solid var(--van-border-color); border-radius: 6px'

/** Asks for a line of text, with one to begin from; nothing where it was cancelled. */
export async function askText(title: string, text = '') {
  const onInput = ({ target }: Event) => {
    text = (target as HTMLInputElement).value
  }
  const message = () => h('input', { value: text, 'aria-label': title, style: typedIn, onInput })
  const answered = await confirmed(() => showConfirmDialog({ title, message, confirmButtonText: '确认' }))
  return answered ? text : undefined
}
