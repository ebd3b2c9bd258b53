/*
 * Mounts the card with a single cell that has a path, and clicks it. Only the count 3 emits
 * `open`; 0 and a missing count, shown as "--", lead nowhere.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import ReportCard from './ReportCard.vue'

it.each([
  [3, '3', true],
  [0, '0', false],
  [null, '--', false],
])('shows a count of %s as "%s", which leads to its list: %s', async (count, text, leads) => {
  const section = { title: '青石县检查组', cells: [{ name: '检查次数', count, path: '/slenc/document/index' }] }
  const card = mount(ReportCard, { props: { section, tag: '执法检查', columns: 4 } })
  expect(card.get('strong').text()).toBe(text)
  await card.get('button').trigger('click')
  expect(Boolean(card.emitted('open'))).toBe(leads)
})
