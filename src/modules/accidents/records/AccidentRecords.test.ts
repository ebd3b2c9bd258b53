/*
 * Drives the records screen through its search and reads the conditions from the requests it
 * sends. The list is a stub, so the test loads each page itself through the list's `source`. The
 * area and year come from the store and the mine from the address, so both are set before
 * mounting.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import type { PagedList } from '@/components/lists/pagedList'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import { accidentApi } from '../api'
import { accidentDict } from '../dictionaries'
import { accidents } from '../module'
import { useAccident } from '../store'
import AccidentRecords from './AccidentRecords.vue'

it('goes on with the conditions of what it shows until a search is confirmed', async () => {
  await startForTest('center')
  keepScreens()
  await signInForTest('周建国')
  await accidentDict(accidents)
  useAccident().SET_FROM_ONE_PIC_ROUTEER_QUERY({ logicTreeCode: '5391', logicOrgId: '9002', year: '2024' })
  await router.push('/accidentNew/info?accidOrgCode=53910202')

  // One record of 25 leaves more to load after the first page.
  const page = { data: { code: 0, data: { records: [{ accidTime: '2024-05-01 08:00:00' }], total: 25 } } }
  const ask = vi.spyOn(accidentApi, 'getCentAccidentInfoVoPage').mockResolvedValue(page as never)
  const screen = mount(AccidentRecords, {
    global: { plugins: [router], stubs: { PagedList: true, teleport: true } },
  })
  const { source } = screen.getComponent({ name: 'PagedList' }).props() as { source: PagedList<unknown> }
  const tap = async (text: string) => {
    // A text that matches no button taps nothing and raises no error; a wrong label shows only in
    // later expectations.
    const button = screen.findAll('button, [role=checkbox]').find((found) => found.text() === text)
    await button?.trigger('click')
  }
  const openSearch = () => screen.get('[aria-label=搜索事故]').trigger('click')

  await source.loadNext()
  const first = ask.mock.lastCall?.[0]
  expect(first).toMatchObject({
    csMineCode: '53910202',
    logicOrgId: '9002',
    startTime: '2024-01-01 00:00:00',
    endTime: '2024-12-31 23:59:59',
  })
  await openSearch()
  await tap('瓦斯事故')
  // Going back leaves the tapped kind unconfirmed, so the next page repeats the first conditions
  // with `current` 2.
  await screen.get('.cover-screen [aria-label=返回]').trigger('click')
  await source.loadNext()
  expect(ask).toHaveBeenLastCalledWith({ ...first, current: 2 })

  await openSearch()
  await tap('重置')
  // The second tap on 特大 takes the first one back, which is why `accidGradeCodes` ends empty.
  for (const choice of ['瓦斯事故', '水害事故', '特大', '特大', '确定']) await tap(choice)
  await flushPromises()
  // The reset lifts the limits of the year as well, while area and mine stay.
  const { startTime, endTime, ...unlimited } = first ?? {}
  const chosen = { accidTypeCodes: ['WASI', 'SHUIHAI'], accidGradeCodes: [] }
  expect(JSON.parse(JSON.stringify(ask.mock.lastCall?.[0]))).toEqual({ ...unlimited, ...chosen })
  await source.loadNext()
  expect(ask).toHaveBeenLastCalledWith(expect.objectContaining({ ...chosen, current: 2 }))
  screen.unmount()
})
