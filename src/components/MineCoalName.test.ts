/*
 * Checks that the mine's name shows in the center edition only.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { runAs } from '@/common/config/editions'
import { connect, type Session } from '@/common/session'
import MineCoalName from './MineCoalName.vue'

it.each([
  ['center', '宏远煤矿'],
  ['mine', ''],
] as const)('in the %s edition reads "%s"', (edition, text) => {
  runAs(edition)
  // The session has the name both times, so the edition alone empties the text.
  connect({ session: { mineName: '宏远煤矿' } as Session })
  expect(mount(MineCoalName).text()).toBe(text)
})
