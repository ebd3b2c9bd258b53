/*
 * Mounts the design screens against the test services and checks paging, the words for statuses,
 * the search request and who may decide again. The services start once and the user signs in once
 * for all tests; a test that needs its own data has answer replace the reply to a path before it
 * mounts the screen. Screens load by themselves, so their tests poll for the outcome, while the
 * approval bar gets its entries through its props.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { router } from '@/common/router/router'
import RecordCard from '@/components/lists/RecordCard.vue'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import ApprovalBar from '../approvals/ApprovalBar.vue'
import ApprovalSheet from '../approvals/ApprovalSheet.vue'
import { designApproval, designChangeApproval } from '../approvals/approvals'
import DesignList from './DesignList.vue'
import DesignResults from './DesignResults.vue'

let services: Services

beforeAll(async () => {
  services = await startForTest()
  keepScreens()
  await signInForTest('王大勇')
})
// The function returned here runs after each test, so a mocked user agent doesn't reach the next
// one.
beforeEach(() => () => vi.restoreAllMocks())

const open = (screen: Component) => mount(screen, { global: { plugins: [router] } })

it('shows a design that waits for the user once, and ends when all have come', async () => {
  const list = open(DesignList)
  const cards = () => list.findAllComponents(RecordCard)
  await expect.poll(() => cards().length).toBe(11)
  await list.get('footer button').trigger('click')
  await expect.poll(() => cards().length).toBe(14)
  expect(list.get('footer').text()).toBe('已加载全部数据')
  // The three waiting designs lead and the other 11 follow; one shown twice would upset this order
  // or the count of 14.
  expect(cards().map((card) => card.text().includes('待审批'))).toEqual([true, true, true, ...Array(11).fill(false)])
})

const ANDROID_5 = 'Mozilla/5.0 (Linux; Android 5.1.1; X7 Build/LMY47V)'

it.each<[string, Component, string, string[]]>([
  ['the list', DesignList, '', ['撤回', '变更中', '已上报']],
  ['the results', DesignResults, '', ['撤回', '', '已上报']],
  ['the results on an old phone', DesignResults, ANDROID_5, ['撤回', '变更中', '']],
])('says in %s how designs stand', async (_, screen, phone, words) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(phone)
  const stands = ['Revoke', 'AlterDesign', 'Uploaded']
  const list = stands.map((status, id) => ({ id, status, report: [{ fileUrl: '/files/1.pdf' }] }))
  answer(services, '/tunneldesign?', { statusCode: 200, data: { totalCount: '3', list } })
  const shown = open(screen)
  // The empty match at the end gives '' for a card without any of these words, where exec would
  // otherwise find nothing and the comparison would see undefined.
  const known = /未开始审批|审批中|已审批|拒绝|撤回|已上报|变更中|$/
  // Looks at the last three cards, since designs that wait for the user may come before those of
  // the mocked reply.
  const texts = () =>
    shown
      .findAllComponents(RecordCard)
      .slice(-3)
      .map((card) => known.exec(card.text())?.[0])
  await expect.poll(texts).toEqual(words)
})

it('searches for a face under both of its names', async () => {
  await router.replace({ path: '/ts/designSearchResult', query: { year: '2026', workName: '3105', status: '' } })
  const requests = answer(services, '/tunneldesign?', { statusCode: 200, data: null })
  const results = open(DesignResults)
  await expect.poll(() => results.text()).toContain('当前没有找到您要查询的结果')
  // Keeps what follows the paging. A request without that part gives undefined, which the filter
  // below drops.
  const searches = requests.mock.calls.map(([{ url }]) => url.split('&pageSize=10&')[1])
  expect(searches.filter(Boolean)).toEqual(['year=2026&workName=3105&id=3105&status=&orgCode='])
})

it.each([
  ['a design once', designApproval, false],
  ['a change as often as he is asked', designChangeApproval, true],
])('lets whoever is asked decide on %s', async (_, approval, after) => {
  localStorage.setItem('KEY_USERID', '7')
  const entries = async () => [{ userId: 7, approvedStatus: 'Approving' }]
  const record = { id: 1, status: 'Approving' }
  const bar = mount(ApprovalBar, { props: { approval: { ...approval, entries }, record } })
  await flushPromises()
  expect(bar.text()).toContain('不通过')

  // Plays a decision and then a reloaded record that still waits for the user. designApproval has
  // onlyOnce and keeps its buttons hidden, while designChangeApproval lacks it and offers them
  // again.
  bar.getComponent(ApprovalSheet).vm.$emit('decided')
  await bar.setProps({ record: { ...record } })
  await flushPromises()
  expect(bar.text().includes('不通过')).toBe(after)
})
