/*
 * Mounts the writ screens against answers set by each test and checks what the mine reads and
 * sends. The services, the login and the route are set up once and shared by all tests.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { router } from '@/common/router/router'
import { dbLocal } from '@/common/storage/moduleDb'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import { mineInspection } from '../module'
import WbjcFieldRecord from './WbjcFieldRecord.vue'
import WbjcInstruction from './WbjcInstruction.vue'
import WbjcNotification from './WbjcNotification.vue'

let services: Services
// The address carries an open state and the right as text, which is what `mayConfirm` needs.
// Without them the test that confirms a record would have no ground to do so.
beforeAll(async () => {
  services = await startForTest()
  await signInForTest()
  await router.push('/wbjc/index?id=7&confirmStatus=1&permission=true')
})

/**
 * Sets the answer before mounting, then waits for the label of the writ's number, so that no test
 * reads the screen before its data is there.
 */
async function open(screen: Component, data: object) {
  answer(services, '/vx-slen-c/', { code: 0, data })
  const shown = mount(screen, { global: { plugins: [router] } })
  await vi.waitFor(() => expect(shown.text()).toContain('文书编号'))
  return shown
}

// The group "old" is in no dictionary, so the item must show under its own `itemContent`. The
// click unfolds the group, since its dangers are checked after it.
it('shows the mine every danger of a record, also at an item that no dictionary names', async () => {
  const dangers = [{ question: '风筒破损', hiddenTrouble: '1' }]
  const planItemList = [{ groupId: 'old', itemContent: '局部通风', actuality: '1', slenCheckUpOnsiteItems: dangers }]
  const record = await open(WbjcFieldRecord, { planItemList })
  await record.get('.van-collapse-item__title').trigger('click')
  expect(record.text()).toMatch(/局部通风.*重大.*风筒破损/)
})

// The address says 7 and the record says 9, so `bookId=9` proves that the record's id is sent.
it('confirms a record by its own id', async () => {
  const record = await open(WbjcFieldRecord, { id: '9' })
  await record.get('.vx-button-group button').trigger('click')
  const { mock } = vi.mocked(services.app.fetch)
  await vi.waitFor(() => expect(mock.lastCall?.[0].url).toMatch(/confirmBook\?.*bookId=9/))
})

// Seven dangers, the first without a number, must read as 7 in all. Their empty contents must not
// show as "null", and the comma that ends `reviewOrg` must be gone.
it('reads an order to the mine as it was written, and how many dangers it has beside the first', async () => {
  const accidentList = [null, 2, 3, 4, 5, 6, 7].map((indexNum) => ({ indexNum, accidentContent: null }))
  const bodies = { reviewOrg: '云岭省人民政府,', litigationOrg: '青石县人民法院' }
  const order = await open(WbjcInstruction, { accidentList, ...bodies })
  expect(order.text()).toContain('5 - \n全部7个')
  expect(order.text()).not.toContain('null')
  expect(order.text()).toContain('云岭省人民政府行政诉讼机构青石县人民法院')
})

// Emptying the stored dictionaries forces a new request, which is refused at first. The refusal
// must be lifted before the click, or asking again would fail too.
it('shows no decision without its legal basis, and asks for it again', async () => {
  dbLocal(mineInspection).dbSet('DICT', {})
  const refusal = answer(services, '/getAllDictData', { code: 1, msg: '繁忙' })
  const decision = mount(WbjcNotification, { global: { plugins: [router] } })
  await expect.poll(() => decision.text()).toContain('加载字典失败')
  refusal.mockRestore()
  answer(services, '/getSlenHdById', { code: 0, data: { legalList: [{ accidentId: '1' }] } })
  await decision.get('.vx-no-result button').trigger('click')
  await expect.poll(() => decision.text()).toMatch(/法律依据.*煤矿/)
})
