/*
 * Checks that the state decides the verdict which a reviewed danger shows. In the third case
 * `refuse` is missing, and the danger still reads as refused because it is among the refused ones.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { ACCEPTED, REFUSED } from './buckets'
import DangerReport from './DangerReport.vue'

it.each([
  [ACCEPTED, undefined, '验收通过'],
  [REFUSED, 'true', '验收不通过'],
  [REFUSED, undefined, '验收不通过'],
])('a danger among "%s" with a verdict of %s reads "%s"', (state, refuse, verdict) => {
  const danger = { id: '1', refuse }
  const report = mount(DangerReport, {
    props: { danger, state, rectified: true, fileBase: '', reviewed: true, reviewer: '执法人员' },
  })
  expect(report.text()).toContain(`隐患验收意见${verdict}`)
})
