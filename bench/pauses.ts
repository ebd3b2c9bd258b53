/*
 * Finds out how long the page is blocked while somebody uses the heavier screens of the app. An
 * exported measure names an edition, a person and the size of the data; `onSlowPhone` serves that
 * app, signs the person in, slows the processor down and only then hands the page to the measure's
 * callback. The callback wraps what counts in `longestPause` and leaves preparation outside it.
 * The results are milliseconds of the longest single task, not sums, and a few measures add a
 * count of requests or elements. The steps of one measure share one page and run in the order
 * written, so a later step begins on the screen that the former one left.
 */
import type { Browser, Locator, Page } from '@playwright/test'
import { builtApp, serveApp } from '../backend/serve'
import { PASSWORD, type WorldOptions } from '../backend/world'
import { fillLogin, phoneOf } from '../e2e/app'

/** The longest time in which the page couldn't answer a finger while something was done. */
async function longestPause(page: Page, act: () => Promise<unknown>) {
  // The array is hung on `window` because the two `evaluate` calls share nothing else. Each call
  // of `longestPause` puts a new array there, while observers of former calls go on filling their
  // own, so pauses of different steps don't mix. `act` has to stay in the same document: after a
  // reload `window.pauses` would be gone and the spread below would throw.
  await page.evaluate(() => {
    const pauses: number[] = []
    Object.assign(window, { pauses })
    // The browser reports a task as long only from 50 ms on, so a result is either 0 or at least
    // about 50. Without `buffered`, tasks from before this call aren't delivered.
    new PerformanceObserver((list) => pauses.push(...list.getEntries().map(({ duration }) => duration))).observe({
      type: 'longtask',
    })
  })
  await act()
  // Entries reach the observer some time after their task has ended. The wait lets the last ones
  // arrive, and also takes in work that the page begins just after `act` has returned.
  await page.waitForTimeout(300)
  // The leading 0 is the answer when there was no long task, where `Math.max()` of nothing would
  // be -Infinity. Pauses of 62 and 140 give 140.
  return page.evaluate(() => Math.max(0, ...(window as unknown as { pauses: number[] }).pauses))
}

const openScreen = (page: Page, path: string) =>
  page.evaluate((hash) => {
    // A new hash changes the screen but keeps the document, and with it the array that
    // `longestPause` reads at the end. The call returns before the screen is drawn, so callers
    // wait for something that belongs to it.
    window.location.hash = hash
  }, path)

async function scrollOn(page: Page) {
  // A fixed way, however long the list is: 20 turns of 1,200 pixels ask for 24,000 at most, with a
  // second of waiting in all.
  for (let step = 0; step < 20; step++) {
    // The wheel acts on what lies under the pointer, so the point must be inside the list and
    // inside the viewport of 390 by 844.
    await page.mouse.move(200, 500)
    await page.mouse.wheel(0, 1200)
    await page.waitForTimeout(50)
  }
}

/** Through all pages of a list. */
async function scrollToEnd(page: Page) {
  // By its class: to look for a text in 2,000 rows would hold up the page by itself.
  const end = page.locator('.van-list__finished-text')
  // `count()` answers at once instead of waiting, so 0 means that there are pages left to load.
  // The loop has no limit of its own: it relies on the list showing this element in the end, and
  // doesn't scroll at all if it's there already.
  while (!(await end.count())) {
    await page.mouse.move(200, 600)
    await page.mouse.wheel(0, 3000)
    await page.waitForTimeout(30)
  }
}

/** Closer and away again, as two fingers would. */
async function zoomOn(page: Page, chart: Locator) {
  // There is no box when the chart isn't visible; the pointer then stays where it was. Otherwise
  // it has to be over the chart, or the wheel would turn something else.
  const box = await chart.boundingBox()
  if (box) await page.mouse.move(box.x + 200, box.y + 250)
  for (let step = 0; step < 12; step++) {
    // Steps 0 to 7 turn the wheel by -300 and steps 8 to 11 by 300, which makes -2,400 and then
    // 1,200: the chart isn't brought back to where it began.
    await page.mouse.wheel(0, step < 8 ? -300 : 300)
    await page.waitForTimeout(120)
  }
}

