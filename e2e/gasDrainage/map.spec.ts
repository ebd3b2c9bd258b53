/*
 * Taps the gas map at points given in metres and checks what the page tells of the holes there,
 * then lets requests fail and checks what is named and how a retry mends it. A tap is reckoned
 * from a fixed scale, so it lands right only after openSeam has zoomed in.
 */
import type { Page } from '@playwright/test'
import { refuse } from '../../backend/service'
import { expect, pressBack, test } from '../app'

/** Half of the only roadway of the second seam. It goes due south, and the map begins in its middle. */
const MIDDLE = 330
/**
 * At zoom 16 the map draws 180 degrees over 256 * 2^16 pixels, and a degree of latitude is about
 * 111,200 m, which gives some 0.84 pixels to the metre.
 */
const PIXELS_PER_METRE = (256 * 2 ** 16) / 180 / 111_200

/** The second seam, so close that its holes lie apart. */
async function openSeam(page: Page) {
  await page.getByRole('button', { name: '15号煤层' }).click()
  await expect(page.locator('.state')).toHaveCount(0)
  // Four steps, from 12 to 16, the zoom that PIXELS_PER_METRE reckons with; another start would
  // shift the taps.
  for (let zoom = 12; zoom < 16; zoom++) await page.getByLabel('放大').click()
}

/**
 * Turns metres from the northern end of the roadway into an offset from the centre of the map. For
 * (100, -40) that is (100 - 330) * 0.84, about 193 pixels up, and 34 to the left. Without a box
 * nothing is tapped.
 */
async function tapMap(page: Page, metresAlong: number, metresEast: number) {
  const box = await page.locator('.gas-map').boundingBox()
  if (!box) return
  const [x, y] = [metresEast * PIXELS_PER_METRE, (metresAlong - MIDDLE) * PIXELS_PER_METRE]
  await page.touchscreen.tap(box.x + box.width / 2 + x, box.y + box.height / 2 + y)
}

test('the map tells of a hole that is tapped, and shows what is switched on', async ({ page, signIn }) => {
  await signIn()
  await page.getByText('瓦斯管理', { exact: true }).click()
  await page.getByText('瓦斯概况', { exact: true }).click()
  await openSeam(page)

  const record = page.locator('.hole-record')
  await tapMap(page, 100, -40)
  await expect(record).toContainText('孔号：2')
  await expect(record).toContainText('设计方位角：270')
  await pressBack(page)
  await expect(record).toBeHidden()

  // Of a hole that goes straight down, only the marker can be seen.
  const table = page.locator('.hole-table')
  await tapMap(page, 260, 4)
  await expect(table).toHaveText(/位置：20钻孔编号：6方位角：90倾角：90孔深：110/)
  await table.click()
  await expect(record).toContainText('孔号：6')
  await pressBack(page)
  await expect(record).toBeHidden()
  await tapMap(page, 500, 100)
  await expect(table).toHaveCount(0)

  const drawings = (name: string) => page.locator(`img[src*="cad_53910101_ma15_${name}"]`)
  await expect(drawings('w-goaf-hydrops_polygon')).not.toHaveCount(0)
  await page.getByLabel('图层').click()
  await page.getByRole('checkbox', { name: '工作面设施' }).click()
  await expect(drawings('wf-facilities_line')).not.toHaveCount(0)
  // Radio and checkbox bear the same label, so the role has to tell them apart.
  await page.getByRole('radio', { name: '积水区' }).click()
  await page.getByRole('checkbox', { name: '积水区' }).click()
  await expect(drawings('w-goaf-hydrops_polygon')).toHaveCount(0)
})

test('what did not load is named, and comes with the next try', async ({ page, signIn }) => {
  await signIn()
  await page.route('**/getMineLayer', (route) => route.fulfill({ json: refuse('系统维护中') }))
  await page.route('**/roadwayInfo/*/5102/center', (route) => route.abort())
  await page.goto('./#/gasCondition/index')
  await expect(page.locator('main').getByText('系统维护中')).toBeVisible()
  await page.unroute('**/getMineLayer')
  await page.getByText('重试').click()

  await page.getByRole('button', { name: '15号煤层' }).click()
  const lost = page.getByRole('alert')
  // The text ends with that of the alert's own retry button, which is clicked below.
  await expect(lost).toHaveText('未加载：15102运输顺槽、矿图、积水区重试')
  await page.unroute('**/roadwayInfo/*/5102/center')
  await lost.getByText('重试').click()
  await openSeam(page)
  await tapMap(page, 260, 4)
  await expect(page.locator('.hole-table')).toBeVisible()
})
