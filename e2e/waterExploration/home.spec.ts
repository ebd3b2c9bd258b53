/*
 * Checks that the home's video really runs, by its time moving past zero, and that an empty
 * history shows a notice in its place.
 */
import { expect, test } from '../app'

test('the home plays the newest video of a face, and says when there is none', async ({ page, signIn }) => {
  await signIn()
  await page.getByText('探水管理', { exact: true }).last().click()
  const video = page.locator('.latest-video video')
  await expect.poll(() => video.evaluate((player: HTMLVideoElement) => player.currentTime)).toBeGreaterThan(0)

  await page.route('**/historyByWorkNameNotEmpty*', (route) =>
    route.fulfill({ json: { statusCode: 200, data: { workName: '3105运输顺槽', historyVideoItems: [] } } }),
  )
  // The empty answer replaces the video once the page asks again.
  await page.reload()
  await expect(page.locator('.latest-video').getByText('暂无视频')).toBeVisible()
})
