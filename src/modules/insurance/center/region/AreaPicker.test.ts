/*
 * Mounts the area picker for a user with one province, taps through it and compares the emitted
 * codes and the text on its button.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, expect, it } from 'vitest'
import { startForTest } from '@/testing'
import { useZarov } from '../store'
import AreaPicker from './AreaPicker.vue'

beforeAll(() => startForTest('center'))

/**
 * Only the second city has counties, so a tap can go down to the third level there.
 */
const countys = [{ countyCode: '530921', countyName: '青石县' }]
const citys = [
  { cityCode: '530500', cityName: '临江市' },
  { cityCode: '530900', cityName: '安川市', countys },
]

// The codes are province, cities and counties, parted by bars. Even the choice of the whole
// country yields the codes of the user's own region, not empty ones.
it.each([
  ['confirmed as it opened', [], '云岭省', '530000|530500,530900|'],
  ['taken down to a city', ['安川市'], '云岭省安川市', '530000|530900|'],
  ['taken down to a county', ['安川市', '青石县'], '安川市青石县', '530000|530900|530921'],
  ['opened to the whole', ['请选择'], '全国', '530000|530500,530900|'],
])('asks for codes that there are when %s', async (_, taps, line, codes) => {
  useZarov().SET_ZOV_INFO({ depth: 1, onLineRegion: [{ provCode: '530000', provName: '云岭省', citys }] })
  // Without the stub, teleported content would land outside the wrapper, where its queries find
  // nothing.
  const picker = mount(AreaPicker, { global: { stubs: { teleport: true } } })
  await picker.get('.choice-button').trigger('click')
  for (const name of taps)
    await picker
      .findAll('li')
      .find((entry) => entry.text() === name)
      ?.trigger('click')
  await picker.get('.van-picker__confirm').trigger('click')
  const area = picker.emitted<[Record<string, string>]>('AreaData')?.[0]?.[0]
  expect([area?.provList, area?.cityList, area?.countyList].join('|')).toBe(codes)
  expect(picker.get('.choice-button').text()).toBe(line)
})
