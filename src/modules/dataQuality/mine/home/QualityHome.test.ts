import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { routeLocationKey } from 'vue-router'
import { applySettings } from '@/common/config/settings'
import { client } from '@/common/request/request'
import { sampleSettings } from '../../../../../backend/settings'
import { mineDataQualityApi } from '../api'
import * as screens from '../screens'
import { useMineDataQuality } from '../store'

const settings = sampleSettings('http://services.test', 'mine')
beforeEach(() => applySettings(settings))

it.each([
  [0, '0'],
  ['12', '12'],
  [null, '--'],
])('a count of %j reads %s', async (count, text) => {
  vi.spyOn(mineDataQualityApi, 'Everydaydaily').mockResolvedValue({ Data: { daily_count: count } })
  vi.spyOn(mineDataQualityApi, 'getStatistics').mockResolvedValue([{ err_code: 'E1', err_count: count }])
  const home = mount(screens.QualityHome)
  await flushPromises()
  expect(home.text().match(/问题数：(\d+|--)/g)).toEqual([`问题数：${text}`, `问题数：${text}`])
})

it.each(Object.entries(screens))(
  'without a login at the service, %s says so and asks for nothing',
  async (_, screen) => {
    applySettings({ ...settings, dataQualityCredentials: '' })
    const sent = vi.spyOn(client, 'request')
    useMineDataQuality().SET_DETAIL_KEEPQUERY({ err_code: 'E1', date: '2026-03-04' })
    const provide = { [routeLocationKey as symbol]: { query: {} } }
    expect(mount(screen, { global: { provide } }).text()).toContain('尚未配置')
    await flushPromises()
    expect(sent).not.toHaveBeenCalled()
  },
)