/** Signed in on a phone six times slower than this machine, with all that the login brings. */
async function onSlowPhone<Pauses>(
  browser: Browser,
  output: string,
  { edition, name, ...world }: WorldOptions & { edition: string; name: string },
  measure: (page: Page) => Promise<Pauses>,
) {
  // `edition` and `name` are for this function, and the rest goes to the server as the world to
  // make. Of `{ edition: 'center', name, people: 20_000 }` only `{ people: 20_000 }` is passed on.
  const { url, close } = await serveApp(edition, builtApp(output), world)
  const page = await (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage()
  await page.goto(url)
  await fillLogin(page, phoneOf(name), PASSWORD)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(/#\/platform\/main/)
  // Requests that follow the login should be answered, and the work they cause be done, before
  // measuring starts; otherwise they would count as pauses of the first step.
  await page.waitForLoadState('networkidle')
  await page.waitForTimeout(1000)
  // Set only now, so that the login runs at full speed. The command goes through a DevTools
  // session, which Playwright offers for Chromium alone, so `browser` has to be one.
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 6 })
  const pauses = await measure(page)
  // The page goes before its server does, so that it has nobody left to ask when `close` is
  // called.
  await page.context().close()
  close()
  return pauses
}

/** A region with 20,000 people in 1,500 organisations. */
export const measureAddressBook = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', people: 20_000 }, async (page) => ({
    open: await longestPause(page, async () => {
      // The properties of this object are worked out from top to bottom, each awaited before the
      // next: the search needs the tab that `open` has chosen, and `scroll` moves through what the
      // search has left on the screen.
      await page.getByRole('tab', { name: '通讯录' }).click()
      // The pattern takes a count of exactly four digits in full-width brackets, so the county
      // must have between 1,000 and 9,999 people in the data.
      await page.getByText(/^青石县（\d{4}）/).waitFor()
    }),
    search: await longestPause(page, async () => {
      await page.getByRole('button', { name: '搜索' }).click()
      await page.getByPlaceholder('搜索').fill('王')
      await page.getByText(/^王/).first().waitFor()
    }),
    scroll: await longestPause(page, () => scrollOn(page)),
  }))

/** A shift of 1,500 persons, as its mine reads it. */
export const measurePersons = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    // Opened before the clock runs: `open` below counts only what the list of persons costs, not
    // the form around it.
    await openScreen(page, '/downholePerson/edit?type=1')
    return {
      open: await longestPause(page, async () => {
        await page.getByText('1500').first().click()
        await page.locator('.cover-screen article').first().waitFor()
      }),
      scroll: await longestPause(page, () => scrollOn(page)),
    }
  })

/** 500 reports, ticked at once. */
export const measureTicks = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '何志强', large: true }, async (page) => {
    // Has to be in place before the screen asks for its reports. It turns a page of 10 into one of
    // 500, so that a single answer brings them all; a request without `size=10` in its address
    // would go on unchanged, and the wait for the 500th article would fail.
    await page.route('**/pushApprovalPage?*', (route) =>
      route.continue({ url: route.request().url().replace('size=10', 'size=500') }),
    )
    await openScreen(page, '/slenc/specialPush/index')
    // Positions start at 0, so this is the 500th. It's enough that the article is in the document;
    // it needn't be visible.
    await page.locator('article').nth(499).waitFor({ state: 'attached' })
    return longestPause(page, async () => {
      await page.getByText('全选').click()
      // The number appears once the page has dealt with all ticks, so the wait spans the whole
      // update.
      await page.getByText('已选择 500').waitFor()
    })
  })

/** A mine's staff of 3,000 in 60 departments, of whom all are made shift leaders; two departments are open meanwhile. */
export const measureLeaders = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    const panels = page.locator('.folding-panels > section')
    // The same control ticks all and unticks all, and `count` tells which of the two to wait for.
    // It's called with 3,000 first and 0 after it, and the longer of both pauses is kept.
    const tickAll = (count: number) =>
      longestPause(page, async () => {
        await page.getByText('全选').click()
        await page.getByText(`已选择 ：${count}`).waitFor()
      })
    return {
      open: await longestPause(page, async () => {
        await openScreen(page, '/leaderSetting/setting')
        // The 60th department, counted from 0: the list is there in full.
        await panels.nth(59).waitFor()
      }),
      unfold: await longestPause(page, async () => {
        // The first department is opened last, so the wait for its content covers the end of both
        // clicks.
        for (const place of [1, 0]) await panels.nth(place).getByRole('button').click()
        await panels.first().locator('.content').waitFor()
      }),
      ticks: Math.max(await tickAll(3000), await tickAll(0)),
    }
  })

