/*
 * Checks which query the order list sends, given the address, the year, the search and the figures
 * kept in the store. The requests go to a test backend, and `queryAfter` reads the query from the
 * first one for the page of orders. The store is shared and keeps its state from one test to the
 * next, so each test sets what it relies on before it mounts the list.
 */
import { mount, type VueWrapper } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import RecordCard from '@/components/lists/RecordCard.vue'
import SearchForm from '@/components/search/SearchForm.vue'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import { useZarov } from '../store'
import OrderList from './OrderList.vue'
import OrderSearch from './OrderSearch.vue'
import OrderTabs from './OrderTabs.vue'
import ServiceStatistics from './ServiceStatistics.vue'

const PAGE = '/servicePlanPage'
let services: Services

beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  await signInForTest('高志远')
  await useZarov().getZovUserInfo()
})

/** What the list asks for that a tap opens. */
async function queryAfter(tap: () => unknown) {
  // The spy has to be in place before the tap, since mounting the list may send the request at
  // once. It lets requests through, so the list still gets its answer.
  const spy = vi.spyOn(services.app, 'fetch')
  await tap()
  // Other requests may go out as well; the first one for the page of orders counts.
  const asked = () => spy.mock.calls.map(([request]) => (request as Request).url).find((url) => url.includes(PAGE))
  await expect.poll(asked).toBeTruthy()
  const query = Object.fromEntries(new URL(asked() ?? '').searchParams)
  spy.mockRestore()
  return query
}

async function askedFor(address: string, year?: string) {
  await router.push(address)
  let list = {} as VueWrapper
  // Mounting is the tap here: the address is already set when the list reads it.
  const query = await queryAfter(() => {
    list = mount(OrderList, { props: { year }, global: { plugins: [router] } })
  })
  return { list, query }
}

// The city is in both the area and the search, and the search wins with 530500. The mine comes
// from the address and the year from the property.
it('is narrowed by what is nearest to the tap that opened it', async () => {
  const store = useZarov()
  store.SET_AREA_DATA({ provList: '530000', cityList: '530900', countyList: '' })
  store.SET_SERVER_SEARCH({ condition: '宏远', serviceState: '服务完成', cityList: '530500' })
  const { query } = await askedFor('/zarov/orderList/index?mineId=7', '2025')
  expect(query).toMatchObject({ condition: '宏远', cityList: '530500', mineId: '7', year: '2025', size: '10' })

  // A figure ends the search, and the overview's figure whatever a home has asked for.
  store.openFromHome({ dateMark: 'month' })
  // With the search gone, the city falls back to 530900 of the area, which shows that the area
  // itself was kept.
  const fromHome = await askedFor('/zarov/orderList/index')
  expect(fromHome.query).toMatchObject({ dateMark: 'month', cityList: '530900' })
  expect(fromHome.query).not.toHaveProperty('condition')
  store.openFromOverview({ insureOrgCode: 'B01' })
  // The state and `notServicePlan` come from the address this time, the insurer from the figure,
  // and the month of the home no longer applies.
  const { query: fromOverview } = await askedFor('/zarov/orderList/index?serviceState=服务完成&notServicePlan=0')
  expect(fromOverview).toMatchObject({ insureOrgCode: 'B01', serviceState: '服务完成', notServicePlan: '0' })
  expect(fromOverview).not.toHaveProperty('dateMark')
})

it('is searched for what was chosen, whatever the list had been opened for', async () => {
  const store = useZarov()
  store.SET_SERVER_SEARCH({ condition: '宏远' })
  store.openFromOverview({ insureOrgCode: 'B01', startServiceTime: '2026-01-01', endServiceTime: '2026-12-31' })
  // Opening from a figure empties the earlier search, so "宏远" can't narrow the new list.
  expect(store.server_searchData).toEqual({})

  await router.push('/zarov/orderList/search?resource=third')
  const search = mount(OrderSearch, { global: { plugins: [router] } })
  // The form is skipped and its event sent directly, with a start but no end of the period.
  search.getComponent(SearchForm).vm.$emit('search', { serviceState: '待服务', startServiceTime: '2025-03-01' })
  const { query } = await askedFor('/zarov/orderList/index?serviceState=服务完成&notServicePlan=0')
  // The chosen state beats the one in the address, while the insurer, which the search doesn't
  // cover, stays.
  expect(query).toMatchObject({ insureOrgCode: 'B01', serviceState: '待服务', startServiceTime: '2025-03-01' })
  // The end left open is sent empty; otherwise 2026-12-31 from the figure would remain beside a
  // start in 2025. `notServicePlan` of the address falls away altogether.
  expect([query.endServiceTime, query.notServicePlan]).toEqual(['', undefined])
})

it('asks for no month of a year that was left', async () => {
  await router.push('/zarov/orderList/tabIndex')
  // The statistics are a stub, as the test needs nothing from them but the event that changes the
  // year.
  const tabs = mount(OrderTabs, { global: { plugins: [router], stubs: { ServiceStatistics: true } } })
  useZarov().openFromHome({ dateMark: 'month', cityList: '530900' })
  tabs.getComponent(ServiceStatistics).vm.$emit('update:year', '2019')
  const query = await queryAfter(() => tabs.findAll('[role=tab]')[1]?.trigger('click'))
  // A month belongs to the year it was chosen in, so changing to 2019 clears the mark. The city
  // has nothing to do with the year and stays.
  expect(query).toMatchObject({ year: '2019', dateMark: '', cityList: '530900' })
})

it('takes a refusal for no empty list', async () => {
  answer(services, PAGE, { code: 1, msg: '没有权限' })
  const { list } = await askedFor('/zarov/orderList/index')
  await expect.poll(() => list.text()).toContain('加载失败，点击重试')
  // The count is shown as unknown and not as 0, and there are no cards: a refusal says nothing
  // about how many orders exist.
  expect([list.text().includes('--个'), list.findAllComponents(RecordCard)]).toEqual([true, []])
})
