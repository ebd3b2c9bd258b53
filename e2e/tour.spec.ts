import { setTimeout as wait } from 'node:timers/promises'
import type { Page } from '@playwright/test'
import { dayText } from '../backend/clock'
import { refuse } from '../backend/service'
import { createServices } from '../backend/services'
import { expect, logIn, phoneOf, type Running, test } from './app'
import { otherTypes, withGaps, withMarkup } from './badDays'
import { isAsked, photographed, pictures } from './pictures'
import { guide, type Look, setClock, tellMore } from './tour'

const HALF_PAST_NINE = Date.parse(`${dayText(Date.now())}T09:30:00+08:00`)
/** Charts and documents are drawn as time goes on: it stands still only where no picture is taken. */
const clock = { stoppedAt: pictures ? undefined : HALF_PAST_NINE, ahead: HALF_PAST_NINE - Date.now() }
const world = { now: () => new Date(clock.stoppedAt ?? Date.now() + clock.ahead) }

interface Spoiling {
  /** What becomes of every answer. */
  spoil: (answer: unknown, address: string) => unknown
  status?: number
}

const HOLLOW = /undefined|null|NaN|Invalid/i
/** Also a zero, unless it is a part of a date, a decimal or "0/300", or counts what the user has ticked himself. */
const NOTHING = /暂无(?!法|地图)|^没有|^找不到|(?<![\d.:/-]|已选择 )0(?![\d.:/-])/

/** A mine's register of risks is merely empty when its counts come with code 1. */
const refusal = (_: unknown, address: string) => ({
  ...refuse('系统维护中'),
  ...(address.includes('/systemInfo/statistics') && { code: 500 }),
})

/** The service of the machines tells its two kinds of answers apart by the type of their code. */
const otherTypesOf = (answer: unknown, address: string) => {
  const spoilt = otherTypes(answer)
  if (!address.includes('/keyEquipmentMine_host_java/')) return spoilt
  return { ...(spoilt as object), code: (answer as { code: unknown }).code }
}

/** On these days nobody could sign in, so they begin behind the login; a screen that doesn't notice says what is `wrong`. */
const badDays: Record<string, Spoiling & { wrong: RegExp }> = {
  'gaps in records': { spoil: withGaps(1), wrong: HOLLOW },
  'empty lists and other gaps': { spoil: withGaps(2), wrong: HOLLOW },
  refusals: { spoil: refusal, wrong: NOTHING },
  'broken services': { spoil: () => refuse('系统维护中'), status: 500, wrong: NOTHING },
}

/** Zeros that come from no service: the stars that the user is about to give, the pages of a document that isn't there. */
const ownZeros: Record<string, string> = { '/platform/pleaseSatisficing': '0', '/slenc/daily/pdf': '1 / 0' }
const isOwnZero = ({ screen }: Look, text: string) => text === ownZeros[screen]

/** Without configuration and tokens there is neither app nor session. */
const ALWAYS_GOOD = /settings\.json|\/loadConfig\/|\/token\b/

function spoilAnswers({ services: { app } }: Running, { spoil, status }: Spoiling) {
  const usual = app.fetch
  app.fetch = async (request, ...rest) => {
    const answer = await usual(request, ...rest)
    const isJson = answer.headers.get('content-type')?.includes('json')
    if (ALWAYS_GOOD.test(request.url) || !(isJson || status)) return answer
    return Response.json(spoil(isJson ? await answer.json() : null, request.url), { status: status ?? answer.status })
  }
}

/** Neither the phone nor the services remember anything. */
async function beginAnew(page: Page, { services: { app } }: Running) {
  const [{ fetch }, afresh] = [app, createServices(world).app]
  app.fetch = (request, ...rest) => (request.url.includes('/services/') ? afresh.fetch : fetch)(request, ...rest)
  await page.goto('./settings.json')
  await page.evaluate(() => {
    localStorage.clear()
    sessionStorage.clear()
  })
}

/** On a busy machine a part of a screen may still be on its way: only what stays is a fault. */
const PATIENCE = 3000

async function lastingFaults(look: Look, faultsOf: (look: Look) => string[]) {
  let faults = faultsOf(look)
  if (!faults.length) return faults
  const areGone = async () => {
    faults = faultsOf(await look.again())
    return !faults.length
  }
  await expect
    .poll(areGone, { timeout: PATIENCE })
    .toBe(true)
    .catch(() => {})
  return faults
}