/** 2,000 inspectors in 131 organisations, as a head sees who of them has signed in. */
export const measureSignIns = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', large: true }, async (page) => {
    const panels = page.locator('.folding-panels > section')
    return {
      open: await longestPause(page, async () => {
        await openScreen(page, '/slenc/signIn/statistics')
        // Position 130 is the last of the 131 organisations.
        await panels.nth(130).waitFor()
      }),
      unfold: await longestPause(page, async () => {
        await panels.nth(1).getByRole('button').click()
        await panels.nth(1).locator('.content').waitFor()
      }),
      scroll: await longestPause(page, () => scrollOn(page)),
    }
  })

/** The files of 5,000 persons, of whom the service tells in one answer. */
export const measureFiles = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', large: true }, async (page) => ({
    open: await longestPause(page, async () => {
      await openScreen(page, '/slenc/personnelFiles/index')
      await page.locator('.person').first().waitFor()
    }),
    jump: await longestPause(page, async () => {
      // Without `exact`, the name would match any button with a "w" in it, in either case.
      await page.getByRole('button', { name: 'W', exact: true }).click()
      // 王 is read "Wang" and so stands under W. The wait asks for such a person to be drawn, not
      // for the list to have scrolled there.
      await page.locator('.person', { hasText: /^王/ }).first().waitFor()
    }),
    scroll: await longestPause(page, () => scrollOn(page)),
  }))

/** A service is planned by a firm that can choose among 2,000 mines and 2,000 experts. */
export const measureSelectors = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '高志远', large: true }, async (page) => {
    const rows = page.locator('.letter-row')
    // Opens the list of one field, ticks its fourth row and confirms. The confirmation isn't
    // measured. `rows` is looked up anew at each use, so one locator serves the mines and the
    // experts alike.
    const choose = async (field: string) => {
      const open = await longestPause(page, async () => {
        await page.getByText(field, { exact: true }).click()
        await rows.first().waitFor()
      })
      const tick = await longestPause(page, () => rows.nth(3).click())
      await page.getByRole('button', { name: '选好了' }).click()
      return { open, tick }
    }
    await openScreen(page, '/zarov/orderList/add')
    await page.getByText('服务类别', { exact: true }).click()
    await page.getByRole('button', { name: '确认' }).click()
    return { mines: await choose('服务对象'), experts: await choose('服务专家') }
  })

/** The 2,000 experts of an insurer, who come in one answer. */
export const measureExperts = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', large: true }, async (page) => ({
    open: await longestPause(page, async () => {
      await openScreen(page, '/zarov/ExpertFile/tabIndex?currentIndex=1')
      await page.locator('.letter-row').first().waitFor()
    }),
    jump: await longestPause(page, async () => {
      await page.getByRole('button', { name: 'W', exact: true }).click()
      // The three surnames are read Wang, Wei and Wu, all under W; any one of them will do.
      await page
        .locator('.letter-row', { hasText: /^[王魏吴]/ })
        .first()
        .waitFor()
    }),
  }))

/** A thousand alarms that wait, scrolled through from the first page to the last. */
export const measureAlarms = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    await openScreen(page, '/alarmCenter/mine')
    await page.getByRole('button', { name: '未处理报警' }).click()
    // `all()` doesn't wait: it takes the buttons that are there at this moment and addresses each
    // by its position. A click must therefore not add or remove such a button before the others
    // have had theirs.
    for (const all of await page.getByRole('button', { name: '全部' }).all()) await all.click()
    const rows = page.locator('.alarm-row')
    await rows.first().waitFor()
    return longestPause(page, async () => {
      // Counts rows in the document, so the list must keep those that have been scrolled past; if
      // it dropped them, 1,000 would never be reached.
      while ((await rows.count()) < 1000) {
        await page.mouse.move(200, 600)
        await page.mouse.wheel(0, 3000)
        await page.waitForTimeout(30)
      }
    })
  })

