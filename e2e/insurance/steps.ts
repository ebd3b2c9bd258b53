/*
 * Imitates a finger and a file choice: one helper draws a stroke on the page's canvas with touch
 * events, the other puts a picture from docs into the file input.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'

/** One stroke of a finger across the pad. */
export async function sign(page: Page) {
  const pad = page.locator('canvas')
  // Without a box the stroke starts at 40/80 of the page.
  const { x, y } = (await pad.boundingBox()) ?? { x: 0, y: 0 }
  const at = (step: number) => ({ touches: [{ identifier: 0, clientX: x + 40 + step, clientY: y + 80 + step }] })
  await pad.dispatchEvent('touchstart', at(0))
  for (const step of [20, 60, 120]) await pad.dispatchEvent('touchmove', at(step))
  await pad.dispatchEvent('touchend', { touches: [] })
}

export const addPhoto = (page: Page) =>
  page
    .locator('input[type=file]')
    .setInputFiles({ name: '工作面.png', mimeType: 'image/png', buffer: readFileSync('docs/app.png') })
