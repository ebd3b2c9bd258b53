/** The native shell as the app reaches it: its plugins where they are there, the browser's own means where not. */
export interface DeviceInfo {
  platform: string
  serial?: string
  uuid?: string
}

// biome-ignore lint/suspicious/noExplicitAny: a plugin's signature is named where it is called
type NativeFunction = (...args: any[]) => any

/** The function that the shell offers under a dotted path, bound to its plugin; nothing when any step is missing. */
export function native<F extends NativeFunction = NativeFunction>(path: string): F | undefined {
  const steps = path.split('.')
  const name = steps.pop() as string
  // biome-ignore lint/suspicious/noExplicitAny: the shell's objects have no types here
  const owner = steps.reduce<any>((found, step) => found?.[step], window)
  const member = owner?.[name]
  return typeof member === 'function' ? member.bind(owner) : undefined
}

export const deviceInfo = () => (window as { device?: DeviceInfo }).device

export function onShellReady(run: () => void) {
  document.addEventListener('deviceready', run, { once: true })
}

const backTakers: { run: () => void; isDialog: boolean }[] = []
const pressBack = () => backTakers[backTakers.length - 1]?.run()

/**
 * Takes over the phone's back button until the returned function is called. The last to take it gets the press, but a
 * dialog comes before the screen that arrives under it.
 */
export function onBackButton(run: () => void, isDialog = false) {
  const take = { run, isDialog }
  if (!backTakers.length) document.addEventListener('backbutton', pressBack, true)
  backTakers.push(take)
  backTakers.sort((one, other) => Number(one.isDialog) - Number(other.isDialog))
  return () => {
    const place = backTakers.indexOf(take)
    if (place >= 0) backTakers.splice(place, 1)
    if (!backTakers.length) document.removeEventListener('backbutton', pressBack, true)
  }
}

/** Keeps the user where he is for as long as `holds` says so; any other press goes where it would have gone. */
export function holdBackButton(holds: () => boolean) {
  const release = onBackButton(() => {
    if (holds()) return
    release()
    if (backTakers.length) pressBack()
    else window.history.back()
  })
  return release
}

/** Runs when the app leaves the screen, where the phone may end it without another word. */
export function onBackground(run: () => void) {
  const signs: [EventTarget, string][] = [
    [document, 'pause'],
    [document, 'visibilitychange'],
    [window, 'pagehide'],
  ]
  for (const [target, sign] of signs) target.addEventListener(sign, run)
  return () => {
    for (const [target, sign] of signs) target.removeEventListener(sign, run)
  }
}

/** Runs when the app is back on the screen. */
export function onReturn(run: () => void) {
  const look = () => {
    if (!document.hidden) run()
  }
  document.addEventListener('visibilitychange', look)
  return () => document.removeEventListener('visibilitychange', look)
}

export const exitApp = () => native('navigator.app.exitApp')?.()

/**
 * The number to dial from a field that may hold two numbers, or words beside one ("24小时值班"), also in the wide signs of
 * a Chinese keyboard. A code that is dialled could change the phone.
 */
export function dialled(phone: string) {
  const plain = phone
    .normalize('NFKC')
    .replace(/[\s()]/g, '')
    .replace(/[‐-―−]/g, '-')
  return plain.match(/\+?\d[\d+,;-]{2,}/)?.[0] ?? ''
}

export const dial = (phone: string) => {
  window.location.href = `tel:${dialled(phone)}`
}

/** Opens a web address outside the app. */
export const openOutside = (url: string) => {
  const open = native('cordova.InAppBrowser.open')
  if (open) open(url, '_system')
  else window.open(url, '_system', 'noopener')
}

/** The installed app as the phone knows it; nothing outside the shell. */
const appVersion = () => (window as { AppVersion?: { version?: string; build?: number | string } }).AppVersion

export const installedVersion = () => appVersion()?.version ?? ''

export function installedBuild() {
  const build = Number(appVersion()?.build ?? Number.NaN)
  return Number.isNaN(build) ? undefined : build
}

/** Asks a plugin function whose last two arguments are its callbacks; rejects where the shell lacks it. */
export const askNative = <Answer>(path: string, ...args: unknown[]) =>
  new Promise<Answer>((resolve, reject) => {
    const ask = native(path)
    if (ask) ask(...args, resolve, reject)
    else reject(new Error(`${path} 不可用`))
  })
