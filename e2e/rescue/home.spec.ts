/*
 * Checks the rescue figures of a region and of one county in it, and the ways from there to lists
 * and back. The queries are collected from the start, so that the end of the test can prove that
 * no return asked again.
 */
import { expect, queriesOf, test } from '../app'

test.use({ edition: 'center' })

test('an authority goes from an area’s figures to what they count, and finds them again on the way back', async ({
  page,
  signIn,
}) => {
  await signIn()
  const asked = queriesOf(page, '/getCentMkyjRescueVo')
  await page.getByText('应急救援信息', { exact: true }).click()
  const figures = page.locator('.figure-row')
  await expect(figures).toHaveText(['4救援队伍1救援大队2独立中队', '5座有应急预案1座无应急预案'])
  await page.locator('.area-choice').click()
  await page.locator('.van-popup').getByText('河湾县').click()
  const hewan = ['1救援队伍0救援大队1独立中队', '2座有应急预案0座无应急预案']
  await expect(figures).toHaveText(hewan)
  // One query for the whole region and one for the county chosen.
  expect(asked.map(({ logicOrgId }) => logicOrgId)).toHaveLength(2)

  await page.getByText('独立中队').click()
  await expect(page.getByText('河湾县矿山救护队')).toBeVisible()
  await page.goBack()
  await expect(figures).toHaveText(hewan)

  // The longest bar is on top. Above it there is nothing to open.
  const experts = page.locator('canvas').first()
  await expect(experts).toBeVisible()
  const { width = 0 } = (await experts.boundingBox()) ?? {}
  await experts.tap({ position: { x: width - 4, y: 100 } })
  await experts.tap({ position: { x: width / 2, y: 22 } })
  await expect(page).toHaveURL(/\/rescue\/specialist\?.*index=3/)
  await expect(page.getByText('机电运输')).toHaveCount(2)
  await page.goBack()
  await expect(figures).toHaveText(hewan)
  // Beside a short bar.
  await experts.tap({ position: { x: width - 60, y: 66 } })
  // Bars are numbered from the bottom up: the tap at height 22 opened index 3, and this one at 66,
  // one bar lower, opens index 2. The tap lies beside the bar, so the whole row has to react.
  await expect(page).toHaveURL(/\/rescue\/specialist\?.*index=2/)
  await page.goBack()
  await expect(figures).toHaveText(hewan)
  expect(asked, 'on the way back').toHaveLength(2)
})
