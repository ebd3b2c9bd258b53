/*
 * Plays the water exploration videos in a browser, once from the home's latest video and once from
 * the history, and reads from titles such as 540米处-1孔 what is playing. The tests sign in first,
 * then reach their page by clicks or by an address after the hash. One test puts its own answer in
 * place of the history's, and the last one runs against a large world. Most checks wait and try
 * again; the few that read a value once stand behind a check that has waited.
 */
import type { Page } from '@playwright/test'
import { expect, pressBack, test } from '../app'

const address = (page: Page) => page.locator('.video-player source').getAttribute('src')
/**
 * The name has to match as a whole: as a mere part, 20米处 would also find 420米处.
 */
const tile = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

// Layers are opened one upon another here, and a single press of back may close the topmost alone:
// first the picture, later the popup with all mileages, with the player still beneath.
test("the home's video leads to the other mileages and tunnels, and back closes what lies on top", async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.getByText('探水管理', { exact: true }).click()
  await page.locator('.latest-video video').waitFor()
  await page.locator('.latest-video').click()
  await expect(page.getByText('540米处-1孔')).toBeVisible()
  const player = page.locator('.video-player video')
  // Playback begins some time after the element is there, so the time is asked for until it has
  // moved from zero.
  await expect.poll(() => player.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0)
  // Only a server that answers in parts lets it jump.
  await player.evaluate((video: HTMLVideoElement) => {
    // Paused first, since a video that runs on would have passed 3 by the time it is read below.
    video.pause()
    video.currentTime = 3
  })
  expect(await player.evaluate((video: HTMLVideoElement) => video.currentTime)).toBe(3)

  await tile(page, '420米处').click()
  await expect(page.getByText('420米处-1孔')).toBeVisible()
  await page.getByText('3孔', { exact: true }).click()
  await expect(page.getByText('420米处-3孔')).toBeVisible()
  // A plain string is compared with the whole text, so the player may show nothing besides this
  // message.
  await expect(page.locator('.video-player')).toHaveText('此视频暂无法播放，请稍后再试')
  await expect(page.getByText('正在播放')).toBeHidden()
  await page.getByText('倾角').click()
  const picture = page.locator('.van-image-preview')
  await expect(picture).toBeVisible()
  await pressBack(page)
  await expect(picture).toBeHidden()

  await tile(page, '更多').click()
  // A locator looks anew at each use, so this one also serves when the popup is opened a second
  // time.
  const all = page.locator('.van-popup .mileage-tiles')
  await pressBack(page)
  await expect(all).toBeHidden()
  await tile(page, '更多').click()
  await all.getByText('76米处').click()
  await expect(all).toBeHidden()
  // The chosen 76米处 stands last before 更多, and 420米处, chosen earlier, has made room. The list
  // checks number and order at once.
  await expect(page.locator('footer').getByRole('button')).toHaveText(['60米处', '68米处', '76米处', '更多'])

  await page.getByText('切换').click()
  const menu = page.locator('.van-action-sheet')
  await menu.getByText('3107运输顺槽').click()
  await expect(page.getByRole('heading', { name: '3107运输顺槽' })).toBeVisible()
  await expect(page.getByText('180米处-1孔')).toBeVisible()
  await tile(page, '更多').click()
  await all.getByText('300米处').click()
  await expect(page.getByText('暂无视频')).toBeVisible()
  // A mileage without videos leaves the popup open, unlike 76米处 above, and the video of 180米处
  // stays chosen beneath it.
  await expect(all).toBeVisible()
  await pressBack(page)
  await expect(page.getByText('180米处-1孔')).toBeVisible()
})

test('the history begins with the mileage that was chosen, and one without videos says so', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.goto('./#/ts/video')
  await page.getByText('3107运输顺槽').click()
  await tile(page, '420米处').click()
  await expect(page.getByText('暂无视频')).toBeVisible()

  await page.getByText('3105运输顺槽').click()
  // Both tunnels have a tile 300米处. Waiting until 180米处 of the former tunnel is gone keeps the
  // next click from hitting the old tiles.
  await expect(tile(page, '180米处')).toBeHidden()
  // Two quick clicks must still open one page: the single 返回 at the end has to lead to 探水历史视频.
  await tile(page, '300米处').dblclick()
  const mileages = page.getByRole('heading', { level: 3 })
  await expect(mileages.first()).toHaveText('300m')
  await expect(page.getByRole('heading', { name: '3105运输顺槽-300米处', exact: true })).toBeVisible()
  const first = await address(page)

  // The step to the heading's parent keeps the search for 2孔 within the second mileage.
  await mileages.nth(1).locator('..').getByText('2孔').click()
  await expect(page.getByText('3105运输顺槽-540米处-2孔')).toBeVisible()
  // This comparison doesn't wait, so the title above has to change first.
  expect(await address(page)).not.toBe(first)
  await expect(mileages.first()).toHaveText('300m')
  await page.getByLabel('返回').click()
  await expect(page.getByText('探水历史视频')).toBeVisible()
})

test('the history reaches the last video of a tunnel whose mileages mostly hold none', async ({ page, signIn }) => {
  // The remainder is zero for places 0 and 29 alone, so 0 m and 20 × 29 = 580 m hold a video and
  // the 28 between them hold null.
  const historyVideoItems = Array.from({ length: 30 }, (_, place) => ({
    surveyWaterMileage: 20 * place,
    videoItems: place % 29 ? null : [{ drainData: { holeNo: place } }],
  }))
  // Set up before the page is opened, so that its first request already gets this answer.
  await page.route('**/video/historyByWorkName?*', (route) =>
    route.fulfill({ json: { statusCode: 200, data: { historyVideoItems } } }),
  )
  await signIn()
  await page.goto('./#/ts/videoListDetail?tunnelId=1&workName=3105&mile=0米处')
  await expect(page.getByRole('heading', { level: 3 })).toHaveText(['0m', '580m'])
})

test.describe('a tunnel of 40 mileages and 400 videos', () => {
  test.use({ world: { large: true } })

  test('fits into the address by which the home hands it over', async ({ page, signIn }) => {
    await signIn()
    await page.goto('./#/ts/home')
    await page.locator('.latest-video video').waitFor()
    await page.locator('.latest-video').click()
    await tile(page, '更多').click()
    const all = page.locator('.van-popup').getByRole('button')
    await expect(all).toHaveCount(40)
    await all.last().click()
    await expect(page.getByText('220米处-1孔')).toBeVisible()
    await expect(page.getByText('10孔')).toBeVisible()
  })
})
