/*
 * Mounts the insurance lists against the test backend and checks what they ask it for. Tests set
 * up the store or the address first, then spy on the backend's `fetch`, mount a screen and read
 * the query of its first request. That shows which filter wins when a search, a home, the overview
 * or a tab page has left one behind. Store, router and backend are shared by all tests here and
 * aren't reset in between, so a test sets whatever it depends on itself, apart from the region
 * chosen at the start.
 */
import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { router } from '@/common/router/router'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import { mines } from '../../../../../backend/world'
import AccidentList from '../accidents/AccidentList.vue'
import ClaimsList from '../claims/ClaimsList.vue'
import ClaimsTabs from '../claims/ClaimsTabs.vue'
import DangerCounts from '../dangers/DangerCounts.vue'
import DangerForm from '../dangers/DangerForm.vue'
import DangerReport from '../dangers/DangerReport.vue'
import DangerSearch from '../dangers/DangerSearch.vue'
import MineDangers from '../dangers/MineDangers.vue'
import ExpertList from '../experts/ExpertList.vue'
import OrderList from '../orders/OrderList.vue'
import PolicyList from '../policies/PolicyList.vue'
import PolicyTabs from '../policies/PolicyTabs.vue'
import { useZarov } from '../store'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  const spy = vi.spyOn(services.app, 'fetch')
  await signInForTest('周建国')
  // A dictionary whose code comes late would count as what a list asks for.
  const hasCome = () => spy.mock.calls.some(([{ url }]) => url.endsWith('/getCentCoalModelInfoVoListZov'))
  await vi.waitUntil(hasCome, { timeout: 30_000 })
  spy.mockRestore()
  await useZarov().getZovUserInfo()
  // Lists that are given no region of their own are later expected to ask for this one, as
  // `region` repeats it.
  useZarov().SET_AREA_DATA({ provList: '530000', cityList: '530900', countyList: '' })
})

/** What a list asks its service for once it is opened at an address. */
async function queryOf(list: Component, address: string, props = {}) {
  // The address has to be in place before the list is mounted, and the spy too, or the list would
  // start from another query or its first request would go unseen.
  await router.push(address)
  const spy = vi.spyOn(services.app, 'fetch')
  const screen = mount(list, { props, global: { plugins: [router], stubs: { teleport: true } } })
  const query = await firstQuery(spy)
  return { screen, query }
}
/**
 * As much of a spy as the helpers need, so that they don't depend on the exact type of the spied
 * `fetch`.
 */
interface Spy {
  mock: { calls: unknown[][] }
  mockRestore: () => void
}
/** Other services may still be asked for what a login loads by itself. */
const askedOf = ({ mock }: Spy) =>
  mock.calls.map(([request]) => new URL((request as Request).url)).filter(({ href }) => href.includes('/zarov-app/'))
async function firstQuery(spy: Spy) {
  // A list asks some time after it is mounted, so this waits for the first request to the
  // insurance service. The spy is gone afterwards: whoever wants to see a later request has to set
  // a new one.
  await expect.poll(() => askedOf(spy).length).toBeGreaterThan(0)
  const [address] = askedOf(spy)
  spy.mockRestore()
  // Values come out of an address as text, which is why pages and sizes are expected as '1' and
  // '10'.
  return Object.fromEntries(address?.searchParams ?? [])
}

