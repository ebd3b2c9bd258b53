import { mkdirSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { samples } from '../backend/services'
import { expect, test } from './app'

interface Screen {
  path: string
  name: string
  anon: boolean
}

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

/** Asks the running app itself, so that no registered route is forgotten. */
const registeredScreens = (page: Page) =>
  page.evaluate(() => {
    const app = document.querySelector('#app') as unknown as RunningApp
    const routes = app.__vue_app__.config.globalProperties.$router.getRoutes()
    return routes
      .filter(({ redirect }) => !redirect)
      .map(({ path, name, meta }): Screen => ({ path, name: String(name), anon: Boolean(meta.anon) }))
  })

/** Resolves once nothing has been asked of the services for a moment. */
function quiet(page: Page) {
  let running = 0
  let last = Date.now()
  const count = (by: number) => () => {
    running += by
    last = Date.now()
  }
  page.on('request', count(1))
  page.on('requestfinished', count(-1))
  page.on('requestfailed', count(-1))
  return () => expect.poll(() => running <= 0 && Date.now() - last > 100, { intervals: [50] }).toBe(true)
}

async function open(page: Page, { path }: Screen, settled: () => Promise<void>) {
  const { query, state = [] } = samples[path] ?? {}
  await page.evaluate(
    ([hash, fields]) => {
      const app = document.querySelector('#app') as unknown as RunningApp
      const stores = app.__vue_app__.config.globalProperties.$pinia._s
      for (const [store, setter, value] of fields) stores.get(store)?.[setter]?.(value)
      window.location.hash = hash
    },
    [`${path}?${new URLSearchParams(query)}`, state] as const,
  )
  await page.waitForTimeout(50)
  await settled()
  expect(new URL(page.url()).hash.split('?')[0], 'stays where it was sent').toBe(`#${path}`)
  expect((await page.locator('#app').innerText()).trim(), 'shows something').not.toBe('')
}

for (const edition of ['mine', 'center'] as const) {
  test.describe(edition, () => {
    test.use({ edition })

    test('every screen opens', async ({ page, signIn }) => {
      test.slow()
      const problems: string[] = []
      page.on('console', (message) => message.type() === 'error' && problems.push(message.text()))
      const settled = quiet(page)
      const pictures = process.env.TOUR_PICTURES
      if (pictures) mkdirSync(`${pictures}/${edition}`, { recursive: true })

      async function visit(screens: Screen[]) {
        for (const screen of screens) {
          await test.step(screen.path, () => open(page, screen, settled))
          expect(problems, screen.path).toEqual([])
          const file = screen.path.slice(1).replace(/\W+/g, '-')
          if (!pictures) continue
          await page.locator('.van-toast').waitFor({ state: 'hidden' })
          await page.screenshot({ path: `${pictures}/${edition}/${file}.png`, style: '#__vconsole { display: none }' })
        }
      }

      await page.goto('./')
      await page.getByPlaceholder('请输入手机号').waitFor()
      const first = (await registeredScreens(page)).filter(({ anon }) => anon)
      await visit(first)
      await signIn()
      await page.getByText('登录成功').waitFor({ state: 'hidden' })
      // Only now: all modules but the login's arrive behind it.
      const seen = new Set(first.map(({ path }) => path))
      await visit((await registeredScreens(page)).filter(({ path }) => !seen.has(path)))
    })
  })
}
