/*
 * Types into the search panel under a faked clock and compares the hint with the results in its
 * slot. It runs once with keepsResults and once without, which differ just in what is left after
 * the field has been emptied.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import SearchPanel from './SearchPanel.vue'

it.each([true, false])(
  'says what it finds until it has; an emptied field keeps what was found: %s',
  async (keepsResults) => {
    Element.prototype.scrollIntoView = () => {}
    vi.useFakeTimers()
    const panel = mount(SearchPanel, {
      props: { search: () => ['红岩煤矿'], pause: 500, subject: '煤矿', keepsResults },
      slots: { default: '红岩煤矿' },
    })
    // Running the timers out passes the pause of 500 ms; the flush then lets the answer reach the
    // page.
    const type = async (text: string) => {
      await panel.get('input').setValue(text)
      await vi.runAllTimersAsync()
      await flushPromises()
    }
    const HINT = '按名称查找煤矿'
    // Taken back before the pause was over, nothing was searched for.
    await panel.get('input').setValue('红')
    await type('')
    expect(panel.text()).toContain(HINT)
    await type('红岩')
    expect(panel.text()).not.toContain(HINT)
    // No timers are run after this tap, so the panel has to change without waiting for a pause.
    await panel.get('[aria-label=清除]').trigger('click')
    await flushPromises()
    expect(panel.text().includes(HINT)).toBe(!keepsResults)
    expect(panel.text().includes('红岩煤矿')).toBe(keepsResults)
    vi.useRealTimers()
  },
)
