import { expect, type Locator } from '@playwright/test'

/** Scrolls on until a list has come to this row. */
export async function scrollTo(row: Locator) {
  await expect(async () => {
    await row.page().mouse.wheel(0, 3000)
    expect(await row.count()).toBeGreaterThan(0)
  }).toPass({ intervals: [50] })
  await row.scrollIntoViewIfNeeded()
}

export const topOf = async (row: Locator) => Math.round((await row.boundingBox())?.y ?? Number.NaN)

/**
 * Taps a row, or a part of it, and answers how far down the screen it stood at that moment: as long as more rows are on
 * their way, the tap may have to wait, and the list goes on moving.
 */
export async function tapRow(row: Locator, part = row) {
  const tapped = await row.evaluateHandle((element) => {
    const at = { top: Number.NaN }
    const note = () => Object.assign(at, { top: Math.round(element.getBoundingClientRect().top) })
    element.addEventListener('click', note, { capture: true, once: true })
    return at
  })
  await part.click()
  return tapped.evaluate(({ top }) => top)
}
