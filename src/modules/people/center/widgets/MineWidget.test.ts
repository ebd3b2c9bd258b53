import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import MineWidget from './MineWidget.vue'

it.each([
  [{ transmissionState: 1 }, '异常'],
  [{ transmissionState: '1' }, '异常'],
  [{ transmissionState: '0' }, '正常'],
  [{}, '--'],
])('shows the transmission of %o as "%s"', (data, text) => {
  const resData = { personAllMineReq: { data: { code: 0, data } } }
  const widget = mount(MineWidget, { props: { resData }, global: { stubs: { ChartsBase: true } } })
  expect(widget.get('dd').text()).toBe(text)
})
