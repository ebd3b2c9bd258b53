import { readdirSync, readFileSync } from 'node:fs'
import { join, sep } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { type Page, type Request, test } from '@playwright/test'
import { samples } from '../backend/services'

interface RunningApp {
  __vue_app__: {
    config: {
      globalProperties: {
        $router: import('vue-router').Router
        $pinia: { _s: Map<string, Record<string, (value: unknown) => void>> }
      }
    }
  }
}

interface Screen {
  path: string
  anon: boolean
  /** The folder in `src/modules/` that it comes from. */
  field: string
}

/** A screen once nothing more is coming. */
export interface Look {
  screen: string
  field: string
  /** Where the app stands: a screen may have sent the user on. */
  path: string
  /** What the user reads, in fields as well. */
  lines: string[]
  /** What it said in passing. */
  toasts: string[]
  /** What the console was told meanwhile, each with its kind. */
  told: string[]
  /** The same screen once more. */
  again: () => Promise<Look>
}

/** How much longer the test may take for each screen, even on a busy machine. */
const TIME_PER_SCREEN = 1000
/** Its tabs belong to the homes, not to the field in which it is registered. */
const mainScreen = { path: '/platform/main', field: 'home' }

const modules = readdirSync('src/modules', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('module.ts'))
  .map((file) => ({ field: file.split(sep)[0] ?? '', text: readFileSync(join('src/modules', file), 'utf8') }))

/** Asks the running app itself, so that no registered route is forgotten. */
async function registeredScreens(page: Page) {
  const screens = await page.evaluate(() => {
    const app = document.querySelector('#app') as unknown as RunningApp
    const routes = app.__vue_app__.config.globalProperties.$router.getRoutes()
    return routes
      .filter(({ redirect }) => !redirect)
      .map(({ path, meta }) => ({ path, anon: Boolean(meta.anon), key: `'${meta.moduleKey}'` }))
  })
  return screens.map(
    ({ key, ...screen }): Screen => ({ ...screen, field: modules.find(({ text }) => text.includes(key))?.field ?? '' }),
  )
}

/** Runs in the page, and resolves after some frames in which nothing new was drawn, nor was anything on its way. */
function untilStill() {
  return new Promise<void>((resolve) => {
    let frames = 0
    // A worker that reads a document neither asks nor draws meanwhile.
    const isLoading = () => document.querySelector('body > :not(.van-toast) .van-loading')?.getClientRects().length
    const watch = new MutationObserver(() => {
      frames = 0
    })
    watch.observe(document.body, { childList: true, characterData: true, subtree: true })
    // Outside the observed body: without a change the browser would take its time for the next frame.
    const change = document.documentElement.appendChild(document.createElement('i'))
    const next = () => {
      change.textContent = String(frames)
      if (isLoading()) frames = 0
      if (frames++ < 3) return requestAnimationFrame(next)
      watch.disconnect()
      change.remove()
      resolve()
    }
    next()
  })
}

const isOfWorker = (request: Request) => /^blob:|worker/i.test(request.url())

/** Resolves once all that was asked for has come and is drawn, and nothing more is asked for because of it. */
function settling(page: Page) {
  const running = new Set<Request>()
  let asked = 0
  let arrivedCode: string[] = []
  /** Code that has arrived still has to run. Importing it once more waits for that. */
  async function codeIsReady() {
    const imports = arrivedCode.map((url) => `import(${JSON.stringify(url)})`)
    arrivedCode = []
    if (imports.length) await page.evaluate(`Promise.allSettled([${imports}]).then(() => {})`)
  }
  page.on('request', (request) => {
    running.add(request)
    asked += 1
  })
  page.on('requestfinished', (request) => {
    running.delete(request)
    if (request.resourceType() === 'script' && !isOfWorker(request)) arrivedCode.push(request.url())
  })
  page.on('requestfailed', (request) => running.delete(request))
  // A worker that failed early never reports the end of its request.
  page.on('worker', (worker) =>
    worker.on('close', () => {
      for (const request of running) if (isOfWorker(request)) running.delete(request)
    }),
  )
  return async () => {
    let before: number
    do {
      while (running.size) await wait(5)
      await codeIsReady()
      before = asked
      await page.evaluate(untilStill)
    } while (running.size || asked !== before)
  }
}

/** Where the path of a screen names a record, that of its sample. */
const addressOf = (path: string) => path.replace(/:(\w+)/g, (_, name) => samples[path]?.params?.[name] ?? '')

/** Leaves in the app's stores what an earlier screen would have left there. */
async function prepare(page: Page, path: string) {
  const { state } = samples[path] ?? {}
  if (!state) return
  await page.evaluate((state) => {
    const app = document.querySelector('#app') as unknown as RunningApp
    const { $pinia } = app.__vue_app__.config.globalProperties
    for (const [store, setter, value] of state) $pinia._s.get(store)?.[setter]?.(value)
  }, state)
}

