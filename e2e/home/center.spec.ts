/*
 * Takes the centre edition through its home, its map with search, directions and layers, and its
 * co-governance overview. Routes laid over the services make single answers fail, come late or
 * hold odd data, while the other requests go on as usual. A route has to stand before the step
 * that sends its request. The tests then look for the right message, for a retry that works, and
 * for old data that must not stay behind.
 */
import type { Page } from '@playwright/test'
import { expect, openTab, pressBack, test } from '../app'

test.use({ edition: 'center' })

const title = (page: Page, text: string) => expect(page.getByRole('heading', { name: text, exact: true })).toBeVisible()
const back = (page: Page) => page.getByRole('button', { name: '返回' }).click()

test('the home shows how the region is doing, for the product chosen', async ({ page, signIn }) => {
  // The counts come as text: 1 and 4 must add up to the 5 expected below, where joining them would
  // give 14.
  const counts = { offlineCount: '1', onlineCount: '4' }
  await page.route('**/loadSummaryUnionNetworkData?*', (route) => route.fulfill({ json: { code: 0, data: counts } }))
  await signIn()
  await page.getByRole('button', { name: '安责险' }).click()
  await page.getByText('监测预警').click()
  await expect(page.getByRole('button', { name: '当年事故数 3' })).toBeVisible()
  await expect(page.getByText('井下作业人数')).toBeHidden()
  await page.getByRole('button', { name: '展开' }).click()
  await expect(page.getByRole('button', { name: '井下作业人数 1070' })).toBeVisible()
  await expect(page.getByRole('button', { name: '已联网矿数 5' })).toBeVisible()
})

test('the overview follows the area chosen', async ({ page, signIn }) => {
  await signIn()
  await openTab(page, '一张图')
  await expect(page.getByRole('button', { name: '6 煤矿数' })).toBeVisible()
  await page.getByRole('button', { name: '安川市' }).click()
  await page.getByText('安川市青石县').click()
  // Of the 6 mines of the whole region, 2 are counted for this county.
  await expect(page.getByRole('button', { name: '2 煤矿数' })).toBeVisible()
  await expect(page.getByRole('heading', { name: '本年事故数' })).toBeVisible()
})

test('a mine is found by its name on the map and opens with its figures', async ({ page, signIn }) => {
  await signIn()
  await openTab(page, '一张图')
  await page.getByRole('button', { name: '搜索煤矿' }).click()
  const search = page.getByPlaceholder('搜煤矿 看详情')
  await expect(search).toBeFocused()
  await search.fill('石桥')
  await expect(page.getByText('找不到关于"石桥"的煤矿')).toBeVisible()
  await page.locator('.van-popup__close-icon').click()
  await page.route('**/getCentCorpBasicPage?*', (route) => route.abort())
  // Typing searches by itself, so the failure shows before a key is pressed. Enter then repeats
  // the search for the same name.
  await search.fill('金河')
  await expect(page.getByText('查询煤矿失败')).toBeVisible()
  await page.unroute('**/getCentCorpBasicPage?*')
  await search.press('Enter')
  await page.getByRole('dialog').getByText('金河煤矿').click()
  await title(page, '煤矿综合概览')
  await expect(page.getByText('云岭省安川市青石县金河乡上河村')).toHaveCSS('white-space', 'nowrap')
  await expect(page.getByText('40个')).toBeVisible()
  await back(page)
  await title(page, '地图')
})

test('the way to a mine opens as soon as the phone knows where it is, and takes nobody away from elsewhere', async ({
  page,
  signIn,
}) => {
  await page.route('**/direction?*', (route) => route.fulfill({ body: '' }))
  await signIn()
  await page.goto('./#/platform/onePicMap')
  // The phone's answer is held back: when the page asks for its position, tellPlace appears on
  // window, and calling it gives the place. The replacement belongs to the loaded document, so it
  // is made after goto.
  await page.evaluate(() => {
    navigator.geolocation.getCurrentPosition = (tell) => {
      const coords = { latitude: 25.6, longitude: 102.7 }
      Object.assign(window, { tellPlace: () => tell({ coords } as GeolocationPosition) })
    }
  })
  await page.getByPlaceholder('搜煤矿 看详情').fill('金河')
  await page.getByRole('button', { name: '导航', exact: true }).click()
  await expect(page.getByText('定位中...')).toBeVisible()
  // The first would close the list alone.
  for (let press = 0; press < 2; press++) await pressBack(page)
  // Going back while the place is being sought leaves the map open, and the position told next
  // still opens the way.
  await title(page, '地图')
  await page.evaluate(() => (window as unknown as { tellPlace: () => void }).tellPlace())
  // Latitude comes before longitude; %3A and %2C are the encoded colon and comma.
  await page.waitForURL(/direction\?.*origin=latlng%3A25.6%2C102.7/)
})

