/*
 * Checks three rescue lists of the center edition: mines by their plans, experts by type and
 * teams. Most checks compare what the page shows with the bodies of the requests it sent.
 * Recording starts where the count matters, before the step to be observed, so an extra request
 * fails the test even if the screen looks right.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app'
import { button } from '../inspection/steps'

test.use({ edition: 'center' })

const rows = (page: Page) => page.locator('.vx-list-view')
const total = (page: Page) => page.locator('.list-total')

/**
 * Returns an array that goes on filling as requests leave, so it must be created before the step
 * of interest and read after it. The name is matched as part of the address.
 */
function bodiesOf(page: Page, call: string) {
  const bodies: Record<string, unknown>[] = []
  page.on('request', (request) => {
    if (request.url().includes(`/${call}`)) bodies.push(request.postDataJSON())
  })
  return bodies
}

test('mines are found by their area and the plans that they have', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/rescue/mineList?orgCode=9002&type=haveyuan')
  await expect(rows(page)).toHaveText([/新源煤矿.*综合1.*专项5/, /大坪煤矿.*专项2/])
  await total(page).click()

  const asked = bodiesOf(page, 'getCentMkyjEmergencyPlanQuery')
  await button(page, '重置').click()
  // Confirming an empty search sends nothing and leaves the panel open: the next line still fills
  // its field, and the first body recorded is the one for 长兴.
  await button(page, '确定').click()
  // The blank at the end must not reach the service; the body below holds the name without it.
  await page.getByPlaceholder('请输入').fill('长兴 ')
  await page.getByText('区域', { exact: true }).click()
  await page.getByText('安川市', { exact: true }).click()
  await page.getByText('云台县', { exact: true }).click()
  await page.getByText('长兴片区', { exact: true }).click()
  await button(page, '无预案').click()
  // The second tap doesn't undo the choice, as the request still carries noyuan.
  await button(page, '无预案').click()
  await button(page, '确定').click()
  await expect(rows(page)).toHaveText(/长兴煤矿.*无预案/)
  const [first, ...others] = asked
  expect(first).toMatchObject({
    csMineName: '长兴',
    areaName: '长兴片区',
    logicOrgId: '9032',
    planTypeCode: 'noyuan',
    current: 1,
    size: '20',
  })
  expect(others, 'an emptied search finds nothing').toEqual([])

  await total(page).click()
  await page.getByPlaceholder('请输入').fill('没有的煤矿')
  await button(page, '确定').click()
  await expect(page.getByText('暂无数据')).toBeVisible()
  await expect(total(page)).toHaveCount(0)
})

test('experts are asked for by a list of types, whatever an address makes of it', async ({ page, signIn }) => {
  // The list of types got lost at the login, and at the first try here.
  await page.route('**/getExpertDictSimple', (route) => route.abort())
  await signIn()
  const asked = bodiesOf(page, 'getCentMkyjRescueExpertInfoVoPage')
  await page.goto('./#/rescue/specialist?orgCode=9003')
  // With no type in the address there is nothing to ask for. The total stays open, and the first
  // body recorded at the end belongs to the next address.
  await expect(total(page)).toContainText('--')
  // The index counts from 0, so index 1 of YL and CK picks CK, which is the first list of types
  // sent.
  await page.goto(`./#/rescue/specialist?orgCode=9003&index=1&list=${encodeURIComponent('["YL","CK"]')}`)
  await expect(total(page)).toHaveText('专家信息1')
  await expect(rows(page)).toContainText('采矿 通风 瓦斯防治 ', { useInnerText: true })
  await total(page).click()

  await expect(page.getByText('加载字典失败').first()).toBeVisible()
  await page.unroute('**/getExpertDictSimple')
  await button(page, '重试').click()
  await button(page, '采矿').click()
  // After these two taps no type is left chosen, so confirming brings a hint and no request.
  await button(page, '采矿').click()
  await button(page, '确定').click()
  await expect(page.getByText('请选择专家类型')).toBeVisible()
  await button(page, '通风').click()
  await button(page, '确定').click()
  await expect(rows(page)).toHaveCount(2)
  // The address still says CK, yet the choice made in the search survives the reload: TF is sent a
  // second time.
  await page.reload()
  await expect(rows(page)).toHaveCount(2)
  expect(asked.map(({ expertTypeCodes }) => expertTypeCodes)).toEqual([['CK'], ['TF'], ['TF']])
})

test('a rescue team is called at a tap, and its list comes back as it was left', async ({ page, signIn }) => {
  await signIn()
  const asked = bodiesOf(page, 'getCentMkyjRescueTeamsVo')
  await page.goto('./#/rescue/teamList?orgCode=9000&type=DuLiZhongDui')
  await expect(total(page)).toHaveText('救援队伍数量2')
  // The answer arrives but reports a failure without words, so the page has to supply its own
  // message. The rule expires after one use, and the retry gets through.
  await page.route('**/getCentMkyjRescueTeamsInfoVo?*', (route) => route.fulfill({ json: { code: 1, msg: '' } }), {
    times: 1,
  })
  await rows(page).filter({ hasText: '河湾县' }).getByText('查看详情').click()
  await expect(page.locator('.vx-no-result')).toContainText('获取救援队伍明细失败')
  await button(page, '重试').click()

  const browser = await page.context().newCDPSession(page)
  await browser.send('Page.enable')
  // A telephone address loads no page that could be waited for. The browser's debugging session
  // reports the request for it, and must be listening before the tap.
  const called = new Promise((resolve) => browser.on('Page.frameRequestedNavigation', ({ url }) => resolve(url)))
  await page.getByText('0879-3213119').click()
  expect(await called).toBe('tel:0879-3213119')

  await page.getByLabel('返回').click()
  await expect(rows(page)).toHaveCount(2)
  expect(asked).toHaveLength(1)
  // Only the part after the hash changes, so the app isn't loaded again. It must notice the new
  // type and not show the list it has kept.
  await page.goto('./#/rescue/teamList?orgCode=9000&type=DaDui')
  await expect(rows(page)).toHaveText(/安川市矿山救护大队/)
})
