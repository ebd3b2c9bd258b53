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

/** In milliseconds, after which whatever closed a dialog has happened, and no second tap is still meant for it. */
const SETTLING = 500

let close = (_answer?: boolean) => {}
/** Of the last dialog: it was closed, and that has settled. */
let settled: Promise<unknown> = Promise.resolve()

/**
 * What the user answered; the phone's back button says no. The screen has room for one dialog: the next one takes its
 * place, as a step back does, and then there is no answer.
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

// At a step back in history the UI kit would say nothing to who waits for the answer, and close what that very step asks.
setDialogDefaultOptions({ closeOnPopstate: false })
router.options.history.listen(() => close())

/** What was asked of one user is not left to the next; a dialog may be there before the first screen. */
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