const region = { provList: '530000', cityList: '530900' }
// Each row has a title, the list, its address, what happens before it opens and the query that
// must follow. A field given as undefined must be missing from the query.
it.each<[string, Component, string, () => unknown, Record<string, unknown>]>([
  [
    "a home's counter ends what the mines were searched for",
    DangerCounts,
    '/zarov/ExpertDiagnose/index',
    () => {
      // The order counts: the search comes first, so that the home has something to end. Its
      // `mineName` must not survive beside the home's own filter.
      useZarov().SET_RISK_SEARCH({ mineName: '宏远', isService: '1' })
      useZarov().openFromHome({ isService: '0', year: '2026', cityList: '530500' })
    },
    { riskSort: '1', isService: '0', year: '2026', cityList: '530500', mineName: undefined },
  ],
  [
    'experts whom the overview has counted aren’t narrowed by a search',
    ExpertList,
    '/zarov/ExpertFile/index',
    () => {
      useZarov().SET_EXPERT_SEARCH({ name: '王', state: '1' })
      // The ids arrive as JSON text and go out joined by commas; the number 3 among them becomes
      // text like the others.
      useZarov().openFromOverview({ infs: '["e1","e2",3]', ...region, countyList: '' })
    },
    { infs: 'e1,e2,3', name: undefined, state: undefined, ...region },
  ],
  [
    'an expert finds his own file, whatever was searched for',
    ExpertList,
    '/zarov/ExpertFile/index?phone=13800000021',
    () => {
      useZarov().SET_EXPERT_SEARCH({ name: '王' })
      useZarov().openFromHome()
    },
    { phone: '13800000021', name: undefined, ...region },
  ],
  [
    "accidents are the insurance's own",
    AccidentList,
    '/zarov/AccidentInfo/index',
    () => useZarov().SET_ACCIDENT_SEARCH({ mineName: '大坪', cityList: '530500' }),
    { source: 'bx', mineName: '大坪', cityList: '530500', size: '10' },
  ],
  [
    'claims are searched by names of their own',
    ClaimsList,
    '/zarov/ClaimsInfo/index',
    () => useZarov().SET_CLAIMS_SEARCH({ insuedName: '宏远' }),
    { insuedName: '宏远', ...region, current: '1' },
  ],
])('%s', async (_, list, address, prepare, expected) => {
  prepare()
  const { query } = await queryOf(list, address)
  // Fields expected to be missing are taken out of the comparison; the loop below checks them one
  // by one, since even an empty value would be wrong for them.
  expect(query).toMatchObject(Object.fromEntries(Object.entries(expected).filter(([, value]) => value !== undefined)))
  for (const [field, value] of Object.entries(expected))
    if (value === undefined) expect(query).not.toHaveProperty(field)
})

it('a figure of the claims leads to those of its region and year, whatever was searched for', async () => {
  useZarov().SET_CLAIMS_SEARCH({ claimDateStart: '2020-01-01', insuedName: '煤' })
  await router.push('/zarov/ClaimsInfo/tabIndex')
  // The statistics are stubbed, and the event emitted on the stub stands for a tap on a figure.
  const tabs = mount(ClaimsTabs, { global: { plugins: [router], stubs: { ClaimsStatistics: true, teleport: true } } })
  const spy = vi.spyOn(services.app, 'fetch')
  tabs.getComponent({ name: 'ClaimsStatistics' }).vm.$emit('open', '2019')
  // The comparison is exact, so a leftover `insuedName` would fail it. The year 2019 has become
  // its first and last day, in place of the start in 2020 that was searched for.
  expect(await firstQuery(spy)).toEqual({
    ...region,
    countyList: '',
    claimDateStart: '2019-01-01',
    claimDateEnd: '2019-12-31',
    current: '1',
    size: '10',
  })
})

