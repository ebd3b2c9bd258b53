/*
 * Takes one alarm through its whole life with two people: it is raised while the first one looks
 * at the camera, assigned by her, and dealt with by the second one on another phone. The number of
 * running alarms at the place is the thread: it goes from the starting value up by one and back
 * again.
 */
import type { Page } from '@playwright/test'
import { videoAlarmsOf } from '../../backend/videoAlarms'
import { expect, phoneOf, takeAnotherPhone, test } from '../app'

const PLACE = '主井口'
const cardOf = (page: Page) => page.locator('.point-card').filter({ hasText: PLACE })

/**
 * Opens a field and picks from the sheet that comes up. Sheets of other fields may stay hidden in
 * the page, hence ':visible'; 'exact' keeps a longer name that contains the choice from matching.
 */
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
  const point = alarms.points.find(({ location }) => location === PLACE)
  if (!point) throw new Error('no such camera')
  // Taken before raising. With 2 alarms running, the card has to show 2, then 3, and 2 again at
  // the end.
  const before = alarms.running(point).length

  await signIn(phoneOf('孙丽'))
  await page.getByRole('button', { name: '黑灯调度' }).click()
  // The card is waited for first, so that the alarm meets a page that is already open.
  await expect(cardOf(page).getByText(`异常 ${before} 条`)).toBeVisible()
  alarms.raise(point, '有人攀爬护栏')
  await expect(cardOf(page).getByText(`异常 ${before + 1} 条`)).toBeVisible()
  await cardOf(page).getByRole('button', { name: '处置' }).click()
  await choose(page, '报警事件', '有人攀爬护栏')
  await choose(page, '处置人', '赵军')
  await page.getByLabel('备注').fill('请到现场查看')
  await page.getByRole('button', { name: '确 定' }).click()
  // The order has to be stored before the phones are changed, or the second person would find
  // nothing to do.
  await expect(page.getByText('已下达')).toBeVisible()
  await page.getByLabel('返回').click()
  await expect(cardOf(page)).toBeVisible()

  await takeAnotherPhone(page)
  await signIn(phoneOf('赵军'))
  await page.getByRole('button', { name: '黑灯调度' }).click()
  await cardOf(page).getByRole('button', { name: '处置' }).click()
  await choose(page, '报警事件', '有人攀爬护栏')
  await page.getByLabel('处置结果').fill('已劝离')
  await page.getByRole('button', { name: '确 定' }).click()
  // The order of the list counts: each stage appears once, from the alarm to its end.
  await expect(page.locator('.step-list strong')).toHaveText(['报警', '已下达', '已处置'])
  await page.getByLabel('返回').click()
  await expect(cardOf(page).getByText(`异常 ${before} 条`)).toBeVisible()
})
