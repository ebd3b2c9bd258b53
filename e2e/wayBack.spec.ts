/*
 * Opens a long list, scrolls far down, taps a row and goes back, then checks that the row lies at
 * the same height on the screen as when it was tapped. The lists and the place of the row to tap
 * come from one table, from which the tests are generated for both editions and two text sizes. A
 * last test loses the list's request on the way back and asks again by hand.
 */
import { expect, test } from './app'
import { scrollTo, tapRow, topOf } from './lists'

/** Far down each kind of list: laid out near the screen alone, drawn little by little, and loaded anew. */
const lists = {
  center: {
    '/accidentNew/index?current=1': ['.vx-list-view', 103],
    '/slenc/personnelFiles/groupFiles': ['.van-cell', 100],
    '/zarov/orderList/index': ['.vx-list-view', 50],
  },
  mine: {
    '/safe/index': ['.sensor-row', 77],
    '/people/PeopleList': ['.van-list article', 60],
  },
} as const

// Two text sizes times three lists of the center and two of the mine make ten tests.
for (const textSize of [100, 130])
  for (const edition of ['center', 'mine'] as const)
    test.describe(`${edition}, text of ${textSize} %`, () => {
      test.use({ edition, textSize, world: { large: true } })

      for (const [path, [rows, place]] of Object.entries(lists[edition]))
        test(`a row of ${path} is found where it was left`, async ({ page, signIn }) => {
          await signIn()
          await page.goto(`./#${path}`)
          const row = page.locator(rows).nth(place)
          await scrollTo(row)
          // The row's first 12 characters identify it after the return, when the same place among
          // the drawn rows may hold another one.
          const start = (await row.textContent())?.slice(0, 12) ?? ''
          const top = await tapRow(row)
          // Going back before the list has gone would leave the list itself.
          await expect(row).toBeHidden()
          await page.goBack()
          // Several rows may begin alike, so the tops of all of them are answered, and one has to
          // match.
          const topsOfIt = () =>
            page
              .locator(rows)
              .evaluateAll(
                (all, start) =>
                  (all as HTMLElement[])
                    .filter(({ textContent }) => textContent?.startsWith(start))
                    .map((row) => Math.round(row.getBoundingClientRect().top)),
                start,
              )
          await expect.poll(topsOfIt).toContain(top)
        })
    })

test.describe('on a bad network', () => {
  test.use({ world: { large: true } })

  test('the row that was left is found by whoever asks again for a lost list', async ({ page, signIn }) => {
    await signIn()
    await page.goto('./#/people/PeopleList')
    const row = page.locator('.van-list article').nth(60)
    await scrollTo(row)
    const top = await tapRow(row)
    await expect(row).toBeHidden()
    // Set up after the list has loaded, and for one request: the return fails, and the tap on 加载失败
    // gets through.
    await page.route('**/getPsRealResult*', (route) => route.abort(), { times: 1 })
    await page.goBack()
    await page.getByText('加载失败，点击重试').tap()
    await expect.poll(async () => Math.abs((await topOf(row)) - top)).toBeLessThan(2)
  })
})