test('a search under way follows the area chosen meanwhile', async ({ page, signIn }) => {
  let answerLate = () => {}
  // A promise runs its function at once, so answerLate is the real resolver before the route is
  // set.
  const chosen = new Promise<void>((resolve) => {
    answerLate = resolve
  })
  // Holds back the first search alone; a later one for the new area goes straight through.
  await page.route('**/getCentCorpBasicPage?*', (route) => chosen.then(() => route.continue()), { times: 1 })
  await signIn()
  await page.goto('./#/platform/onePicMap')
  const search = page.waitForRequest('**/getCentCorpBasicPage?*')
  await page.getByPlaceholder('搜煤矿 看详情').fill('煤矿')
  // The area may change only once the search is out, or no answer would be left to come late.
  await search
  await page.getByRole('button', { name: '安川市' }).click()
  await page.getByText('安川市河湾县').click()
  await expect(page.getByRole('button', { name: '河湾县' })).toBeVisible()
  answerLate()
  await expect(page.getByRole('dialog').getByText('新源煤矿')).toBeVisible()
  // The held answer belongs to the former area, so its mine may not turn up among those of the new
  // one.
  await expect(page.getByRole('dialog').getByText('宏远煤矿')).toBeHidden()
})

test('a name is text on the map, and markup in a text could run nothing', async ({ page, signIn }) => {
  // The name ends in a tag. It is found whole only if the map writes it as text; read as markup,
  // the tag would vanish from it. A mine without a name shares the spot and must not keep this one
  // from being drawn.
  const mine = { csMineName: '宏远煤矿<b>', csLongitude: '102.7', csLatitude: '25.6', status: '1' }
  const listMap = [{ ...mine, csMineName: null }, mine]
  await page.route('**/getGisSlenData?*', (route) => route.fulfill({ json: { code: 0, data: { listMap } } }))
  await signIn()
  await page.goto('./#/platform/onePicMap')
  const name = page.getByText(mine.csMineName)
  await expect(name).toBeVisible()
  // A thumb on the name means the point above it.
  await name.click({ force: true })
  await expect(page.getByRole('dialog').getByText(mine.csMineName)).toBeVisible()
  await pressBack(page)
  const stoppedBy = await page.evaluate(() => {
    // The listener stands before the image is added, or the event could be missed. Were the inline
    // handler allowed to run, the promise would not settle and the test would time out.
    const stopped = new Promise((resolve) =>
      document.addEventListener('securitypolicyviolation', ({ effectiveDirective }) => resolve(effectiveDirective)),
    )
    document.body.insertAdjacentHTML('beforeend', '<img src="x:" onerror="alert()">')
    return stopped
  })
  expect(stoppedBy).toBe('script-src-attr')
})

test('a layer that does not show says why, and can be asked for again', async ({ page, signIn }) => {
  // Fails once, so the retry gets through without an unroute.
  await page.route('**/getNetworkMapVoList', (route) => route.abort(), { times: 1 })
  await signIn()
  await page.goto('./#/platform/onePicMap')
  await page.getByRole('button', { name: '执法检查隐患' }).click()
  await page.getByText('数据联网情况').click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.locator('main').getByText('获取数据联网信息失败')).toBeVisible()
  await page.getByRole('button', { name: '重试' }).click()
  await page.getByRole('button', { name: '统计' }).click()
  await expect(page.getByRole('dialog').locator('canvas')).toBeVisible()
})

test('the co-governance overview reports a period, and one part alone when the other fails', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.getByText('煤矿安全生产共治体系').click()
  await title(page, '共治体系运行概览')
  const next = page.getByRole('button', { name: '下一期' })
  await expect(next).toBeDisabled()
  await page.getByRole('button', { name: '日报' }).click()
  await page.getByText('月报').click()
  await page.getByRole('button', { name: '确认' }).click()
  const services = page.getByRole('button', { name: /^\d+ 服务数$/ }).first()
  // parseInt stops at the first character that is no digit: "12 服务数" gives 12, and the list must
  // then say "12个".
  const count = Number.parseInt(await services.innerText(), 10)
  await services.click()
  await expect(page.getByText(`${count}个`, { exact: true })).toBeVisible()
  await page.goBack()
  await page.route('**/runReport/report?*', (route) => route.fulfill({ status: 500 }))
  await page.getByRole('button', { name: '上一期' }).click()
  // The part that failed says so and keeps nothing of the period before, while the other part
  // shows its own data.
  await expect(page.getByText('服务专家获取失败')).toBeVisible()
  await expect(page.getByText('青石县执法一组')).toBeVisible()
  await expect(page.getByText('云岭财产保险安川分公司')).toBeHidden()
  await expect(next).toBeEnabled()
  // Playwright asks the route added last first, so this answer takes the place of the status 500
  // set above.
  await page.route('**/runReport/report?*', (route) => route.fulfill({ json: { code: 1, msg: '报告生成中' } }))
  await page.getByRole('button', { name: '上一期' }).click()
  await expect(page.getByText('报告生成中')).toBeVisible()

  await page.getByRole('button', { name: '共治体系介绍' }).click()
  await page.getByRole('button', { name: '咨询解决方案' }).click()
  await expect(page.getByText('0871-6500119')).toBeVisible()
})
