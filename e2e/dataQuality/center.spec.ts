/*
 * Walks the data quality pages of the 'center' edition from an area down to a mine and back. What
 * is read on the way in (figures, row texts, scroll position) is kept in variables and compared
 * after the way back, so each page has to finish loading before it is read. The first two tests
 * also record the requests made while going back and expect none. The last one does the same walk
 * through a search in a long list.
 */
import { readFileSync } from 'node:fs'
import { expect, test } from '../app'

test.describe('an authority', () => {
  test.use({ edition: 'center' })

  test('goes from the problems of an area to its mines, saves their report and comes back', async ({
    page,
    signIn,
  }) => {
    await signIn()
    await page.getByText('数据质量检测', { exact: true }).click()
    // The locator is looked up anew at each use, so the same name gives the region's figure now
    // and the area's figure later.
    const problems = page.locator('.figure-row dd').nth(2)
    // innerText does not wait for the figure to arrive, so digits have to be there first.
    await expect(problems).toHaveText(/^\d+$/)
    const region = await problems.innerText()
    await page.locator('.area-choice').click()
    // A chart without bars is left and found again like any other.
    await page.route('**/getTpyeCountList', (route) => route.fulfill({ json: { code: 0, data: null } }))
    await page.getByText('安川市河湾县').click()
    await expect(page.locator('.figure-row')).toContainText('2煤矿数')
    // Read after the two mines are shown; sooner, the region's number could still stand here and
    // the comparison below would fail.
    const total = await problems.innerText()
    expect(Number(total)).toBeLessThan(Number(region))

    await page.getByRole('button', { name: '明细' }).first().click()
    const counts = page.locator('.vx-list-view b')
    await expect(counts).toHaveCount(2)
    // Number is needed before adding: with the texts '3' and '4' the sum would become '034'
    // instead of 7.
    const sum = (await counts.allInnerTexts()).reduce((all, count) => all + Number(count), 0)
    expect(sum).toBe(Number(total))

    // The waiting starts before the tap, or a download that begins at once would be missed.
    const saving = page.waitForEvent('download')
    await page.getByRole('button', { name: '导出报告' }).click()
    const report = await saving
    expect(report.suggestedFilename()).toMatch(/^数据质量检测煤矿排名\d{4}-\d\d-\d\d \d\d_\d\d_\d\d\.pdf$/)
    // latin1 turns each byte into one character, so the binary parts of the report cannot upset
    // the match. Asking for both the head and the end mark makes a file that was cut off fail.
    expect(readFileSync(await report.path(), 'latin1')).toMatch(/^%PDF-[\s\S]*%%EOF\s*$/)

    // Recording starts here, after the report, so that the list holds just what the way back asks
    // for.
    const asked: string[] = []
    page.on('request', (request) => request.url().includes('/data_quality_host/') && asked.push(request.url()))
    await page.getByLabel('返回').click()
    await expect(page.locator('.area-choice')).toHaveText('河湾县')
    await expect(problems).toHaveText(total)
    // Checked after the figures are back, as an empty list means little while the page is still
    // being drawn.
    expect(asked).toEqual([])
  })

  test('reads on the screens of a mine what its list has counted, and comes back to that list', async ({
    page,
    signIn,
  }) => {
    await signIn()
    // A low window leaves the list longer than the screen, which the scrolling by 40 pixels below
    // depends on.
    await page.setViewportSize({ width: 390, height: 400 })
    // Any day but the one that those screens show by themselves.
    const date = `${new Date().getFullYear() - 1}-03-04`
    await page.goto(`./#/dataQualityCenter/detail?date=${date}`)
    const cards = page.locator('.vx-list-view')
    const worst = cards.first()
    const [name, count] = [await worst.locator('h3').innerText(), await worst.locator('b').innerText()]
    await page.evaluate(() => scrollTo(0, 40))
    // Text and scroll position come as one value, so that a single poll can compare both.
    const inSight = () => page.evaluate(() => [document.querySelector('.mine-rows')?.textContent, scrollY])
    const left = await inSight()
    // On a page too short to scroll this would be 0, and the return to the same place would prove
    // nothing.
    expect(left[1]).toBe(40)

    await worst.click()
    await expect(page.locator('.mine-coal-name')).toHaveText(name)
    await expect(page.locator('.date-choice')).toHaveText(date)
    await expect(page.locator('.choice-bar b')).toHaveText(count)
    // The end mark may lie below the low screen, so it has to be attached, not visible. Without
    // this wait the cards read next could be an incomplete list.
    await expect(page.getByText('没有更多了')).toBeAttached()
    // A card without the number gives NaN, which spoils the sum and fails the check that follows.
    const parts = (await cards.allInnerTexts()).map((text) => Number(/问题数：\s*(\d+)/.exec(text)?.[1]))
    expect(parts.reduce((sum, part) => sum + part)).toBe(Number(count))
    await cards.first().click()
    await expect(page.locator('.toggle-show')).toHaveCount(Number(parts[0]))

    const asked: string[] = []
    page.on('request', (request) => request.url().includes('/data_quality_host') && asked.push(request.url()))
    await page.getByLabel('返回').click()
    await expect(page.locator('.choice-bar b')).toHaveText(count)
    await page.getByLabel('返回').click()
    await expect.poll(inSight).toEqual(left)
    expect(asked).toEqual([])
  })

  test.describe('with 2,000 mines', () => {
    test.use({ world: { large: true } })

    test('comes back from a search to the day, the mines and the row that were left', async ({ page, signIn }) => {
      await signIn()
      const year = new Date().getFullYear() - 1
      await page.goto(`./#/dataQualityCenter/detail?date=${year}-03-04`)
      await page.locator('.date-choice').click()
      // The third column holds the day: it goes from 04 to 03, so the day found after the search
      // differs from the one in the address.
      await page.locator('.van-picker-column').nth(2).getByText('03', { exact: true }).click()
      await page.getByRole('button', { name: '确认' }).click()
      // Rows are of any height, as with long names.
      await page.evaluate(() => {
        document.body.style.lineHeight = '2'
      })
      await expect(page.locator('.vx-list-view').first()).toBeVisible()
      // Where a block begins, the one above it is drawn as well.
      await page.evaluate(() => document.querySelectorAll('.mine-rows > div')[60]?.scrollIntoView())
      // Describes the row under one point of the screen by its text and its top edge in whole
      // pixels. While no row lies there the result is empty, hence the poll before the value is
      // kept.
      const inSight = () =>
        page.evaluate(() => {
          const row = document.elementFromPoint(200, 450)?.closest('.vx-list-view')
          return row && [row.textContent, Math.round(row.getBoundingClientRect().top)]
        })
      await expect.poll(inSight).toBeTruthy()
      const left = await inSight()

      await page.getByLabel('搜索煤矿').click()
      await page.getByPlaceholder('输入煤矿名称').fill('宏远')
      await expect(page.locator('.vx-list-view')).toHaveCount(1)
      await page.getByRole('button', { name: '取消' }).click()
      await expect(page.locator('.date-choice')).toHaveText(`${year}-03-03`)
      await expect.poll(inSight).toEqual(left)
    })
  })
})
