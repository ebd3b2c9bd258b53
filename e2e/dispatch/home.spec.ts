/*
 * Checks the camera list: an alarm shows up on the card of its camera, and few of many pictures
 * play at once. Alarms are raised in the world of the app's services while the page is open. For
 * playback, the video elements that exist are told apart from those that really move on the
 * screen, and the clock is stopped before single buttons are counted.
 */
import type { Page } from '@playwright/test'
import { videoAlarmsOf } from '../../backend/videoAlarms'
import { expect, phoneOf, pressBack, test } from '../app'
import { stopClock } from '../clock'
import { scrollTo } from '../lists'

const cards = (page: Page) => page.locator('.point-card')
const playing = (page: Page) => page.locator('video')

/** Those whose picture moves and is on the screen. */
const seen = (page: Page) =>
  playing(page).evaluateAll(
    (videos: HTMLVideoElement[]) =>
      videos.filter((video) => {
        // A picture counts if some part of it lies within the window; one that ends exactly at the
        // upper edge, with bottom 0, does not.
        const { top, bottom } = video.getBoundingClientRect()
        return video.currentTime > 0 && bottom > 0 && top < window.innerHeight
      }).length,
  )

test('an alarm reaches whoever looks at the cameras', async ({ page, app, signIn }) => {
  await signIn(phoneOf('赵军'))
  await page.getByRole('button', { name: '黑灯调度' }).click()
  const belt = cards(page).filter({ hasText: '中央水泵房' })
  await expect(belt.getByText('正常')).toBeVisible()
  const alarms = videoAlarmsOf(app.services.world)
  // The code of the mine is compared too, so that a place of the same name in another mine is not
  // taken.
  const point = alarms.points.find(({ mine, location }) => mine.code === '53910101' && location === '中央水泵房')
  // If no point was found nothing is raised, and the tap on the alarm button below fails by
  // running out of time.
  if (point) alarms.raise(point, '水仓水位异常')
  await belt.getByRole('button', { name: '异常 1 条' }).click()
  await expect(belt.getByText('水仓水位异常')).toBeVisible()
  await expect(page.getByText('3/6')).toBeVisible()

  await belt.getByRole('button', { name: '关注' }).click()
  await expect(page.getByText('1/1')).toBeVisible()
  const choice = page.getByRole('menuitem', { name: '待处置' })
  await page.locator('.camera-head').getByRole('button', { name: '全部' }).click()
  await expect(choice).toBeVisible()
  // The first step back closes just the menu; the second one leaves the page.
  await pressBack(page)
  await expect(choice).toBeHidden()
  await pressBack(page)
  await expect(page).toHaveURL(/platform\/main/)
})

test.describe('with 60 cameras', () => {
  test.use({ world: { large: true } })

  test('a few play by themselves where the page stands, and the others at a tap', async ({ page, signIn }) => {
    // Has to come before the page loads, so that its timers belong to the clock that is stopped
    // later.
    await page.clock.install()
    await signIn()
    await page.goto('./#/hd/home')
    await expect.poll(() => seen(page)).toBeGreaterThan(0)
    const [first, end] = [cards(page).first(), page.getByText('没有更多了')]
    // Reaching the end brings in the remaining cards, so that the first one then lies far from the
    // screen.
    await scrollTo(end)
    await expect(cards(page)).toHaveCount(60)
    await first.scrollIntoViewIfNeeded()
    await expect(first.locator('video')).toHaveCount(1)
    await end.scrollIntoViewIfNeeded()
    // A card that is far away gives up its video element altogether instead of merely pausing it.
    await expect(first.locator('video')).toHaveCount(0)
    await expect.poll(() => seen(page)).toBeGreaterThan(0)
    expect(await playing(page).count()).toBeLessThan(3)

    // By then the page has come to rest, and chooses no others.
    await stopClock(page)
    const still = page.getByRole('button', { name: '播放' })
    // Counted once the clock stands, so that no timer of the page changes the number between here
    // and the tap.
    const before = await still.count()
    await still.last().click()
    // Exactly one button goes. If another camera had stopped in return, its button would have come
    // back and the number would be the same as before.
    await expect(still).toHaveCount(before - 1)
  })
})