/** Sends the app to a screen, with what it needs to show something real. */
async function open(page: Page, path: string) {
  await prepare(page, path)
  await page.evaluate(
    async ([path, { query, record } = {}]) => {
      const app = document.querySelector('#app') as unknown as RunningApp
      const state = { record: JSON.stringify(record) }
      await app.__vue_app__.config.globalProperties.$router.push({ path, query, state })
    },
    [addressOf(path), samples[path]] as const,
  )
}

const read = (page: Page) =>
  page.evaluate(() => {
    const all = (selector: string) => [...document.querySelectorAll<HTMLInputElement>(selector)]
    // biome-ignore lint/performance/useDomNodeTextContent: what is hidden says nothing to the user
    const texts = all('body > :not(.van-toast, #__vconsole)').map(({ innerText }) => innerText)
    const typed = all('input, textarea').map(({ value }) => value)
    const chosen = all('[aria-checked=true], [aria-selected=true]').map(({ textContent }) => `✓ ${textContent}`)
    return {
      path: window.location.hash.slice(1).split('?')[0] ?? '',
      lines: [...texts.join('\n').split('\n'), ...typed, ...chosen].filter((line) => line.trim()),
    }
  })

/** Runs in the page. The test tool's own clock would also stop the frames by which a screen is known to be complete. */
export function setClock({ stoppedAt, ahead }: { stoppedAt?: number; ahead: number }) {
  const Running = Date
  const now = () => stoppedAt ?? Running.now() + ahead
  window.Date = class extends Running {
    constructor(...parts: []) {
      super(...(parts.length ? parts : ([now()] as unknown as [])))
    }
    static override now = now
  } as DateConstructor
}

const TOAST = 'info toast: '
const toastsIn = (told: string[]) =>
  told.filter((text) => text.startsWith(TOAST)).map((text) => text.slice(TOAST.length))

/** Runs in the page, and tells the console what is gone when the screen is looked at. */
export function tellMore() {
  document.addEventListener('securitypolicyviolation', ({ violatedDirective }) =>
    console.error(`markup was stopped by ${violatedDirective}`),
  )
  let last = ''
  const watch = new MutationObserver(() => {
    const text = document.querySelector('.van-toast')?.textContent ?? ''
    if (text && text !== last) console.info(`toast: ${text}`)
    last = text
  })
  watch.observe(document, { childList: true, characterData: true, subtree: true })
}

/** Leads through the app's screens, each in the state in which a user finds it; or only through those `asked` for. */
export function guide(
  page: Page,
  signIn: () => Promise<void>,
  asked: (screen: Omit<Screen, 'anon'>) => boolean = () => true,
) {
  let told: string[] = []
  page.on('console', (message) => told.push(`${message.type()} ${message.text()}`))
  page.on('pageerror', (error) => told.push(`thrown ${error.stack}`))
  page.setDefaultTimeout(20_000)
  const settled = settling(page)

  async function look(screen: string, field: string, show: () => Promise<void>): Promise<Look> {
    told = []
    test.setTimeout(test.info().timeout + TIME_PER_SCREEN)
    const see = async (): Promise<Look> => {
      await settled()
      return { screen, field, ...(await read(page)), toasts: toastsIn(told), told, again: see }
    }
    return test.step(screen, async () => {
      await show().catch((cause) => {
        throw new Error(`${screen} does not open: ${toastsIn(told)}`, { cause })
      })
      return see()
    })
  }
  const lookAt = ({ path, field }: Screen) => look(addressOf(path), field, () => open(page, path))

  /** The first screen loads the modules, which register all others. */
  async function* beforeLogin() {
    await page.goto('./')
    await page.getByPlaceholder('请输入手机号').waitFor()
    const seen = new Set<string>()
    const next = async () =>
      (await registeredScreens(page)).find((screen) => screen.anon && asked(screen) && !seen.has(screen.path))
    for (let screen = await next(); screen; screen = await next()) {
      seen.add(screen.path)
      yield await lookAt(screen)
    }
  }

  const login = () => look(`${mainScreen.path} 登录后`, mainScreen.field, signIn)

  async function* behindLogin() {
    const screens = (await registeredScreens(page)).filter(({ anon, path }) => !anon && path !== mainScreen.path)
    // Stores what the other screens would have stored, such as the mine that an authority has chosen.
    for (const screen of screens) if (!asked(screen)) await prepare(page, screen.path)
    for (const screen of screens) if (asked(screen)) yield await lookAt(screen)
    if (!asked(mainScreen)) return
    // The main screen comes last, since the login has just shown it.
    await open(page, mainScreen.path)
    for (const tab of await page.locator('.van-tabbar').getByRole('tab').all()) {
      const name = await tab.locator('.van-tabbar-item__text').innerText()
      yield await look(`${mainScreen.path} ${name}`, mainScreen.field, () => tab.click())
    }
  }

  async function* everywhere() {
    yield* beforeLogin()
    const main = await login()
    if (asked(mainScreen)) yield main
    yield* behindLogin()
  }
  return { login, behindLogin, everywhere }
}