/** A mine chooses its county among 3,300 regions, beside 3,000 parent enterprises. */
export const measureBasicInfo = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    const button = (name: string | RegExp) => page.locator('.inline-select').getByRole('button', { name }).first()
    return {
      build: await longestPause(page, async () => {
        await openScreen(page, '/mineBasicInfoEdit')
        // A text such as "35%" is the sign that the form is drawn; the wait for the network then
        // takes in the lists that are still loading.
        await page
          .getByText(/^\d+%$/)
          .first()
          .waitFor()
        await page.waitForLoadState('networkidle')
      }),
      open: await longestPause(page, async () => {
        await page.getByText('企业基础信息').click()
        await page.getByLabel('所在区县').waitFor()
        await page.waitForLoadState('networkidle')
      }),
      choose: await longestPause(page, async () => {
        await page.getByLabel('所在区县').click()
        // From province to city to county. A click waits until its button is there, so a level may
        // take its time to appear after the one before.
        for (const name of ['云岭省', '安川市', '河湾县']) await button(name).click()
      }),
      search: await longestPause(page, async () => {
        // A usual ending of company names, so that the filter can leave many options to draw.
        await page.getByPlaceholder('请选择上级企业').fill('有限公司')
        await page.locator('.options button').first().waitFor()
      }),
    }
  })

/** The 2,000 mines of a region by their letters, in one answer; and again page by page, with all that is known of each. */
export const measureMineRecords = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', large: true }, async (page) => ({
    letters: await longestPause(page, async () => {
      await openScreen(page, '/mineDoc/index')
      await page.locator('.letter-row').first().waitFor()
    }),
    jump: await longestPause(page, async () => {
      await page.getByRole('button', { name: 'X', exact: true }).click()
      // 新 is read "xin", and so belongs under X.
      await page.locator('.letter-row', { hasText: /^新/ }).first().waitFor()
    }),
    pages: await longestPause(page, async () => {
      // A second screen, opened by hash from the first. The figure is the longest pause of opening
      // it and of all its pages together, so one slow page is enough to raise it.
      await openScreen(page, '/basicInfoNew/mineList?logicOrgId=9000')
      await page.locator('.vx-list-view').first().waitFor()
      await scrollToEnd(page)
    }),
  }))

/** 30 contractors with four certificates each, all of which somebody opens. */
export const measureContractors = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    await openScreen(page, '/mineBasicInfo/index')
    const units = page.locator('.toggle-show > button')
    return {
      open: await longestPause(page, async () => {
        await page.getByRole('button', { name: '第三方机构' }).click()
        await units.nth(29).waitFor()
      }),
      unfold: await longestPause(page, async () => {
        // Each button is found by its position at the time of its click, so unfolding one
        // contractor must not change which buttons `units` matches.
        for (const place of Array.from({ length: 30 }, (_, index) => index)) await units.nth(place).click()
        // 30 contractors with 4 certificates make 120 pictures, of which the last has position
        // 119.
        await page.locator('.picture-row img').nth(119).waitFor()
      }),
    }
  })

/** 2,000 mines of which a day's report can be read: chosen one by one or all together, with a row for each. */
export const measureGasReport = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', large: true }, async (page) => {
    const cells = page.locator('.van-cell')
    const home = await longestPause(page, async () => {
      await openScreen(page, '/runReport/Index')
      await cells.nth(3).waitFor()
    })
    await page.getByLabel('筛选').click()
    const picker = await longestPause(page, async () => {
      await page.getByText('选择煤矿').click()
      // `cells` looks through the whole page, so the wait asks for more cells than the 4 that were
      // enough for the screen before.
      await cells.nth(20).waitFor()
      // Nothing waits for the filtered list; its work is counted through the time that
      // `longestPause` adds after the step.
      await page.getByLabel('煤矿名称').fill('宏发')
    })
    // Leaves the list of mines, since the next button is on the screen it was opened from.
    await page.goBack()
    const ticks = await longestPause(page, async () => {
      await page.getByRole('button', { name: '查看多家煤矿日报表' }).click()
      await page.getByRole('button', { name: '全选' }).click()
    })
    const rows = await longestPause(page, async () => {
      await page.getByRole('button', { name: '确定' }).click()
      await page.locator('.report-table .second').first().waitFor()
      await scrollToEnd(page)
    })
    return { home, picker, ticks, rows }
  })

/** How much 1,000 mines use the app, in one answer. */
export const measureRanking = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, (page) =>
    longestPause(page, async () => {
      await openScreen(page, '/usedRank/index')
      await page.locator('.ranking b').first().waitFor()
      await scrollOn(page)
    }),
  )

