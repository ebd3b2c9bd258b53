/*
 * Plays through what can go wrong while the app loads, by holding back, aborting or replacing
 * single requests with Playwright routes, and checks what the user then reads or whether the page
 * loads itself anew. Routes and waiters are set up before the navigation that they are to catch.
 * Moving to an address that differs only after the `#` loads no new document, so there a
 * `domcontentloaded` tells of a restart by the page itself. Tests that need the files of a build
 * are skipped unless `APP_BUILD` is set.
 */
import { expect, test } from './app'

/** The page's own script, in a build as well as straight from the source. */
const FIRST_CODE = /\/(src\/main\.ts|assets\/index-[^/]+\.js)/

test('a start waits for one wave of requests, and then for the configuration alone', async ({ page }) => {
  const settings = page.waitForRequest('**/settings.json')
  // Holds the code until the settings have been asked for. If the page asked for them only once
  // its code ran, each would wait for the other and the test would time out.
  await page.route(FIRST_CODE, async (route) => {
    await settings
    await route.fallback()
  })
  await page.route('**/loadConfig/**', async (route) => {
    // Has to stand before the configuration is let through: code or styles asked for from then on
    // fail, instead of quietly making a second wave.
    await page.route(/\.(js|ts|css|vue)\b/, (late) => late.abort())
    await route.fallback()
  })
  await page.goto('./')
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible()
})

for (const [part, address, reason] of [
  ['settings', '**/settings.json', '网络连接失败'],
  ['code', FIRST_CODE, '页面加载失败，请检查网络后重试'],
] as const) {
  test(`says that it could not start without its ${part}, and tries again`, async ({ page }) => {
    // The route is used up after one request, so the second try reaches the server.
    await page.route(address, (route) => route.abort(), { times: 1 })
    await page.goto('./')
    await expect(page.getByText(reason)).toBeVisible()
    await page.getByRole('button', { name: '重试' }).click()
    await expect(page.getByPlaceholder('请输入手机号')).toBeVisible()
  })
}

test('waits for its styles, and says so if they get lost', async ({ page }) => {
  test.skip(!process.env.APP_BUILD, 'only a build has them in a file of their own')
  const configured = page.waitForResponse('**/loadConfig/**')
  // The styles get lost only after the configuration has come, when a page that didn't wait for
  // them could already go on to the login.
  await page.route('**/assets/index-*.css', (route) => configured.then(() => route.abort()), { times: 1 })
  await page.goto('./')
  await expect(page.getByText('页面加载失败，请检查网络后重试')).toBeVisible()
})

// Only requests for scripts are aborted; others for the same files go through, so the server seems
// in order. The first loss merely shows a message, and the second, after a detour to the main
// screen, restarts the page.
test('where a screen is lost again although the server answers, the page starts anew under its user', async ({
  page,
  signIn,
}) => {
  test.skip(!process.env.APP_BUILD, 'only a build tells of lost code')
  await signIn()
  // Older web views never ask for it again.
  await page.route('**/assets/screens-*', (route) =>
    route.request().resourceType() === 'script' ? route.abort() : route.continue(),
  )
  await page.goto('./#/people/index')
  await expect(page.getByText('页面加载失败，请检查网络后重试')).toBeVisible()
  await page.goto('./#/platform/main')
  const restarted = page.waitForEvent('domcontentloaded')
  await page.goto('./#/people/index')
  await restarted
  await expect(page.getByText('页面已重新加载，请再试一次')).toBeVisible()
  await page.unroute('**/assets/screens-*')
  // Nobody signs in again here, so the session must have outlived the restart.
  await page.reload()
  await expect(page.locator('.vx-action-bar')).toContainText('人员')
})

for (const [what, file, address] of [
  ['a screen', '**/assets/screens-*', './#/people/index'],
  ['what reads documents', '**/assets/pdfWorker-*', './#/pdfView/index?pdfUrl=/files/1.pdf'],
] as const) {
  test(`an update that has taken ${what} away leads to the new page at once`, async ({ page, signIn }) => {
    test.skip(!process.env.APP_BUILD, 'only a build has files that an update takes away')
    await signIn()
    // Here even a plain request for the file gets a 404, and the first loss is enough for a
    // restart.
    await page.route(file, (route) => route.fulfill({ status: 404 }))
    const restarted = page.waitForEvent('domcontentloaded')
    await page.goto(address)
    await restarted
    await page.unroute(file)
    await expect(page.getByText('页面已重新加载，请再试一次')).toBeVisible()
  })
}

