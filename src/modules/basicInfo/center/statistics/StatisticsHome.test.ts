/*
 * Mounts the statistics screen against the test services and checks what it shows when answers are
 * lost, empty, late or refused. The services and the sign-in are set up once and shared. A test
 * replaces or holds the answers for one part of a request's address, then opens the screen or acts
 * on it, and reads the shown text. The order matters: an answer replaced after `open` affects only
 * later requests.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { answer, holdAnswers, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import StatisticsHome from './StatisticsHome.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  await signInForTest('周建国')
})
enableAutoUnmount(afterEach)

async function open() {
  // The last test waits for a call of this spy.
  vi.spyOn(toast, 'fail').mockReturnValue()
  vi.spyOn(toast, 'hint').mockReturnValue()
  const screen = mount(StatisticsHome, { global: { plugins: [router], stubs: { ChartsBase: true } } })
  // The choices are read only once a failure box, a table or a list is there.
  await vi.waitFor(() => expect(screen.find('.vx-no-result, tbody, ul').exists()).toBe(true))
  const choices = () => screen.findAll('.vx-slider-picker button').map((choice) => choice.text())
  // A name that isn't among the choices clicks nothing, so the test then fails at its next
  // expectation.
  const choose = async (name: string) => {
    await screen
      .findAll('.vx-slider-picker button')
      .find((choice) => choice.text() === name)
      ?.trigger('click')
    await flushPromises()
  }
  return { screen, choices, choose }
}

it('keeps the regions where their list was lost, and hides them only where an answer says there are none', async () => {
  // With a 503, `loadRegions` throws before it can tell whether the area has others below it, so
  // the choice of regions has to stay.
  const lost = answer(services, '/getRegionalIndexInfoVoList', {}, 503)
  const { screen, choices } = await open()
  expect(choices()[0]).toBe('区域统计')
  expect(screen.text()).toContain('获取区域列表信息失败重试')
  lost.mockRestore()

  // `haveOrg` comes as the text 'false', which a plain truth check would take for true. `isTrue`
  // reads it, and the null list becomes an empty one.
  answer(services, '/getRegionalIndexInfoVoList', { code: 0, data: { haveOrg: 'false', indexInfoVo: null } })
  const county = await open()
  expect(county.choices()[0]).toBe('瓦斯等级')
  expect(county.screen.text()).toContain('低瓦斯')
})

it('says of an area without others that its gas levels were lost, and not its regions', async () => {
  // Only the request of the ring fails. The one for the regions still answers.
  answer(services, '/getIndexInfoVoList', {}, 503)
  const { screen, choices } = await open()
  screen.getComponent({ name: 'AreaChoice' }).vm.$emit('update:logicOrgId', '9001')
  await vi.waitFor(() => expect(screen.text()).toContain('获取煤矿基本信息饼状图失败重试'))
  expect(choices()[0]).toBe('瓦斯等级')
})

it.each([
  ['lost', {}, 503],
  ['empty', { code: 0, data: null }, 200],
])('counts by nothing else where the codes were %s, and asks for them again', async (_, body, status) => {
  // Both cases end in the same message: the 503 makes `loadTitles` throw, and without titles
  // `codeOf` finds no code and throws.
  const lost = answer(services, '/getTitle', body, status)
  const { screen, choose } = await open()
  await choose('经济类型')
  await vi.waitFor(() => expect(screen.text()).toContain('获取煤矿基础信息标题失败重试'))
  lost.mockRestore()
  // No code is known yet, so the retry makes `codeOf` load the titles again before it counts.
  await screen.get('.vx-no-result button').trigger('click')
  await vi.waitFor(() => expect(screen.text()).toContain('国有重点'))
})

it('drops what comes late for an earlier choice', async () => {
  const { screen, choose } = await open()
  // Holds back the answer for the first choice until `release`, so that it arrives after the
  // answer for the second.
  const release = holdAnswers(services, 'modelType=ECONOMY_TYPE')
  await choose('经济类型')
  await choose('矿井状况')
  await vi.waitFor(() => expect(screen.text()).toContain('正常生产'))
  release()
  // Gives the late answer time to be drawn. Without this, the check below would pass even if the
  // screen took it.
  await flushPromises()
  expect(screen.text()).not.toContain('国有重点')
})

it('leads to no list that would hold other mines than those counted', async () => {
  // Without a code there is no value to filter the list by, so the entry must not be a link. The
  // missing name shows as '--', and with the count 4 the text is '--4'.
  const unknown = { indexName: null, indexNum: 4, indexCode: null }
  answer(services, '/getIndexInfoVoList', { code: 0, data: { haveOrg: false, indexInfoVo: [unknown] } })
  const { screen, choose } = await open()
  await choose('瓦斯等级')
  await vi.waitFor(() => expect(screen.get('li').text()).toBe('--4'))
  expect(screen.get('li button').attributes()).toHaveProperty('disabled')
})

it('knows no counts once they could not be brought up to date', async () => {
  const { screen } = await open()
  expect(screen.get('.head').text()).not.toContain('--')
  // Replaced only after the first load, so the head had counts before. `load` clears them before
  // it asks, and a refusal with code 1 leaves them empty.
  answer(services, '/getRegionalStatisticsInfoVo', { code: 1, msg: '系统维护中' })
  screen.getComponent({ name: 'van-pull-refresh' }).vm.$emit('refresh')
  await vi.waitFor(() => expect(toast.fail).toHaveBeenCalled())
  expect(screen.get('.head').text()).toContain('--')
})