/** All sensors of a large mine, each with what it read in the last day. */
export const measureSensors = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    await openScreen(page, '/safe/index')
    const rows = page.locator('.sensor-row')
    await rows.first().waitFor()
    return longestPause(page, async () => {
      // `isVisible` answers at once, which keeps the loop turning until the text is shown. It
      // accepts one match at most, so the text may stand only once on the page.
      while (!(await page.getByText('没有更多了').isVisible())) {
        await page.mouse.move(200, 600)
        await page.mouse.wheel(0, 1500)
        await page.waitForTimeout(60)
      }
    })
  })

/** The 2,000 mines of a region, a hundred pages long. */
export const measureMines = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', large: true }, async (page) => {
    await openScreen(page, '/safeMonitor/list')
    // The first page is loaded before measuring, so only the way through the others counts.
    await page.locator('.vx-list-view').first().waitFor()
    return longestPause(page, () => scrollToEnd(page))
  })

/** The 900 cameras of a mine, whose pictures load as they come near the screen. */
export const measureCameras = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    const cards = page.locator('.camera-card')
    // A set, so a picture that is asked for twice counts once. The listener is added before the
    // screen opens, or the first requests would be missed.
    const pictures = new Set<string>()
    page.on('request', (request) => request.url().includes('/camera/') && pictures.add(request.url()))
    const open = await longestPause(page, async () => {
      await openScreen(page, '/industrialVideo/index')
      await cards.first().waitFor()
      await page.waitForLoadState('networkidle')
    })
    // Read before the scrolling starts: the `pictures` in the result are those that opening alone
    // has asked for, not those of all 900 cameras.
    const first = pictures.size
    const scroll = await longestPause(page, async () => {
      while ((await cards.count()) < 900) {
        await page.mouse.move(200, 600)
        await page.mouse.wheel(0, 3000)
        await page.waitForTimeout(30)
      }
    })
    return { open, pictures: first, scroll }
  })

/** 195 events that are done, each with a clip of how it began, and how many of those a phone has in hand at a time. */
export const measureEvents = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    const clips = page.locator('.event-clip video')
    const open = await longestPause(page, async () => {
      await openScreen(page, '/hd/quickDisposal')
      await clips.first().waitFor()
    })
    await page.getByRole('tab', { name: '已处置' }).click()
    // The highest number of clips found in the document at one time, looked at after each turn of
    // the wheel. It shows whether clips are let go again: if the list kept them all, it would grow
    // towards the number of events.
    let most = 0
    const scroll = await longestPause(page, async () => {
      while (!(await page.locator('.van-list__finished-text').count())) {
        await page.mouse.move(200, 600)
        await page.mouse.wheel(0, 1500)
        await page.waitForTimeout(60)
        most = Math.max(most, await clips.count())
      }
    })
    return { open, scroll, clips: most }
  })

/** 60 watched cameras, of which those near the screen play, scrolled through to the last. */
export const measureDispatch = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    const open = await longestPause(page, async () => {
      await openScreen(page, '/hd/home')
      await page.locator('.point-card video').first().waitFor()
    })
    // Like `most` in `measureEvents`, a highest count and not a time; it takes in each `video` on
    // the page, in a card or not.
    let players = 0
    const scroll = await longestPause(page, async () => {
      while (!(await page.locator('.van-list__finished-text').count())) {
        await page.mouse.move(200, 600)
        await page.mouse.wheel(0, 900)
        await page.waitForTimeout(200)
        players = Math.max(players, await page.locator('video').count())
      }
    })
    return { open, scroll, players }
  })

/** How good the data of 2,000 mines are, which come in one answer; and the way back to the last of them. */
export const measureQuality = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', large: true }, async (page) => {
    const rows = page.locator('.vx-list-view')
    return {
      open: await longestPause(page, async () => {
        await openScreen(page, '/dataQualityCenter/detail')
        await rows.first().waitFor()
      }),
      scroll: await longestPause(page, async () => {
        // 100 turns of 3,000 pixels make 300,000, which is enough for 2,000 rows as long as
        // they're about 150 pixels high or less.
        for (let step = 0; step < 100; step++) {
          await page.mouse.move(200, 600)
          await page.mouse.wheel(0, 3000)
          await page.waitForTimeout(30)
        }
      }),
      back: await longestPause(page, async () => {
        await page.getByLabel('搜索煤矿').click()
        await page.getByPlaceholder('输入煤矿名称').waitFor()
        await page.goBack()
        await rows.last().waitFor()
      }),
    }
  })

