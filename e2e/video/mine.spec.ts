/*
 * Plays cameras of a single mine in a real video element, and checks how the user gets to them and
 * away again. A camera counts as playing only when its time moves on, which `expectToPlay` decides
 * for the tests that open one. The last test counts picture requests in a much larger mine.
 */
import type { Page } from '@playwright/test'
import { expect, pressBack, test } from '../app'

const cards = (page: Page) => page.locator('.camera-card')
const video = (page: Page) => page.locator('.video-player video')
const timeOf = (page: Page) => video(page).evaluate((video: HTMLVideoElement) => video.currentTime)

async function expectToPlay(page: Page) {
  // A time above zero isn't enough, since a stream may start at a later position and stand still.
  // So it has to grow once more from the value read here.
  await expect.poll(() => timeOf(page)).toBeGreaterThan(0)
  const before = await timeOf(page)
  await expect.poll(() => timeOf(page)).toBeGreaterThan(before)
}

test("the home's counter leads to a camera, and one press leaves it from full screen", async ({ page, signIn }) => {
  await signIn()
  await page.getByRole('button', { name: /^工业视频 ?48$/ }).click()
  await page.getByRole('button', { name: '地面 14' }).click()
  await expect(cards(page)).toHaveCount(14)
  await cards(page).first().click()
  await expectToPlay(page)

  await video(page).evaluate((video) => video.requestFullscreen())
  // Makes sure that full screen was really reached; otherwise the single press below would prove
  // nothing.
  await expect.poll(() => page.evaluate(() => document.fullscreenElement?.tagName)).toBe('VIDEO')
  await pressBack(page)
  await expect(page.getByRole('button', { name: '全部 48' })).toHaveAttribute('aria-pressed', 'true')
  expect(await page.evaluate(() => document.fullscreenElement)).toBeNull()
})

test('a web view that knows no live streams plays a camera all the same', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    // Says no to whatever type is asked about, so the page has to find another way than the
    // browser's own support.
    HTMLMediaElement.prototype.canPlayType = () => ''
  })
  await signIn()
  await page.goto('./#/industrialVideo/index')
  await cards(page).first().click()
  await expectToPlay(page)
  await pressBack(page)
  await expect(cards(page).first()).toBeVisible()
})

test.describe('a mine with 900 cameras', () => {
  test.use({ world: { large: true } })

  test('loads only the pictures that somebody is about to see', async ({ page, signIn }) => {
    const pictures = new Set<string>()
    page.on('request', (request) => request.url().includes('/camera/') && pictures.add(request.url()))
    await signIn()
    await page.goto('./#/industrialVideo/index')
    await expect(page.getByRole('button', { name: '全部 900' })).toBeVisible()
    // Counting earlier could miss pictures that are still to be asked for.
    await page.waitForLoadState('networkidle')
    // Shows that pictures are loaded at all, as the upper limit alone would also hold for none.
    // Between 4 and 39 different addresses pass, out of 900 cameras.
    expect(pictures.size).toBeGreaterThan(3)
    expect(pictures.size).toBeLessThan(40)
  })
})
