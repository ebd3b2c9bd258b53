/*
 * Checks that a photo in an unsent form is kept in the browser's database across a restart and
 * removed when the form is left for good. The question before leaving depends on the form's
 * content: an empty one closes at once, one with a photo asks. The last check reads the database
 * itself, since the page cannot show what is left over there.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, restart, test } from './app'

/** How many files wait on the phone. */
const keptFiles = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // The app must have created the database by now. Opening a missing one would make it
        // without the store 'files', and the promise would never resolve.
        const opening = indexedDB.open('drafts', 1)
        opening.onsuccess = () => {
          const count = opening.result.transaction('files').objectStore('files').count()
          count.onsuccess = () => resolve(count.result)
        }
      }),
  )

test.use({ edition: 'center' })

test('a photo outlasts the app until its form is left for good, and whoever goes back is asked', async ({
  page,
  signIn,
}) => {
  // Installed before the page loads, so that runFor below can drive its timers.
  await page.clock.install()
  await signIn(phoneOf('何志强'))
  const open = async () => {
    await page.goto('./#/slenc/attence/Application')
    await page.getByRole('button', { name: '外出申请' }).click()
  }
  const [cause, photos] = [page.getByPlaceholder('请输入事由'), page.locator('.van-uploader__preview img')]
  const question = page.getByText('离开本页？')
  await open()
  await page.getByLabel('返回').click()
  await expect(cause).toBeHidden()
  await expect(question).toBeHidden()

  await open()
  await page.locator('input[type=file]').setInputFiles('docs/app.png')
  await expect(photos).toHaveCount(1)
  // Lets timers due within a second run before the restart. The last part of the test leaves this
  // out on purpose and goes away at once.
  await page.clock.runFor(1000)
  await restart(page)
  await page.getByRole('tab', { name: '我的' }).waitFor()
  await open()
  await expect(photos).toHaveCount(1)
  // An img element alone could point to a dead source; a width above 0 shows that the picture was
  // really decoded.
  await expect.poll(() => photos.evaluate((photo: HTMLImageElement) => photo.naturalWidth)).toBeGreaterThan(0)

  await page.goBack()
  await question.waitFor()
  await page.getByText('继续填写').click()
  await expect(photos).toHaveCount(1)
  await page.getByLabel('返回').click()
  await page.getByRole('button', { name: '离开', exact: true }).click()
  await expect(cause).toBeHidden()
  await open()
  // The form has to be on the screen first, as a page that is not drawn yet has no photos either.
  await expect(cause).toBeVisible()
  await expect(photos).toHaveCount(0)
  // It is sent before anything was written down.
  await page.locator('input[type=file]').setInputFiles('docs/app.png')
  await expect(photos).toHaveCount(1)
  await page.getByLabel('返回').click()
  await page.getByRole('button', { name: '离开', exact: true }).click()
  // The removal may end after the page has gone, so the count is polled.
  await expect.poll(() => keptFiles(page)).toBe(0)
})