/** The accidents of 2,000 mines, 200 pages long; and the way back to the last mine from its records. */
export const measureAccidents = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', large: true }, async (page) => {
    const rows = page.locator('.vx-list-view')
    await openScreen(page, '/accidentNew/index?current=1')
    await rows.first().waitFor()
    const scroll = await longestPause(page, () => scrollToEnd(page))
    // Kept from before the visit, because `rows.last()` means whichever row is last at the time
    // and would also accept a list that has come back with its first page only. The name must
    // occur in a single row, as the wait below refuses several.
    const name = (await rows.last().locator('h3').textContent()) ?? ''
    return {
      scroll,
      back: await longestPause(page, async () => {
        await rows.last().click()
        // There were none at the last.
        await page.locator('.vx-no-result').waitFor()
        await page.goBack()
        await rows.filter({ hasText: name }).waitFor()
      }),
    }
  })

/** One sensor for 15 days, with its limits: 130,000 readings. */
export const measureRegionCurve = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'center', name: '周建国', large: true }, async (page) => {
    // Taken once, so that both days are reckoned from the same moment even around midnight.
    const end = new Date()
    // A day has 86,400,000 ms, and the first ten characters of the ISO text are the date in UTC.
    // `day(15)` and `day(0)` with the same hour are thus exactly 15 days apart.
    const day = (days: number) => new Date(Number(end) - days * 86_400_000).toISOString().slice(0, 10)
    const data = {
      stransducers: '53910101|01|A01|M001',
      startTime: `${day(15)} 08:00:00`,
      endTime: `${day(0)} 08:00:00`,
    }
    return longestPause(page, async () => {
      // The data travel as JSON inside the hash, and are encoded so that quotes and bars don't
      // break the address.
      await openScreen(page, `/safeMonitor/chart?data=${encodeURIComponent(JSON.stringify(data))}`)
      await page.locator('.curve canvas').waitFor({ timeout: 60_000 })
      // The canvas is there before its curve is, so the drawing itself needs this time to be
      // counted.
      await page.waitForTimeout(1500)
    })
  })

/** The people of a month, counted every five minutes: 8,600 points. */
export const measurePeople = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    // Has to match one canvas only: both `waitFor` and the `boundingBox` in `zoomOn` throw on
    // several.
    const chart = page.locator('.charts-base canvas')
    return {
      draw: await longestPause(page, async () => {
        await openScreen(page, '/people/PeopleTrend')
        await chart.waitFor()
        await page.waitForTimeout(1500)
      }),
      zoom: await longestPause(page, () => zoomOn(page, chart)),
    }
  })

/** Six sensors with a reading every ten seconds for three days: 155,000 points. */
export const measureCurves = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    await openScreen(page, '/mineAlarmCenter/Chart')
    const chart = page.locator('.curve canvas')
    await page.getByText('多曲线关联分析').click()
    await page.getByRole('button', { name: '取消', exact: true }).click()
    // The first six sensors are ticked one after another outside the measurement; loading and
    // drawing begin with the button that `draw` presses.
    for (const place of Array.from({ length: 6 }, (_, index) => index)) {
      await page.locator('.sensor-picker').getByRole('checkbox').nth(place).click()
    }
    return {
      draw: await longestPause(page, async () => {
        await page.getByRole('button', { name: '确定', exact: true }).click()
        await chart.waitFor()
        await page.waitForLoadState('networkidle')
        await page.waitForTimeout(3000)
      }),
      zoom: await longestPause(page, () => zoomOn(page, chart)),
    }
  })