/** Each with its screen, so that one run tells them all. */
async function faultsOn(looks: AsyncIterable<Look>, faultsOf: (look: Look) => string[]) {
  const faults: string[] = []
  for await (const look of looks)
    faults.push(...(await lastingFaults(look, faultsOf)).map((fault) => `${look.screen}: ${fault}`))
  return faults
}

/** The program's own mistakes, and markup that has run or that only the page's policy has stopped. */
const MISTAKE = /^thrown|\b(Type|Reference|Range|Syntax)Error\b|^error markup/
const mistakesIn = ({ told }: Look) => told.filter((text) => MISTAKE.test(text))

/** What only sends the user on. */
const entries: Record<string, string> = {
  '/alarmCenterCenter/home': '/alarmCenterCenter/index',
  '/alarmCenterMine/mine': '/alarmCenter/mine',
}

/** Shows a page that isn't the app's own, whose words don't count. */
const FRAME = '/reportView/index'

function troublesOnAGoodDay({ screen, path, lines, told }: Look) {
  // What has nothing to show could prove nothing on the bad days: the sample services lack it, or its sample query does.
  const troubles = [
    ...told.filter((text) => /^(thrown|error)/.test(text)),
    ...lines.filter((line) => /^重试|暂无数据/.test(line)),
  ]
  if (!(entries[screen] ?? screen).startsWith(path)) troubles.push(`leads to ${path}`)
  if (!lines.length && screen !== FRAME) troubles.push('is blank')
  return troubles
}

function firstDifference(usual: string[], lines: string[]) {
  const place = [...usual, ...lines].findIndex((_, index) => usual[index] !== lines[index])
  return place < 0 ? [] : [`"${lines[place]}" in place of "${usual[place]}"`]
}

const BETWEEN_LOOKS = 50

/** What all later looks are compared with has to be whole: two looks in a row see the same. */
async function* steady(looks: AsyncIterable<Look>) {
  for await (let look of looks) {
    let before: Look
    do {
      before = look
      await wait(BETWEEN_LOOKS)
      look = await before.again()
    } while (`${look.lines}` !== `${before.lines}`)
    yield look
  }
}

for (const edition of ['mine', 'center'] as const) {
  test.describe(edition, () => {
    const user = phoneOf(edition === 'center' ? '林晓梅' : '陈永福')
    test.use({ edition, world })
    test.beforeEach(async ({ page }) => {
      await page.addInitScript(setClock, clock)
      await page.addInitScript(tellMore)
    })

    test('every screen opens, and shows the same whatever type a number has', async ({ page, app }) => {
      const { everywhere } = guide(page, () => logIn(page, user), isAsked)
      const usual = new Map<string, string[]>()
      const whole = steady(everywhere())
      const screens = pictures ? photographed(whole, page, edition) : whole
      const troubles = await faultsOn(screens, (look) => {
        usual.set(look.screen, look.lines)
        return troublesOnAGoodDay(look)
      })
      expect(troubles).toEqual([])
      if (pictures) return

      await beginAnew(page, app)
      spoilAnswers(app, { spoil: otherTypesOf })
      const faults = await faultsOn(everywhere(), (look) => [
        ...firstDifference(usual.get(look.screen) ?? [], look.lines),
        ...mistakesIn(look),
      ])
      expect(faults).toEqual([])
    })

    test('no screen draws a name as markup', async ({ page, app }) => {
      spoilAnswers(app, { spoil: withMarkup })
      expect(await faultsOn(guide(page, () => logIn(page, user)).everywhere(), mistakesIn)).toEqual([])
    })

    for (const [name, { wrong, ...answers }] of Object.entries(badDays)) {
      test(`no screen is fooled by ${name}`, async ({ page, app }) => {
        const { login, behindLogin } = guide(page, () => logIn(page, user))
        await login()
        spoilAnswers(app, answers)
        const faults = await faultsOn(behindLogin(), (look) => [
          ...[...look.lines, ...look.toasts].filter((text) => wrong.test(text) && !isOwnZero(look, text)),
          ...mistakesIn(look),
        ])
        expect(faults).toEqual([])
      })
    }
  })
}
