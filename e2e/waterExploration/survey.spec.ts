/*
 * Shows a seam on the map beside the list of its sites, and lets its sources fail, stall or come
 * late. Sites, waters, roadways and pictures are asked for separately, so the tests can hold back
 * one and check that the others still appear and that the missing one is named. Routes are set
 * before the page or seam that needs them is opened. Changing the seam is the critical step, as
 * answers for the former one may still be under way.
 */
import type { Page } from '@playwright/test'
import { expect, pressBack, test } from '../app'

const row = (page: Page, text: string) => page.locator('.site-list').getByText(text)
/**
 * The angle brackets belong to the name and have to show as text, not be taken for markup.
 */
const waterName = (page: Page) => page.locator('#map').getByText('3103采空区<1996年>', { exact: true })

/** A located site lies in the middle of the map. */
async function tapMiddle(page: Page) {
  const box = await page.locator('#map').boundingBox()
  // A map of 400 by 600 at (0, 100) has its middle at (200, 400), and the tap goes to (208, 392).
  if (box) await page.touchscreen.tap(box.x + box.width / 2 + 8, box.y + box.height / 2 - 8)
}

test('a seam shows its waters and roadways, and a site its holes and their depths', async ({ page, signIn }) => {
  // Listening begins before the sign-in, so the first requests for the map are among those noted.
  const asked: URL[] = []
  page.on('request', (request) => asked.push(new URL(request.url())))
  await signIn()
  await page.getByText('探水管理', { exact: true }).click()
  await page.getByText('探水概况', { exact: true }).click()
  await expect(page.getByText('3109运输顺槽,3109回风顺槽,3109运输顺槽有数据更新')).toBeVisible()
  await expect(waterName(page)).toBeVisible()
  // Requests without the field add nothing, and the set leaves each value once.
  const valuesOf = (field: string) => new Set(asked.flatMap(({ searchParams }) => searchParams.get(field) ?? []))
  const [plan = ''] = valuesOf('layers')
  expect(plan).toMatch(/^vxgis:cad_GIS\w+_m3$/)
  // The map's pictures are ten different layers, counted by name however often each was asked for.
  expect(valuesOf('layers').size).toBe(10)
  expect([...valuesOf('layer')]).toEqual(['M3'])

  // Until the map has its sites, none can be found on it.
  await expect(page.locator('.state')).toHaveCount(0)
  const tag = page.locator('.site-tag')
  await row(page, '3105运输顺槽（420）米处').click()
  await expect(tag).toHaveText('3105运输顺槽（420）米处')
  // A tap on the site takes its tag away, and the next one brings it back.
  await tapMiddle(page)
  await expect(tag).toHaveCount(0)
  await tapMiddle(page)
  await tag.tap()
  const popup = page.locator('.site-popup')
  await expect(popup.getByText('3105运输顺槽(420)米处')).toBeVisible()
  await expect(popup.locator('.hole')).toHaveCount(4)
  await expect(popup.locator('canvas').first()).toBeVisible()
  // The back key closes the popup and leaves the map open.
  await pressBack(page)
  await expect(popup).toBeHidden()

  await row(page, '3108切眼（120）').click()
  await expect(page.getByText('3108切眼巷道未编辑')).toBeVisible()
  // After the site without a drawn roadway one tag is left, after the one without holes none.
  await expect(tag).toHaveCount(1)
  await row(page, '3107运输顺槽（300）').click()
  await expect(page.getByText('无钻孔数据')).toBeVisible()
  await expect(tag).toHaveCount(0)

  await page.getByLabel('图层').click()
  await page.getByRole('checkbox', { name: '积水采空区' }).click()
  await expect(waterName(page)).toHaveCount(0)
  await page.getByRole('checkbox', { name: '积水采空区' }).click()
  await expect(waterName(page)).toBeVisible()
})