it('a figure of the policies leads to those of its region and year, whatever was searched for', async () => {
  useZarov().SET_POLICY_SEARCH({ insuranceBeginDates: '2020-01-01', insuredOrgName: '煤' })
  await router.push('/zarov/PolicyInfo/tabIndex')
  const tabs = mount(PolicyTabs, { global: { plugins: [router], stubs: { PolicyStatistics: true, teleport: true } } })
  // Taps a figure, takes the query of the list that opens and goes back to the first tab, ready
  // for the next figure.
  const openedBy = async (year?: string) => {
    const spy = vi.spyOn(services.app, 'fetch')
    tabs.getComponent({ name: 'PolicyStatistics' }).vm.$emit('open', year)
    const query = await firstQuery(spy)
    await tabs.findAll('[role=tab]')[0]?.trigger('click')
    return query
  }
  const ofRegion = { ...region, countyList: '', current: '1', size: '10' }
  expect(await openedBy('2019')).toEqual({
    ...ofRegion,
    insuranceBeginDates: '2019-01-01',
    insuranceBeginDatee: '2019-12-31',
  })
  // Live figures have no year.
  expect(await openedBy()).toEqual(ofRegion)

  const openAgain = () => tabs.getComponent({ name: 'PolicyStatistics' }).vm.$emit('open')
  openAgain()
  // The list must have loaded before its tab is left, or there would be nothing to find again.
  await expect.poll(() => tabs.text()).toContain('没有更多了')
  await tabs.findAll('[role=tab]')[0]?.trigger('click')
  const spy = vi.spyOn(services.app, 'fetch')
  openAgain()
  // Gives a request the time to go out; without this, finding none would prove nothing.
  await flushPromises()
  expect(tabs.text(), 'what the same figure has opened before is still there').toContain('没有更多了')
  expect(askedOf(spy)).toEqual([])
  spy.mockRestore()
})

it('asks for just the dangers that the overview has counted, and for none without them', async () => {
  useZarov().openFromOverview({
    ids: '["yh-1","yh-2"]',
    type: 'new',
    code: '2',
    sTime: '2026-03',
    eTime: '2026-03',
    ...region,
  })
  await router.push('/zarov/ExpertDiagnose/report')
  const spy = vi.spyOn(services.app, 'fetch')
  mount(DangerReport, { global: { plugins: [router] } })
  await expect.poll(() => askedOf(spy).length).toBe(1)
  // The address carries only the period and the page. The ids aren't in it, so the next line makes
  // sure that the store still holds them.
  expect(askedOf(spy)[0]?.search).toBe('?sTime=2026-03&eTime=2026-03&current=1')
  expect(useZarov().report_statics.ids).toBe('["yh-1","yh-2"]')

  // Missing ids and an empty list of them count alike. The spy runs on across all three screens,
  // so a count of 1 means that only the first one has asked.
  for (const nothing of [{}, { ids: '[]' }] as Record<string, string>[]) {
    useZarov().SET_REPORT_STATICS(nothing)
    const empty = mount(DangerReport, { global: { plugins: [router] } })
    await flushPromises()
    expect([askedOf(spy).length, empty.text().includes('暂无数据')]).toEqual([1, true])
  }
  spy.mockRestore()
})

it('searches on within the mine whose dangers it shows, until another mine is opened', async () => {
  useZarov().openFromHome({ isService: '1', year: '2026' })
  const address = '/zarov/MineDiagnose/index?corp_id=53910101&corp_name=宏远煤矿&code=1'
  const { screen, query } = await queryOf(MineDangers, address)
  expect(query).toMatchObject({ diagnoseMineId: '53910101', code: '1', year: '2026' })
  await screen.get('[aria-label=搜索]').trigger('click')
  await expect.poll(() => router.currentRoute.value.path).toBe('/zarov/MineDiagnose/search')
  // The first list goes away, so that the request read further down can only come from the list
  // mounted after the search.
  screen.unmount()

  const search = mount(DangerSearch, { global: { plugins: [router], stubs: { teleport: true } } })
  search
    .getComponent({ name: 'SearchForm' })
    .vm.$emit('search', { code: '', mineIsResolve: '已整改', riskGrade: '3602' })
  await expect.poll(() => router.currentRoute.value.path).toBe('/zarov/MineDiagnose/index')
  const spy = vi.spyOn(services.app, 'fetch')
  mount(MineDangers, { global: { plugins: [router] } })
  const searched = await firstQuery(spy)
  // The search named no mine, yet the list stays with 53910101. The empty `code` goes out as '0',
  // and the year from the home is gone.
  expect(searched).toMatchObject({ diagnoseMineId: '53910101', code: '0', mineIsResolve: '已整改', riskGrade: '3602' })
  expect(searched).not.toHaveProperty('year')

  const next = await queryOf(MineDangers, '/zarov/MineDiagnose/index?corp_id=53910102&corp_name=金河煤矿')
  // Another mine in the address ends the search: the grade 3602 is no longer asked for, and
  // without a `code` in the address '0' is sent.
  expect(next.query).toMatchObject({ diagnoseMineId: '53910102', code: '0', riskGrade: '' })
})