/** A machine with 400 values, all of them scrolled to and polled; and one of them for a day, with a reading a second. */
export const measureMachine = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    // Stretches the time that the page asks for to a whole day: the end stays, and the start is
    // set to 24 hours before it.
    await page.route('**/get_real?*', (route) => {
      const url = new URL(route.request().url())
      // The text is read as if it were UTC and written back as UTC below, so the time zone of this
      // machine cancels out: an end at 10:00:00 gives a start at 10:00:00 the day before. The
      // request must carry `endtime`, or there would be no valid date to write.
      const end = Date.parse(`${url.searchParams.get('endtime')?.replace(' ', 'T')}Z`)
      const start = new Date(end - 86_400_000).toISOString().slice(0, 19).replace('T', ' ')
      url.searchParams.set('starttime', start)
      return route.continue({ url: String(url) })
    })
    const machine = { ID: '53910101211', ThemeID: '5391010121', Name: '1号主通风机', Flags: ['F1'] }
    await openScreen(
      page,
      `/keyEquipment/RealTimeMonitoring?data=${encodeURIComponent(JSON.stringify({ dataItem: machine }))}`,
    )
    // The order of the steps matters: scrolling to the end brings in all 400 values, and only then
    // can `poll` see a request with `per=400`. That wait ends as the response arrives, and what
    // the page does with it falls into the time that `longestPause` adds.
    const values = page.locator('button.row-cells')
    await values.first().waitFor()
    return {
      scroll: await longestPause(page, () => scrollToEnd(page)),
      poll: await longestPause(page, () => page.waitForResponse(/per=400/, { timeout: 40_000 })),
      draw: await longestPause(page, async () => {
        await values.last().click()
        await page.locator('.charts-base canvas').waitFor({ timeout: 60_000 })
        await page.waitForTimeout(1500)
      }),
    }
  })

/** Once a map has all its parts. */
async function untilStill(page: Page) {
  // This passes at once if the element isn't there. After opening a map, callers therefore wait
  // for it to appear first; otherwise the map would count as still before it had begun.
  await page.locator('.state').waitFor({ state: 'detached' })
  await page.waitForTimeout(1000)
}

/**
 * One picture for all requests, whatever size they ask for; `sendPictures` turns the text into
 * bytes for each answer.
 */
const PICTURE = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg=='

/** A map server sends pictures; that of the samples sends drawings, which the page would have to draw itself. */
const sendPictures = (page: Page) =>
  page.route('**/geoserver/**', (route) =>
    route.fulfill({ contentType: 'image/png', body: Buffer.from(PICTURE, 'base64') }),
  )

/** A seam with 300 roadways, 300 waters and 200 drill sites of 10 holes each. */
export const measureSurvey = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    // Before the screen opens, so that its very first requests are answered here and don't reach
    // the server.
    await sendPictures(page)
    return {
      build: await longestPause(page, async () => {
        await openScreen(page, '/ts/survey/gis')
        await page.locator('.state').waitFor()
        await untilStill(page)
      }),
      tap: await longestPause(page, async () => {
        // The tap needs the map that `build` has drawn, and `open` needs the tag that this tap
        // brings up.
        await page.locator('.site-list button').nth(3).click()
        await page.locator('.site-tag').waitFor()
        await untilStill(page)
      }),
      open: await longestPause(page, async () => {
        await page.locator('.site-tag').click()
        await page.locator('.site-popup canvas').first().waitFor()
        await untilStill(page)
      }),
    }
  })

/** Ten roadways with 2,000 boreholes of three segments each. */
export const measureGasMap = (browser: Browser, output: string) =>
  onSlowPhone(browser, output, { edition: 'mine', name: '陈永福', large: true }, async (page) => {
    await sendPictures(page)
    // The pause after each click keeps the steps apart, so that the map can begin to answer one
    // before the next comes.
    const press = async (name: string, times: number) => {
      for (let time = 0; time < times; time++) {
        await page.getByLabel(name).click()
        await page.waitForTimeout(300)
      }
    }
    return {
      draw: await longestPause(page, async () => {
        await openScreen(page, '/gasCondition/index')
        await page.locator('.state').waitFor()
        await untilStill(page)
      }),
      drag: await longestPause(page, async () => {
        // Both drags begin at (200, 400). The first ends at (350, 500), as 200 + 15 × 10 and 400 +
        // 10 × 10, and the second at (50, 300), so the movements cancel each other out and stay
        // within the viewport.
        for (const way of [1, -1]) {
          await page.mouse.move(200, 400)
          await page.mouse.down()
          for (let step = 1; step <= 10; step++) await page.mouse.move(200 + 15 * way * step, 400 + 10 * way * step)
          await page.mouse.up()
          await page.waitForTimeout(500)
        }
      }),
      zoom: await longestPause(page, async () => {
        // As many steps closer as away again, with a last wait for the parts that the final step
        // has called for.
        await press('放大', 4)
        await press('缩小', 4)
        await untilStill(page)
      }),
    }
  })
