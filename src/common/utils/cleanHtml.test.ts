import { expect, it } from 'vitest'
import { escapeSigns } from './cleanHtml'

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
