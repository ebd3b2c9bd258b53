import type { Page } from '@playwright/test'
import { videoAlarmsOf } from '../../backend/videoAlarms'
import { expect, phoneOf, takeAnotherPhone, test } from '../app'

async function choose(page: Page, field: string, choice: string) {
  await page.locator('.van-field:visible', { hasText: field }).click()
  await page.locator('.van-action-sheet:visible').getByRole('button', { name: choice, exact: true }).click()
}

test('an alarm arrives while somebody looks, is assigned, and dealt with by whom it was given to', async ({
  page,
  app,
  signIn,
}) => {
  const alarms = videoAlarmsOf(app.services.world)
  const point = alarms.points.find(({ location }) => location === '采煤工作面')
  if (!point) throw new Error('no such camera')
  const personName = JSON.stringify([{ username: '赵军', phone: phoneOf('赵军') }])
  const openForm = () => page.goto(`./#/hd/management?${new URLSearchParams({ configId: point.configId, personName })}`)

  await signIn(phoneOf('孙丽'))
  await openForm()
  await expect(page.getByText('正常')).toBeVisible()
  const alarm = alarms.raise(point, '护帮板未收回')
  await expect(page.getByRole('button', { name: '异常 1 条' })).toBeVisible()
  await choose(page, '报警事件', '护帮板未收回')
  await choose(page, '处置人', '赵军')
  await page.getByLabel('备注').fill('请到现场查看')
  await page.getByRole('button', { name: '确 定' }).click()
  await expect.poll(() => alarm).toMatchObject({ state: 2, assignee: { name: '赵军' } })

  await takeAnotherPhone(page)
  await signIn(phoneOf('赵军'))
  await openForm()
  await choose(page, '报警事件', '护帮板未收回')
  await page.getByLabel('处置结果').fill('已收回')
  await page.getByRole('button', { name: '确 定' }).click()
  await expect(page.getByText('正常')).toBeVisible()
  expect(alarm).toMatchObject({ state: 1, handler: { name: '赵军' } })
})
