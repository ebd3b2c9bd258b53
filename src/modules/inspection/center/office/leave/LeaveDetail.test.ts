/*
 * Checks which department the detail screen of a leave names, depending on whose leave it is.
 * Somebody else's takes it from the answer, or shows "--" where the answer has none.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, expect, it } from 'vitest'
import { router } from '@/common/router/router'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../../backend/services'
import LeaveDetail from './LeaveDetail.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  await signInForTest('林晓梅')
})

it.each([
  [
    'somebody else’s, with his department',
    '&name=true',
    { userName: '何志强', deptName: '青石县执法二组' },
    '青石县执法二组',
  ],
  ['somebody else’s without one', '&name=true', { userName: '何志强' }, '--'],
  ['the reader’s own', '', { userName: '林晓梅' }, '安全监察科'],
])('names where the applicant of a leave works: %s', async (_, from, leave, department) => {
  // The answer for the reader's own leave has no department either, so "安全监察科" must come from
  // elsewhere than this answer.
  answer(services, '/slenLeave/901', { code: 0, data: leave })
  // In these cases `name=true` is what tells somebody else's leave from the reader's own.
  await router.push(`/slenc/approve/detail?id=901&type=2${from}`)
  const detail = mount(LeaveDetail, { global: { plugins: [router] } })
  await expect.poll(() => detail.text()).toContain(`所在机构${department}`)
})
