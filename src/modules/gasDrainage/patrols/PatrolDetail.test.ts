/*
 * Mounts the patrol detail over a stubbed answer and checks the wording of each hole's result and
 * whether its row can be pressed.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { startForTest } from '@/testing'
import { gasApi } from '../api'
import PatrolDetail from './PatrolDetail.vue'

it('takes no hole for a normal one unless the patrol has said so', async () => {
  await startForTest()
  // The index gives the holes the numbers 1 to 4, which lead each row's text, so '2异常' is the hole
  // that reads 'Leaking'.
  const holes = ['Normal', 'Leaking', '', null].map((result, index) => ({ holeNo: index + 1, result }))
  vi.spyOn(gasApi, 'getInspectionAllDetail').mockResolvedValue({
    data: { data: [{ drillSite: '1#', holes }] },
  } as never)
  const detail = mount(PatrolDetail, { global: { plugins: [router] } })
  await flushPromises()
  const rows = detail.findAll('.folding-panels button')
  expect(rows.map((row) => [row.text(), row.attributes('disabled') === undefined])).toEqual([
    ['1正常', false],
    ['2异常', true],
    ['3异常', true],
    ['4异常', true],
  ])
})
