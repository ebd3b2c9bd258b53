/*
 * Measures on a narrow phone screen whether text and fields still fit, mostly with text enlarged
 * to 130 percent. The tests read positions and sizes from the browser, because overlapping or
 * broken text leaves the content of the elements unchanged. The style for large text is added to
 * the loaded document, so it comes after signing in.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, test } from './app'

test.use({ viewport: { width: 360, height: 640 } })

/** As a phone does whose owner has set larger text. */
const enlargeText = (page: Page) => page.addStyleTag({ content: 'body { -webkit-text-size-adjust: 130% !important }' })

const leftAndRight = (texts: Locator) =>
  texts.evaluateAll((elements) =>
    elements.map((element) => {
      // A range around the content measures the text itself. The box of the element can be wider
      // or narrower than its text and would hide an overlap.
      const range = document.createRange()
      range.selectNodeContents(element)
      const { left, right, top } = range.getBoundingClientRect()
      return { left, right, top }
    }),
  )

test('large counts in large text stay apart', async ({ page, signIn }) => {
  const answers = { viewAlarmRecordRootStatus: [{ count: 12345 }], getGasAlarmStaffNum: { totalNum: 12345 } }
  for (const [call, data] of Object.entries(answers)) {
    await page.route(`**/${call}*`, (route) => route.fulfill({ json: { code: 0, data } }))
  }
  await signIn()
  await enlargeText(page)
  const counts = page.locator('.top strong')
  await expect(counts.filter({ hasText: '12345' })).toHaveCount(2)
  const places = await leftAndRight(counts)
  for (const [at, { right, top }] of places.entries()) {
    const next = places[at + 1]
    // Only neighbours with the same top stand in one line and can touch; the last count has no
    // neighbour. Their texts need more than 4 pixels between them.
    if (next?.top === top) expect(next.left - right).toBeGreaterThan(4)
  }
})

test('a measured value in large text is not broken into two numbers', async ({ page, signIn }) => {
  await signIn()
  await enlargeText(page)
  for (const name of ['重大设备', '通风机监控系统', '1号主通风机', '风量'])
    await page.getByText(name, { exact: true }).click()
  await page.getByRole('tab', { name: '历史报警' }).click()
  // The third cell of each row, without the heading row.
  const values = page.locator('.row-cells:not(.head) > :nth-child(3)')
  await expect(values.first()).toBeVisible()
  const lines = await values.evaluateAll((cells) =>
    cells.map((cell) => {
      // The range gives one rectangle for each line its text takes, so a value broken into two
      // lines would count 2 and fail the maximum of 1.
      const range = document.createRange()
      range.selectNodeContents(cell)
      return range.getClientRects().length
    }),
  )
  expect(Math.max(...lines)).toBe(1)
})

test.describe('center', () => {
  test.use({ edition: 'center' })

  test('a form in large text shows its moments whole', async ({ page, signIn }) => {
    await signIn()
    await enlargeText(page)
    await page.goto('./#/slenc/inspectionPlan/add')
    const start = page.getByLabel('开始时间')
    await expect(start).toHaveValue(/ 00:00:00$/)
    // What the field cannot show is its scroll size minus its visible size, in width and in
    // height. One pixel is allowed, as these sizes are rounded.
    const hidden = await start.evaluate((field) => [
      field.scrollWidth - field.clientWidth,
      field.scrollHeight - field.clientHeight,
    ])
    expect(Math.max(...hidden)).toBeLessThanOrEqual(1)
  })

  test('what is typed stays above the buttons that the keyboard lifts', async ({ page, signIn }) => {
    await signIn()
    await page.goto('./#/slenc/inspectionPlan/add')
    const remark = page.getByLabel('备注')
    await remark.focus()
    // Shrinking the screen from 640 to 340 pixels while the field has the focus imitates the
    // opening keyboard.
    await page.setViewportSize({ width: 360, height: 340 })
    await page.keyboard.type('1\n2\n3\n4')
    const buttons = page.locator('.vx-button-group.fixed')
    const room = async () => {
      const [field, bar] = [await remark.boundingBox(), await buttons.boundingBox()]
      // The gap from the lower edge of the field to the upper edge of the buttons, negative when
      // they overlap. With a box missing, NaN fails the comparison and the poll tries again.
      return field && bar ? bar.y - field.y - field.height : Number.NaN
    }
    await expect.poll(room).toBeGreaterThanOrEqual(0)
  })
})