it.each<[Component, string, string]>([
  [PolicyList, '/zarov/PolicyInfo/index', '/insuranceList'],
  [ExpertList, '/zarov/ExpertFile/index', '/infExpertListOrderByInitial'],
])('takes a refusal for no empty list', async (list, address, service) => {
  // Only the `code` in the answer tells of the refusal. The screen has to offer another try
  // instead of claiming that there are no records.
  answer(services, service, { code: 1, msg: '没有权限' })
  await router.push(address)
  const screen: VueWrapper = mount(list, { global: { plugins: [router] } })
  await expect.poll(() => screen.text()).toMatch(/重试/)
})

it('shows an expert his own file, and nobody’s where his number is unknown', async () => {
  // The role comes as a number here and as text in other tests; the screens have to cope with
  // both.
  const signIn = (phone: string | null) => useZarov().SET_ZOV_INFO({ userRoleCode: 65, phone })
  signIn('13800000023')
  const { query } = await queryOf(ExpertList, '/zarov/ExpertFile/index')
  expect(query.phone).toBe('13800000023')

  signIn(null)
  await router.push('/zarov/ExpertFile/index?phone=')
  const spy = vi.spyOn(services.app, 'fetch')
  const screen = mount(ExpertList, { global: { plugins: [router] } })
  await expect.poll(() => screen.text()).toMatch(/重试/)
  // Neither the record nor the address has a number. The list must not ask at all, because a
  // request without one wouldn't be narrowed to this expert.
  expect(askedOf(spy)).toEqual([])
  spy.mockRestore()
})

it.each([
  ['the mine on which the list stands', '宏远', '宏远'],
  ['another mine, which ends the search', '金河', undefined],
])('counts the danger that an expert has just added at %s', async (_, name, mineName) => {
  useZarov().SET_ZOV_INFO({ userRoleCode: '65' })
  useZarov().SET_RISK_SEARCH({ mineName: '宏远' })
  const { screen } = await queryOf(DangerCounts, '/zarov/ExpertDiagnose/index')
  await expect.poll(() => screen.text()).toContain('宏远煤矿')
  await screen.get('.vx-button').trigger('click')
  const spy = vi.spyOn(services.app, 'fetch')
  // The form's event is emitted directly, with the code of the first mine in the backend's world
  // whose name contains the given text.
  screen.getComponent(DangerForm).vm.$emit('saved', mines.find((mine) => mine.name.includes(name))?.code)
  await expect.poll(() => askedOf(spy).join()).toContain('/getRiskHiddenDangerCountByCondition')
  const asked = askedOf(spy).find(({ pathname }) => pathname.endsWith('/getRiskHiddenDangerCountByCondition'))
  // A missing parameter is read as null, which is turned into undefined to match the table. The
  // search for 宏远 stays if the new danger belongs there, but would hide one at 金河.
  expect(asked?.searchParams.get('mineName') ?? undefined).toBe(mineName)
  await expect.poll(() => screen.text()).toContain(name)
  spy.mockRestore()
})

// What tells a list that it stands in a tab page differs: a year, a flag or a handed filter, which
// counts even when it is empty.
it.each<[Component, object]>([
  [OrderList, { year: '2026' }],
  [ExpertList, { inTabs: true }],
  [PolicyList, { handedOver: {} }],
  [ClaimsList, { handedOver: {} }],
])('has a bar for every user, unless it stands in a tab page', (list, inTabs) => {
  useZarov().SET_ZOV_INFO({ userRoleCode: '70' })
  const hasBar = (props: object) =>
    mount(list, { props, global: { plugins: [router] } })
      .find('.vx-action-bar')
      .exists()
  expect([hasBar({}), hasBar(inTabs)]).toEqual([true, false])
})
