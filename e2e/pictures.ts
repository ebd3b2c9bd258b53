import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import type { Page } from '@playwright/test'
import type { Look } from './tour'

/** The folder for pictures, where any are wanted. */
export const pictures = process.env.TOUR_PICTURES

/** Fields and paths of screens; without any, all are meant. */
const asked = process.env.TOUR_SCREENS?.split(' ').filter(Boolean) ?? []
export const isAsked = ({ path, field }: { path: string; field: string }) =>
  !asked.length || asked.includes(field) || asked.includes(path)

/** Where the picture of a screen lies in the folder. */
export const pictureOf = (edition: string, { field, screen }: Pick<Look, 'field' | 'screen'>) =>
  join(edition, field, `${screen.slice(1).replace(/[/ ]/g, '-')}.png`)

const BETWEEN_PICTURES = 100
/** A video never stands still. */
const LONGEST_DRAWING = 4000

/** Resolves once what is drawn bit by bit, such as a curve, is complete: two pictures in a row are the same. */
async function takeFinished(page: Page) {
  const take = () => page.screenshot({ style: '#__vconsole { display: none }' })
  const end = Date.now() + LONGEST_DRAWING
  let picture = await take()
  let before: Buffer
  do {
    before = picture
    await wait(BETWEEN_PICTURES)
    picture = await take()
  } while (!picture.equals(before) && Date.now() < end)
  return picture
}

export async function* photographed(looks: AsyncIterable<Look>, page: Page, edition: string) {
  for await (const look of looks) {
    const file = join(pictures ?? '', pictureOf(edition, look))
    await page.locator('.van-toast').waitFor({ state: 'hidden' })
    mkdirSync(dirname(file), { recursive: true })
    writeFileSync(file, await takeFinished(page))
    yield look
  }
}
