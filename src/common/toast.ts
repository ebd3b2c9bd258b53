import { closeToast, showToast } from 'vant'
import 'vant/es/toast/style'
import { isLoggedOut } from './session'

type Message = { type: 'text' | 'success' | 'fail'; message: string; position?: 'bottom' }

const MESSAGE_TIME = 2000
const NOTE_TIME = 5000
const LOADING_TIME = 60_000
/** Above whatever opens while a toast stands: the next text takes the place of the last one. */
const ON_TOP = 1_000_000

const running = new Set<{ text: string }>()
let message: Message | undefined
let messageTimer: ReturnType<typeof setTimeout> | undefined

// The screen has room for one toast. A message comes before the loading text, so that no request that starts or ends
// meanwhile hides why another one was refused.
function render() {
  const loading = [...running].pop()
  const look = { duration: 0, forbidClick: running.size > 0, zIndex: ON_TOP }
  if (message) showToast({ ...message, ...look, wordBreak: 'break-word' })
  else if (loading) showToast({ type: 'loading', message: loading.text, ...look })
  else closeToast()
}

function show(type: Message['type'], text: string, time = MESSAGE_TIME, position?: Message['position']) {
  clearTimeout(messageTimer)
  message = { type, message: text, position }
  messageTimer = setTimeout(forget, time)
  render()
}

function forget() {
  clearTimeout(messageTimer)
  message = undefined
  render()
}

/** What to tell the user. A mistake of the program, as odd data bring it up, is told to the console instead. */
export function messageOf(error: unknown) {
  if (error instanceof TypeError) {
    console.error(error)
    return '数据异常，请稍后重试'
  }
  return error instanceof Error ? error.message : String(error ?? '')
}

const tell = (type: Message['type']) => (reason: unknown, time?: number) => {
  if (!isLoggedOut(reason)) show(type, messageOf(reason), time)
}

/** Short feedback to the user, always as plain text. */
export const toast = {
  hint: tell('text'),
  success: (text: string, time?: number) => show('success', text, time),
  fail: tell('fail'),
  /** Longer and at the foot, where it leaves a map free. */
  note: (text: string) => show('text', text, NOTE_TIME, 'bottom'),

  /** Takes back what was said of a former try. */
  forget,

  /** Blocks taps until the returned function is called, or for `limit` milliseconds at most. */
  loading(text: string, limit = LOADING_TIME) {
    const entry = { text }
    running.add(entry)
    render()
    const close = () => {
      clearTimeout(timer)
      if (running.delete(entry)) render()
    }
    const timer = setTimeout(close, limit)
    return close
  },
  blocksTaps: () => running.size > 0,
}
