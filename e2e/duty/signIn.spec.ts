/*
 * Signs a shift leader in from a fixed position and finds the entry in the records. The first test
 * loses the answer of the service after the entry was stored and checks that trying again sends no
 * second one. The last test watches what lies under a finger while the form is still fading in.
 */
import { expect, test } from '../app'

test.use({ geolocation: { longitude: 102.7123, latitude: 25.6234 }, permissions: ['geolocation'] })

test('who leads a shift signs in once, and finds it in the records', async ({ page, signIn }) => {
  await signIn()
  await page.getByText('带班签到').click()
  await expect(page.getByText('102.71230, 25.62340')).toBeVisible()
  await expect(page.getByText('暂无地图')).toBeVisible()
  await page.getByRole('button', { name: /未签到|已签到/ }).click()
  await page.getByPlaceholder(/检查路线/).fill('副井—运输大巷')
  // The route is typed before the answers change. Going to 否 and back to 是 must not lose it.
  for (const answer of ['否', '是']) await page.getByText(answer, { exact: true }).click()
  await expect(page.getByPlaceholder(/检查路线/)).toHaveValue('副井—运输大巷')
  // Ends on 否, which is why the entry below goes out with an empty wellRoute although a route was
  // typed.
  await page.getByText('否', { exact: true }).click()

  // The service stores it, but its answer never arrives.
  const records: unknown[] = []
  await page.route('**/addMineCheckIn', async (route) => {
    records.push(route.request().postDataJSON())
    // Passes the request on to the service, so that the entry exists there although the page sees
    // a failure.
    await route.fetch()
    await route.abort()
  })
  await page.getByRole('button', { name: '提交' }).dblclick()
  await expect(page.getByText('签到失败')).toBeVisible()
  await page.getByRole('button', { name: '提交' }).dblclick()
  // Takes a digit and the 18 characters after it, the length of a time such as 2024-03-04
  // 09:05:07.
  const time = (await page.getByText(/^签到时间：/).textContent())?.match(/\d.{18}/)?.[0] ?? ''
  await page.getByRole('button', { name: '确认' }).click()
  // The route above stays in force, so a further request would be listed too. Two double taps have
  // led to a single one.
  expect(records).toEqual([
    {
      date: time,
      locationName: '102.71230, 25.62340',
      locationLongitude: '102.7123',
      locationLatitude: '25.6234',
      hasDownWell: 'false',
      wellRoute: '',
      remark: '',
    },
  ])

  await expect(page.getByRole('button', { name: /已签到\d+次/ })).toBeVisible()
  await page.getByRole('button', { name: '记录' }).click()
  await expect(page.locator('article').first()).toContainText(time)
  await page.getByRole('button', { name: '返回' }).click()
  // Waits for the page in between; otherwise the second tap could hit the same back button again.
  await page.getByText('签到信息').waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL(/platform\/main/)
})

test.describe('while the form arrives', () => {
  test.use({ fading: true })

  test('a finger that taps twice on the way to the form does not sign in with it', async ({ page, signIn }) => {
    await signIn()
    await page.getByText('带班签到').click()
    await expect(page.getByText('102.71230, 25.62340')).toBeVisible()
    // Started before the tap and awaited after it, so that it catches the first moment at which
    // the form's foot exists.
    const underFinger = page.waitForFunction(() => {
      const foot = document.querySelector('.vx-button-group')?.getBoundingClientRect()
      // The answer is wrapped in an object because a plain false would keep waitForFunction
      // waiting.
      return foot && { isButton: Boolean(document.elementFromPoint(foot.x + 50, foot.y + 30)?.closest('button')) }
    })
    await page.getByRole('button', { name: /未签到|已签到/ }).click()
    // At that moment the point where the button will be must not belong to a button yet, so a
    // second tap there submits nothing.
    expect(await (await underFinger).jsonValue()).toEqual({ isButton: false })
    await page.getByRole('button', { name: '提交' }).click()
    await expect(page.getByText('签到成功')).toBeVisible()
  })
})
