/*
 * Checks that cleanStyle keeps plain styling unchanged and disables what would load a file,
 * escaped or not.
 */
import { expect, it } from 'vitest'
import { cleanStyle } from './cleanNotice'

it('keeps what a style looks like', () => {
  const style = 'td { color: #c00; background: linear-gradient(red, blue); font-family: "SimSun" } .curl(a) {}'
  expect(cleanStyle(style)).toBe(style)
})

// Backslashes go first: u\rl( becomes url( and then none(, while u\72l( becomes u72l(, which names
// no function.
it.each([
  '@import "//a.example/a.css";',
  '@\\69mport "//a.example/a.css";',
  'background: URL(//a.example/a.png)',
  'background: u\\72l("//a.example/a.png")',
  'background: u\\rl("//a.example/a.png")',
  'background: -webkit-image-set("//a.example/a.png" 1x)',
  'src:url(//a.example/a.woff)',
])('lets %s load nothing', (style) => {
  expect(cleanStyle(style)).not.toMatch(/@import|url\(|image-set\(/i)
})
