import { closeDialog, setDialogDefaultOptions, showConfirmDialog, showDialog } from 'vant'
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

/** How long, in milliseconds, a tap may still be meant for the dialog that has just closed. */
const SETTLING = 500

let close = (_answer?: boolean) => {}
/** Resolves once the last dialog has closed, and no tap is meant for it any more. */
let settled: Promise<unknown> = Promise.resolve()

/**
 * Opens a dialog and gives back what the user answered. The phone's back button says no. Only one dialog is open at a
 * time: the next one closes it, and so does a step back. Then there is no answer.
 */
function answerTo(open: () => Promise<unknown>) {
  close()
  const answer = new Promise<boolean | undefined>((resolve) => {
    close = (given) => {
      closeDialog()
      resolve(given)
    }
    open().then(
      () => resolve(true),
      () => resolve(false),
    )
  }).finally(onBackButton(() => close(false), true))
  settled = answer.then(() => new Promise((resolve) => setTimeout(resolve, SETTLING)))
  return answer
}

async function untilSettled() {
  const last = settled
  await last
  if (last !== settled) await untilSettled()
}

const confirmed = async (open: () => Promise<unknown>) => Boolean(await answerTo(open))

// At a step back the UI kit would close a dialog without an answer to whoever waits for it. It would also close the
// question that this very step asks.
setDialogDefaultOptions({ closeOnPopstate: false })
router.options.history.listen(() => close())

/**
 * A question to one user is not left to the next one. The first screen closes nothing: a dialog may be there before it.
 */
router.afterEach((to, from) => {
  if (to.name === 'Login' && from.matched.length) close()
})

/** Asks a question; the texts are always shown as plain text. */
export const ask = ({ title, message, confirm = '确认', cancel = '取消' }: Question) =>
  confirmed(() => showConfirmDialog({ title, message, confirmButtonText: confirm, cancelButtonText: cancel }))

const show = (message: string, title?: string) => showDialog({ title, message, confirmButtonText: '确认' })

/** Tells something that the user has to confirm. */
export const tell = (message: string, title?: string) => confirmed(() => show(message, title))

/** Tells what nobody may miss: it takes no other dialog's place, and comes again until it has been answered. */
export async function tellUntilAnswered(message: string, title?: string): Promise<boolean> {
  await untilSettled()
  return (await answerTo(() => show(message, title))) ?? tellUntilAnswered(message, title)
}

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
