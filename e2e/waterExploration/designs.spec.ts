/*
 * Decides on designs and on a change of a design, in the large world. Both tests sign in and then
 * pass through the home before anything else, even where the second goes on by a direct link. A
 * decision is followed from the sheet to the detail page, and in the first test back to the
 * shorter list and the number on the home's tile.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, pressBack, test } from '../app'

test.use({ world: { large: true } })

/** By the home, where the phone learns who its user is to the water-exploration service. */
async function openDesigns(page: Page) {
  await page.getByText('探水管理', { exact: true }).last().click()
  await page.getByText('探水设计').click()
}

test('whoever is asked decides on a design with his approval password', async ({ page, signIn }) => {
  await signIn(phoneOf('王大勇'))
  await openDesigns(page)
  const waiting = page.getByText('待审批')
  await expect(waiting).toHaveCount(3)
  await waiting.first().click()

  await page.getByRole('button', { name: '通过', exact: true }).click()
  const sheet = page.locator('.approval-sheet')
  const [password, opinion] = [sheet.getByPlaceholder('请输入密码'), sheet.getByPlaceholder('审批说明')]
  await opinion.fill('同意施工')
  await password.fill('Tanshui')
  const agree = sheet.getByRole('button', { name: '通过', exact: true })
  await agree.click()
  await expect(page.getByText('密码错误')).toBeVisible()
  await expect(opinion).toHaveValue('同意施工')
  // A refused password leaves both fields as they were, so the user can correct what he typed.
  await expect(password).toHaveValue('Tanshui')

  await password.fill('Tanshui2026')
  await agree.click()
  await expect(page.getByText('提交成功！')).toBeVisible()
  await expect(sheet).toBeHidden()
  await expect(page.getByText('审批说明：同意施工')).toBeVisible()
  // Without exact the name matches as a part, so 不通过 is covered too: no button for a decision is
  // left.
  await expect(page.getByRole('button', { name: '通过' })).toHaveCount(0)

  await page.getByLabel('返回').click()
  await expect(waiting).toHaveCount(2)
  await page.getByLabel('返回').click()
  await expect(page.getByRole('button', { name: '探水设计' })).toContainText('2')
})

test('a change of a design is decided on with all its holes in sight', async ({ page, signIn }) => {
  await signIn(phoneOf('王大勇'))
  await openDesigns(page)
  await expect(page.getByText('变更中')).toBeVisible()
  // The encoded name reads 3105回风, the heading expected below.
  await page.goto('./#/ts/designChangeHostoryList?id=sj-5&workName=3105%E5%9B%9E%E9%A3%8E')
  await page.getByText('审批中').click()
  await expect(page.getByRole('heading', { name: '3105回风', exact: true })).toBeVisible()

  await page.getByRole('button', { name: '不通过' }).click()
  // The back key closes the sheet and leaves the page open, so the button can be tapped again.
  await pressBack(page)
  await expect(page.locator('.approval-sheet')).toBeHidden()
  await page.getByRole('button', { name: '不通过' }).click()
  // A refusal needs an opinion, and an empty one is answered with a prompt instead of being sent.
  await page.locator('.approval-sheet').getByRole('button', { name: '不通过' }).click()
  await expect(page.getByText('请填写审批说明')).toBeVisible()
  await page.getByPlaceholder('审批说明').fill('巷道左帮没有钻孔')
  await page.locator('.approval-sheet').getByRole('button', { name: '不通过' }).click()
  await expect(page.getByText('审批说明：巷道左帮没有钻孔')).toBeVisible()
  await page.getByText('钻孔设计参数').click()
  await expect(page.getByText('300#孔')).toBeAttached()

  // The parameter breaks off inside its JSON and cannot be parsed, which must end in a message and
  // not in an empty page.
  await page.goto('./#/ts/designChangedetail?param=%7B%22designAlter')
  await expect(page.getByText('获取数据失败').first()).toBeVisible()
})
