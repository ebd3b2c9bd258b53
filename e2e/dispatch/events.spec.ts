/*
 * Raises an alarm behind an open page and checks that it arrives, then plays the clip of its
 * event. The first test works directly on the alarms in the world of the app's services, so
 * nothing in the page triggers the change. The second scrolls through a long list and checks how
 * many video elements exist at a time, and that the one in full screen survives.
 */
import { videoAlarmsOf } from '../../backend/videoAlarms'
import { expect, phoneOf, pressBack, test } from '../app'
import { scrollTo } from '../lists'

test('a point tells of an alarm while somebody looks, and shows how it began', async ({ page, app, signIn }) => {
  const alarms = videoAlarmsOf(app.services.world)
  const [point] = alarms.points
  if (!point) throw new Error('no point')
  await signIn(phoneOf('孙丽'))
  await page.goto(`./#/hd/detail?configId=${point.configId}&location=${point.location}`)
  const badge = page.locator('.state-badge')
  // The page has to be up before the alarm is raised, or it would simply load with it.
  await expect(badge).toBeVisible()
  alarms.raise(point, '皮带撕裂')
  // The count is taken after raising, so it includes the new alarm and whatever was running
  // before.
  await expect(badge).toContainText(`异常 ${alarms.running(point).length} 条`)
  await badge.getByRole('button').click()
  await expect(badge).toContainText('皮带撕裂')

  await page.reload()
  const event = page.locator('.day-event', { hasText: '皮带撕裂' })
  const clip = event.locator('video')
  await event.getByLabel('播放').click()
  await expect(clip).toHaveAttribute('controls')
  await expect.poll(() => clip.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0)
  await expect.poll(() => clip.evaluate((video) => document.fullscreenElement === video)).toBe(true)
  // Going back ends full screen and pauses the clip, but stays on the page: the play button of the
  // same event is there again.
  await pressBack(page)
  await expect(event.getByLabel('播放')).toBeVisible()
  expect(await clip.evaluate((video: HTMLVideoElement) => video.paused)).toBe(true)
})

test.describe('a mine with 200 events', () => {
  test.use({ world: { large: true } })

  test('holds only the clips that somebody is about to see', async ({ page, signIn }) => {
    await signIn()
    await page.goto('./#/hd/quickDisposal')
    await page.getByRole('tab', { name: '已处置' }).click()
    const rows = page.locator('.quick-event')
    await scrollTo(rows.nth(99))
    const clip = rows.nth(99).locator('video')
    await expect(clip).toBeAttached()
    const players = page.locator('.event-clip video')
    // Players arrive after the scrolling, so the lower bound is polled; the upper bound means
    // something once some are there.
    await expect.poll(() => players.count()).toBeGreaterThan(3)
    expect(await players.count()).toBeLessThan(20)

    // A phone that lies down lays out the rows above anew, and what is full screen may then lie far away.
    await rows.nth(99).getByLabel('播放').click()
    await expect.poll(() => clip.evaluate((video) => document.fullscreenElement === video)).toBe(true)
    await page.evaluate(() => window.scrollTo(0, 0))
    // A video in the first row shows that the list has been laid out for its new position before
    // the last check.
    await expect(rows.first().locator('video')).toBeAttached()
    // An element that is taken out of the document loses full screen, so this value shows that the
    // clip was kept although its row is far off.
    expect(await page.evaluate(() => document.fullscreenElement?.tagName)).toBe('VIDEO')
  })
})
