/*
 * Reads colours out of the stylesheet's text and checks that each text colour stands out enough
 * from both backgrounds.
 */
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

const tokens = readFileSync('src/styles/tokens.css', 'utf8')
/**
 * A colour that is missing or not written with six digits gives '', which turns into NaN in
 * `brightness` and fails the test.
 */
const colour = (name: string) => tokens.match(new RegExp(`--${name}: #(\\w{6});`))?.[1] ?? ''

function brightness(name: string) {
  const [red = 0, green = 0, blue = 0] = [0, 2, 4]
    .map((at) => Number.parseInt(colour(name).slice(at, at + 2), 16) / 255)
    .map((part) => (part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4))
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** How far apart two colours are for the eye, from 1 to 21. */
function contrast(...names: [string, string]) {
  // Sorting makes the order of the names irrelevant: black and white give 1.05 / 0.05 = 21 either
  // way.
  const [dark = 0, bright = 0] = names.map(brightness).sort((a, b) => a - b)
  return (bright + 0.05) / (dark + 0.05)
}

test.each(['ink', 'ink-soft', 'ink-faint', 'accent-strong', 'good', 'warn', 'danger'])(
  '%s can be read in bad light',
  (text) => {
    for (const ground of ['card', 'ground']) expect(contrast(text, ground), ground).toBeGreaterThanOrEqual(4.5)
  },
)