test('what did not load is named, and no answer comes under another seam', async ({ page, signIn }) => {
  await signIn()
  const lost = page.getByRole('alert')
  await page.route('**/drainWater/roadway/get?*', (route) => route.abort())
  await page.route('**/geoserver/**m3_w-goaf-warn_line*', (route) => route.abort())
  // A handler that does nothing leaves the request open, so this layer stays loading and never
  // counts as lost.
  await page.route('**/geoserver/**m3_w-goaf-hydrops_polygon*', () => {})
  await page.goto('./#/ts/survey/gis')
  // The one lost answer about roadways takes three layers with it. The fourth is the picture that
  // was aborted.
  await expect(lost).toContainText('未加载：积水警戒区、探水作业巷道、钻场、探水覆盖区')
  await page.unroute('**/drainWater/roadway/get?*')
  await lost.getByText('重试').click()
  await expect(lost).toContainText('未加载：积水警戒区重试')
  await expect(page.locator('#map').getByText('3105运输顺槽')).toBeVisible()
  // The pictures are asked for anew when the map moves to the sites.
  await expect(page.getByText('正在加载：积水区', { exact: true })).toBeVisible()

  let release = () => {}
  // The executor runs at once, so release is the real function before anything can call it.
  const held = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route('**/*layer=M3*', async (route) => {
    await held
    await route.continue()
  })
  // The answers for this seam are held back, and the next seam is chosen while they are still out.
  await page.getByRole('button', { name: '3号煤层' }).click()
  await expect(page.getByText(/^正在加载：.*积水采空区/)).toBeVisible()
  await expect(row(page, '3105运输顺槽（420）')).toHaveCount(0)
  await page.getByRole('button', { name: '15号煤层' }).click()
  await expect(row(page, '15102运输顺槽（260）')).toBeVisible()
  // The wait is set up before the release, or the late answer could slip past it.
  const answered = page.waitForResponse('**/water/get?*layer=M3*')
  release()
  await answered
  await expect(page.locator('#map').getByText('15102运输顺槽')).toBeVisible()
  // Names such as 3105 or 3109 belong to the former seam. 15102 doesn't match the pattern.
  await expect(page.locator('#map, .site-list').getByText(/310\d/)).toHaveCount(0)
  await expect(lost).toHaveCount(0)
})

test('a water that the map cannot draw is told, and a hidden layer waits for nothing', async ({ page, signIn }) => {
  await signIn()
  await page.route('**/water/get?*layer=M3*', (route) =>
    route.fulfill({ json: { code: 0, data: [{ type: 'Polygon', geom: [[25.6, null]] }] } }),
  )
  await page.goto('./#/ts/survey/gis')
  // The request succeeded, but its one shape has a null for a coordinate. The whole text is
  // compared, so there is no offer to try again either.
  await expect(page.getByRole('alert')).toHaveText('未加载：部分积水采空区')
  await page.getByLabel('图层').click()
  // With the layer hidden, the change of seam must not leave a notice that waits for it.
  await page.getByRole('checkbox', { name: '积水区' }).click()
  await page.getByRole('button', { name: '15号煤层' }).click()
  await expect(page.locator('#map').getByText('15102运输顺槽')).toBeVisible()
  await expect(page.locator('.state')).toHaveCount(0)
})

test('a map without its centre says so, and comes with the next try', async ({ page, signIn }) => {
  await signIn()
  await page.route('**/getChangeOrgCode', (route) =>
    route.fulfill({ json: { statusCode: 500, message: '系统维护中', data: null } }),
  )
  await page.goto('./#/ts/survey/gis')
  await expect(page.locator('main').getByText('系统维护中')).toBeVisible()
  // The list of sites doesn't depend on the centre and comes all the same.
  await expect(row(page, '3105运输顺槽（420）')).toBeVisible()
  // The seam is changed while there is no map, and the retry has to open on the new one.
  await page.getByRole('button', { name: '15号煤层' }).click()
  await page.unroute('**/getChangeOrgCode')
  await page.getByText('重试').click()
  await expect(page.locator('#map').getByText('15102运输顺槽')).toBeVisible()
})

test('a face chosen from the list is shown on the map of its own seam', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/ts/survey/gis')
  await page.getByLabel('选择工作面').click()
  await page.getByRole('button', { name: '15102运输顺槽' }).click()
  // The number is the site's distance, shown in the tag below as （260）米处.
  await page.getByRole('button', { name: '260' }).click()
  await expect(page.locator('.site-tag')).toHaveText('15102运输顺槽（260）米处')
  // The choice changed the seam without a tap on its button.
  await expect(page.getByRole('button', { name: '15号煤层' })).toHaveAttribute('aria-pressed', 'true')
})
