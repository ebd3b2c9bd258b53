/*
 * Taps the buttons of three panels, of which B is empty, and compares the open contents after each
 * tap.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import FoldingPanels from './FoldingPanels.vue'

// The first text is what is open at the start, the others follow the taps on C, A, B and A. With
// `oneOpen`, C replaces A, and the last tap closes A again.
it.each([
  [{}, ['A', 'A C', 'C', 'C', 'A C']],
  [{ oneOpen: true }, ['A', 'C', 'A', 'A', '']],
  [{ oneOpen: true, open: [] }, ['', 'C', 'A', 'A', '']],
])('with %j, opens panels on a tap, but none that is empty', async (props, opened) => {
  const panels = mount(FoldingPanels, {
    props: { panels: ['A', 'B', 'C'], titleOf: String, isEmpty: (panel: unknown) => panel === 'B', ...props },
    slots: { default: ({ panel }: { panel: unknown }) => String(panel) },
  })
  const open = () =>
    panels
      .findAll('.content')
      .map((content) => content.text())
      .join(' ')
  const seen = [open()]
  for (const place of [2, 0, 1, 0]) {
    await panels.findAll('button')[place]?.trigger('click')
    seen.push(open())
  }
  expect(seen).toEqual(opened)
})
