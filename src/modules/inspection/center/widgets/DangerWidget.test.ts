/*
 * Mounts the widget without daily figures and with the chart stubbed; the null counts must appear
 * as dashes beside the total of 3.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import DangerWidget from './DangerWidget.vue'

it('shows the counts of a mine that has no days to draw', () => {
  const data = { accidentTotalNum: 3, accidentYetNum: null, monthYetCount: null }
  const resData = { slencDataReq: { data: { code: 0, data } } }
  const widget = mount(DangerWidget, { props: { resData }, global: { stubs: { ChartsBase: true } } })
  expect(widget.text()).toContain('3隐患总数--已验收')
})
