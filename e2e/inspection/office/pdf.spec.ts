/*
 * Opens the daily report as a document and checks its display, page turning, saving and closing.
 * The service's answer is replaced by a refusal, a long document or none at all, and pages are
 * told apart by comparing pictures of the canvas. An answer must be replaced before the report is
 * opened, because opening it sends the request.
 */
import type { Page } from '@playwright/test'
import { pdf } from '../../../backend/pdf'
import { refuse } from '../../../backend/service'
import { samples } from '../../../backend/services'
import { expect, phoneOf, type Running, test } from '../../app'
import { button } from '../steps'

test.use({ edition: 'center' })

const PATH = '/slenc/daily/pdf'

async function openReport(page: Page) {
  const query = new URLSearchParams(samples[PATH]?.query)
  // Changing the hash keeps the running app and its sign-in, and adds an entry to the history,
  // which goBack later returns from.
  await page.evaluate((hash) => {
    window.location.hash = hash
  }, `${PATH}?${query}`)
}

/** Lets the service answer otherwise for a while. */
function answerWith({ services: { app } }: Running, answer: () => Response) {
  const usual = app.fetch
  // Only the export is answered differently. Other requests pass on to the usual handler with
  // their remaining arguments, and the function returned puts that handler back.
  app.fetch = (request, ...rest) => (request.url.includes('/pdf/export') ? answer() : usual(request, ...rest))
  return () => {
    app.fetch = usual
  }
}

const picture = (page: Page) => page.locator('canvas').evaluate((canvas: HTMLCanvasElement) => canvas.toDataURL())

test('a report opens after a refusal, shows its Chinese text, and is saved', async ({ page, app, signIn }) => {
  const relent = answerWith(app, () => Response.json(refuse('系统维护中')))
  await signIn(phoneOf('林晓梅'))
  await openReport(page)
  await expect(page.locator('.vx-no-result')).toContainText('获取pdf失败')
  await expect(page.getByText('1 / 0')).toBeVisible()
  relent()
  await button(page, '重试').click()

  const hasTitle = await page.locator('canvas').evaluate((canvas: HTMLCanvasElement) => {
    const head = canvas.getContext('2d')?.getImageData(0, 0, canvas.width, canvas.height / 10)
    return head?.data.some((value) => value < 100)
  })
  expect(hasTitle).toBe(true)
  const first = await picture(page)
  await button(page, '下一页').click()
  // Drawing takes a while after the tap, so the picture is taken again and again until it differs.
  await expect.poll(() => picture(page)).not.toBe(first)

  const saving = page.waitForEvent('download')
  await button(page, 'pdf下载').click()
  expect((await saving).suggestedFilename()).toBe('五人小组安全执法检查日报.pdf')
})

test('whoever gives up on a document that takes long goes on at once', async ({ page, signIn }) => {
  await signIn(phoneOf('林晓梅'))
  // A handler that neither answers nor continues leaves the request open, so the page goes on
  // loading until the user leaves.
  await page.route('**/pdf/export*', () => {})
  await openReport(page)
  const loading = page.locator('#app').getByText('加载中')
  await expect(loading).toBeVisible()
  await page.goBack()
  await expect(loading).toBeHidden()
})

test('sixty pages turn as fast as a finger, one at a time', async ({ page, app, signIn }) => {
  // Each page carries its own number as text, so no two pages give the same picture.
  const pages = Array.from({ length: 60 }, (_, index) => [`第${index + 1}页`])
  answerWith(app, () => pdf(pages))
  await signIn(phoneOf('林晓梅'))
  await openReport(page)
  await expect(page.getByText('1 / 60')).toBeVisible()

  const next = button(page, '下一页')
  // The taps run inside the page, one per animation frame, which is faster than separate clicks
  // from the test. Thirty of them must lead from page 1 to page 31, with none lost or counted
  // twice.
  await next.evaluate(async (element: HTMLElement) => {
    for (let taps = 0; taps < 30; taps++) {
      element.click()
      await new Promise(requestAnimationFrame)
    }
  })
  await expect(page.getByText('31 / 60')).toBeVisible()
  await expect(page.locator('.waiting')).toHaveCount(0)
  // Taken once nothing is waiting any more, so it shows page 31 as finally drawn. Going one page
  // on and back must give the same picture again.
  const reached = await picture(page)
  await next.click()
  await expect.poll(() => picture(page)).not.toBe(reached)
  await button(page, '上一页').click()
  await expect.poll(() => picture(page)).toBe(reached)

  // Leaves right after a tap, while the next page may still be in the making. The worker must end
  // all the same, or one would stay behind for a closed document.
  await next.click()
  await button(page, '返回').click()
  await expect.poll(() => page.workers()).toEqual([])
})
