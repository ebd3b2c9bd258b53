/*
 * Checks that a change of region drops the search filter of the mine list. The spy on the api lets
 * calls through, so the test services answer them while the test reads the queries.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { useLogicOrg } from '@/modules/account/store'
import MineSearch from '@/modules/basicInfo/shared/MineSearch.vue'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import { mineDocRecordApi } from './api'
import MineDocList from './MineDocList.vue'

it('lists all mines of another region, whatever was searched for in the one before', async () => {
  await startForTest('center')
  keepScreens()
  await signInForTest('周建国')
  const ask = vi.spyOn(mineDocRecordApi, 'getRecordAllVo')
  const screen = mount(MineDocList, {
    props: { searching: true },
    global: { plugins: [router], stubs: { MineSearch: true, IndexedList: true } },
  })
  // The search form is a stub, so the test sends its event itself.
  screen.getComponent(MineSearch).vm.$emit('search', { csMineName: '宏远' })
  await flushPromises()
  expect(ask).toHaveBeenLastCalledWith(expect.objectContaining({ csMineName: '宏远', logicOrgId: '9000' }))

  const { orgConfig, SET_LOGIC_ORG_CONFIG } = useLogicOrg()
  SET_LOGIC_ORG_CONFIG({ ...orgConfig, logicOrgRootId: '9001' })
  await flushPromises()
  // Unlike the check above, this one names the whole query, so a `csMineName` left from the search
  // would make it fail.
  expect(ask).toHaveBeenLastCalledWith({ logicOrgId: '9001', logicTreeCode: '5391' })
  screen.unmount()
})