for (const isUpdated of [true, false])
  test(`where the web view doesn't say what got lost, the page ${isUpdated ? 'begins anew after an update' : 'stays'}`, async ({
    page,
    signIn,
  }) => {
    test.skip(!process.env.APP_BUILD, 'only a build has files that an update takes away')
    // Runs before the page's own scripts, so this listener comes first and theirs see an error
    // that names no file.
    await page.addInitScript(() =>
      window.addEventListener('vite:preloadError', (event) =>
        Object.assign(event, { payload: new TypeError('Importing a module script failed.') }),
      ),
    )
    await signIn()
    // The same page with another name for its first script, which is how an update shows from
    // outside.
    const newest = (await (await page.request.get('./')).text()).replace(/index-[\w-]+\.js/, 'index-newest.js')
    if (isUpdated)
      await page.route(/\/$/, (route) => route.fulfill({ body: newest, contentType: 'text/html' }), { times: 2 })
    let starts = 0
    // Counted only from here on, so that the loads during the login don't matter.
    page.on('domcontentloaded', () => starts++)
    await page.route('**/assets/screens-*', (route) => route.fulfill({ status: 404 }))
    // The page fetches its own address to compare. Without waiting for that, the test could end
    // before the page has decided.
    const looked = page.waitForResponse(/\/$/)
    await page.goto('./#/people/index')
    await looked
    if (isUpdated) await expect(page.getByText('页面已重新加载，请再试一次')).toBeVisible()
    else await expect(page.getByText('页面加载失败，请检查网络后重试')).toBeVisible()
    // One restart after an update, `Number(true)`, and none without, `Number(false)`.
    expect(starts).toBe(Number(isUpdated))
  })

test('a page from before an update, whose first code is gone, gives way to the new one', async ({ page }) => {
  // Asked for by the page, and once more to tell what became of it.
  await page.route(FIRST_CODE, (route) => route.fulfill({ status: 404 }), { times: 2 })
  await page.goto('./')
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible()
})

test('markup from outside runs no script, but what the shell adds does', async ({ page }) => {
  test.skip(!process.env.APP_BUILD, 'only a build has the whole policy')
  await page.goto('./')
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible()
  const runs = await page.evaluate(async () => {
    const ran: string[] = []
    // Each way that manages to run leaves its name in `ran`; the frame reaches the function
    // through its parent.
    Object.assign(window, { run: (way: string) => ran.push(way) })
    const markup = document.body.appendChild(document.createElement('div'))
    markup.innerHTML = `
      <iframe srcdoc="<script>parent.run('frame')</script>"></iframe>
      <img src="x" onerror="run('handler')">
      <a href="javascript:run('link')">报表</a>`
    const frame = markup.querySelector('iframe') as HTMLIFrameElement
    await new Promise((resolve) => frame.addEventListener('load', resolve))
    markup.querySelector('a')?.click()
    const plugin = document.createElement('script')
    plugin.src = URL.createObjectURL(new Blob(["run('plugin')"]))
    document.head.append(plugin)
    // If the policy refused the blob, `load` would never come and the test would time out here.
    await new Promise((resolve) => plugin.addEventListener('load', resolve))
    return ran
  })
  expect(runs).toEqual(['plugin'])
})

test.describe('before a release', () => {
  test.use({ edition: 'center' })

  test('the debugging console lists errors, and takes no command', async ({ page }) => {
    await page.goto('./')
    await page.locator('.vc-switch').click()
    // A picture that fails throws nothing, and its error event doesn't bubble, yet the console has
    // to list it.
    await page.evaluate(() => document.body.append(Object.assign(new Image(), { src: './lost.png' })))
    const panel = page.locator('.vc-panel')
    await expect(panel).toContainText('lost.png')
    await expect(panel.locator('.vc-cmd')).toHaveCount(0)
  })
})
