/*
 * Takes a waiting plan to its decision. The page's own button opens a sheet with a password, an
 * opinion and a second button of the same name, so locators are either bound to the sheet or pick
 * the last match. The tests follow a decision from its refusals to the changed counts, a draft
 * across a lost session, and taps that fall on the sheet while it is still moving.
 */
import { expect, phoneOf, test } from '../app'

test('a plan that waits is agreed to with the approval password, and waits no more', async ({ page, signIn }) => {
  await signIn(phoneOf('王大勇'))
  await page.getByText('探水管理', { exact: true }).last().click()
  const tile = page.getByRole('button', { name: '探水计划' })
  await expect(tile).toContainText('2')
  await tile.click()

  // Locators are looked up anew at each use, so this one counts two plans now and one after the
  // decision.
  const waiting = page.locator('article').filter({ hasText: '待审批' })
  await expect(waiting).toHaveCount(2)
  await waiting.first().click()
  await page.getByRole('button', { name: '通过', exact: true }).click()

  const sheet = page.locator('.approval-sheet')
  const [password, opinion] = [sheet.getByPlaceholder('请输入密码'), sheet.getByPlaceholder('审批说明')]
  const agree = sheet.getByRole('button', { name: '通过', exact: true })
  await password.fill('Tanshui2025')
  // Fifty characters are refused and forty-nine are let through, so the two fills stand on either
  // side of the limit.
  await opinion.fill('同'.repeat(50))
  await agree.click()
  await expect(page.getByText('请输入50个以内的汉字')).toBeVisible()

  await opinion.fill('同'.repeat(49))
  await agree.click()
  await expect(page.getByText('密码错误')).toBeVisible()
  // A wrong password costs the user nothing of what he wrote.
  await expect(opinion).toHaveValue('同'.repeat(49))

  await password.fill('Tanshui2026')
  await agree.click()
  await expect(page.getByText('提交成功！')).toBeVisible()
  await expect(sheet).toBeHidden()
  await expect(page.getByText(`审批说明：${'同'.repeat(49)}`)).toBeVisible()
  await expect(page.getByRole('button', { name: '不通过' })).toBeHidden()

  await page.getByRole('button', { name: '返回' }).click()
  await expect(waiting).toHaveCount(1)
  await page.getByRole('button', { name: '返回' }).click()
  await expect(tile).toContainText('1')
})

test('an opinion outlasts the session that ends at the decision, its password nothing', async ({
  page,
  signIn,
  app,
}) => {
  const sheet = page.locator('.approval-sheet')
  const [password, opinion] = [sheet.getByPlaceholder('请输入密码'), sheet.getByPlaceholder('审批说明')]
  // Not bound to the sheet: while that is closed this matches the page's button alone, and once it
  // is open there are two, hence last() below.
  const agree = page.getByRole('button', { name: '通过', exact: true })
  async function open() {
    await signIn(phoneOf('王大勇'))
    await page.getByText('探水管理', { exact: true }).last().click()
    await page.getByRole('button', { name: '探水计划' }).click()
    await page.locator('article').filter({ hasText: '待审批' }).first().click()
    await agree.click()
  }
  await open()
  await password.fill('Tanshui2026')
  await opinion.fill('同意按计划施工')
  // The service forgets the session while the phone still believes in it, so the decision itself
  // is the request that gets refused.
  app.services.world.tokens.clear()
  await agree.last().click()
  await page.waitForURL(/#\/login$/)
  // Both stores are searched whole, so the password would be found under whatever key it was kept.
  const kept = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }))
  expect(kept).toContain('同意按计划施工')
  expect(kept).not.toContain('Tanshui2026')

  await open()
  await expect(opinion).toHaveValue('同意按计划施工')
  await expect(password).toHaveValue('')
  await sheet.getByRole('button', { name: '取消' }).click()
  await expect(sheet).toBeHidden()
  // Closing the sheet keeps the draft and asks nothing. The question comes with leaving the page,
  // where the draft is still unsent.
  const question = page.getByText('离开本页？')
  await expect(question).toBeHidden()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(question).toBeVisible()
})

test.describe('while a sheet slides up', () => {
  test.use({ fading: true })

  test('a double tap on the way to a decision sends none', async ({ page, signIn }) => {
    const decisions: string[] = []
    // Decisions go out as PUT, so other requests are not noted.
    page.on('request', (request) => request.method() === 'PUT' && decisions.push(request.url()))
    await page.route('**/userConfig/pass/*', (route) => route.fulfill({ json: { statusCode: 200, data: false } }))
    await signIn(phoneOf('王大勇'))
    await page.getByText('探水管理', { exact: true }).last().click()
    await expect(page.getByRole('button', { name: '探水计划' })).toContainText('2')
    await page.goto('./#/ts/planDetail?id=jh-next-1')

    // So slow that it stands wherever the test puts it.
    await page.addStyleTag({ content: ':root { --van-duration-base: 99s }' })
    const sheet = page.locator('.van-popup--bottom')
    const slideTo = async (part: number) => {
      // The list of animations is empty until the slide has begun, and the undefined first entry
      // keeps this waiting.
      const motion = await page.waitForFunction(() => document.querySelector('.van-popup--bottom')?.getAnimations()[0])
      await motion.evaluate((motion, part) => {
        // The time is in milliseconds: half of the 99 s slide is 49,500.
        if (motion) motion.currentTime = 99_000 * part
      }, part)
    }
    // The mouse isn't moved, so this presses where the last click was, on the page's own button.
    const tapAgain = async () => {
      await page.mouse.down()
      await page.mouse.up()
    }
    // Set up before the click, as a quick answer could otherwise be missed.
    const answered = page.waitForResponse('**/userConfig/pass/*')
    await page.getByRole('button', { name: '通过', exact: true }).click()
    await answered
    // Its own buttons pass below the finger.
    for (const part of [0.5, 0.6, 0.7, 0.8]) {
      await slideTo(part)
      await tapAgain()
    }
    // At its end the slide is over and the sheet takes taps again. The same tap now makes it
    // leave, still without a decision.
    await slideTo(1)
    await expect(sheet).not.toHaveClass(/enter-active/)
    await tapAgain()
    await expect(sheet).toHaveClass(/leave-active/)
    expect(decisions).toEqual([])
  })
})
