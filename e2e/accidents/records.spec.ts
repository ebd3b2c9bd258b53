/*
 * Tests how an authority searches accidents: by the name of a mine in a given year, then by kind
 * within that mine, and with options that failed to load at login. Both tests sign in first and
 * then jump to a route by its hash.
 */
import { expect, pressBack, test } from '../app'

test.use({ edition: 'center' })

const thisYear = new Date().getFullYear()

test('an authority finds a mine by its name, and reads its accidents of that year', async ({ page, signIn }) => {
  await signIn()
  await page.goto(`./#/accidentNew/listSearch?logicOrgId=9002&logicOrgTreeCode=5391&year=${thisYear - 1}`)
  const field = page.getByPlaceholder('输入煤矿名称')
  const found = page.locator('.search-panel')
  await field.fill('坪')
  await expect(found).toContainText(`${thisYear - 1}年，名称含“坪”煤矿：1 事故数：1`)
  // Emptying the field must leave the last result standing, since the next step clicks on it.
  await field.fill('')
  await expect(found).toContainText('名称含“坪”')

  await found.getByText('一般：1').click()
  await expect(page.getByRole('heading', { level: 2 })).toHaveText('河湾县大坪煤业有限公司大坪煤矿')
  const accidents = page.locator('.vx-list-view')
  await expect(accidents).toHaveText([/顶板事故 一般事故/])

  const chooseTransport = async () => {
    await page.getByLabel('搜索事故').click()
    await page.getByText('重置').click()
    await page.getByRole('button', { name: '运输事故' }).click()
  }
  await chooseTransport()
  // Going back drops the choice that was not confirmed, so the list keeps its one accident.
  await pressBack(page)
  await expect(accidents).toHaveCount(1)
  await chooseTransport()
  await page.getByText('确定').click()
  // The list was opened for last year, but the reset lifts that limit too: the transport accidents
  // are from this year and from two years ago.
  await expect(accidents).toHaveText([new RegExp(`^${thisYear}-`), new RegExp(`^${thisYear - 2}-`)])
  await expect(accidents.first()).toContainText('死亡（人）：0轻伤（人）：2重伤（人）：1')
})

test('the search asks for kinds and grades that the login could not get', async ({ page, signIn }) => {
  // Only the first two requests are aborted, so the retry further down gets its answer.
  await page.route('**/getDicMap', (route) => route.abort(), { times: 2 })
  await signIn()
  await page.goto('./#/accidentNew/info?accidOrgCode=53910202')
  await expect(page.locator('.vx-list-view')).toHaveCount(2)
  await page.getByLabel('搜索事故').click()
  await page.getByText('选项未能加载，点击重试').click()
  for (const name of ['瓦斯事故', '特大']) await expect(page.getByRole('button', { name })).toBeVisible()
})
