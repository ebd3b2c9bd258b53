/*
 * Checks which "<" become text and which stay as markup for the sanitizer to judge.
 */
import { expect, it } from 'vitest'
import { escapeSigns } from './cleanHtml'

// In "0<x<y>z" the part "<y>" has the form of a tag, but no element is called y, so its "<" is
// escaped and its ">" stays.
it.each([
  ['风速v<vmin', '风速v&lt;vmin'],
  ['0<x<y>z', '0&lt;x&lt;y>z'],
  ['CH4<p 且 CO>q', 'CH4&lt;p 且 CO>q'],
  ['<p style="color: red">x<y<br/></p>', '<p style="color: red">x&lt;y<br/></p>'],
])('tells the signs of %s from its tags', (text, escaped) => {
  expect(escapeSigns(text)).toBe(escaped)
})

it.each(['<img src=x onerror=alert("1")>', '<svg/onload=alert(1)>', "<a title='<'>", '<o:p></o:p>', '<!-- -->'])(
  'leaves the markup %s to be dropped',
  (markup) => {
    expect(escapeSigns(markup)).toBe(markup)
  },
)

it('looks up names that no browser knows much faster than a parser would', () => {
  // Every name differs, so no lookup can profit from an earlier one. The parser gets only half of
  // them and must still take longer.
  const names = Array.from({ length: 12_000 }, (_, place) => `<x${place}>`)
  const timeOf = (run: () => unknown) => {
    const start = performance.now()
    run()
    return performance.now() - start
  }
  const parsing = timeOf(() => names.slice(6000).map((name) => new DOMParser().parseFromString(name, 'text/html')))
  expect(timeOf(() => escapeSigns(names.join('')))).toBeLessThan(parsing)
})
