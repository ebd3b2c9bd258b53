import { mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import RecordCard from '@/components/lists/RecordCard.vue'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import { useZarov } from '../store'
import OrderList from './OrderList.vue'

const PAGE = '/servicePlanPage'
let services: Services

beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  await signInForTest('高志远')
  await useZarov().getZovUserInfo()
})

/** Opens the list and answers what it asked for. */
async function askedFor(address: string, year?: string) {
  const spy = vi.spyOn(services.app, 'fetch')
  await router.push(address)
  const list = mount(OrderList, { props: { year }, global: { plugins: [router] } })
  const asked = () => spy.mock.calls.map(([request]) => (request as Request).url).find((url) => url.includes(PAGE))
  await expect.poll(asked).toBeTruthy()
  const query = Object.fromEntries(new URL(asked() ?? '').searchParams)
  spy.mockRestore()
  return { list, query }
}

it('is narrowed by what is nearest to the tap that opened it', async () => {
  const store = useZarov()
  store.SET_AREA_DATA({ provList: '530000', cityList: '530900', countyList: '' })
  store.SET_SERVER_SEARCH({ condition: '宏远', serviceState: '服务完成', cityList: '530500' })
  const { query } = await askedFor('/zarov/orderList/index?mineId=7', '2025')
  expect(query).toMatchObject({ condition: '宏远', cityList: '530500', mineId: '7', year: '2025', size: '10' })

  // A figure ends the search, and the overview's figure whatever a home has asked for.
  store.openFromHome({ dateMark: 'month' })
  const fromHome = await askedFor('/zarov/orderList/index')
  expect(fromHome.query).toMatchObject({ dateMark: 'month', cityList: '530900' })
  expect(fromHome.query).not.toHaveProperty('condition')
  store.openFromOverview({ insureOrgCode: 'B01' })
  const { query: fromOverview } = await askedFor('/zarov/orderList/index?serviceState=服务完成&notServicePlan=0')
  expect(fromOverview).toMatchObject({ insureOrgCode: 'B01', serviceState: '服务完成', notServicePlan: '0' })
  expect(fromOverview).not.toHaveProperty('dateMark')
})

it('takes a refusal for no empty list', async () => {
  answer(services, PAGE, { code: 1, msg: '没有权限' })
  const { list } = await askedFor('/zarov/orderList/index')
  await expect.poll(() => list.text()).toContain('加载失败，点击重试')
  expect([list.text().includes('--个'), list.findAllComponents(RecordCard)]).toEqual([true, []])
})
