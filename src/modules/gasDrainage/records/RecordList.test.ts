/*
 * Mounts the record list over two work faces with two drill sites each, opens the second face and
 * presses one of its holes. The unfolded state of the faces and the route that is pushed are what
 * it checks.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { startForTest } from '@/testing'
import { gasApi } from '../api'
import RecordList from './RecordList.vue'

it('opens one work face at a time, and each hole under the name of its own drill site', async () => {
  await startForTest()
  // Each hole has the number 7, so only the id, made of face and site, tells which one was
  // pressed.
  const items = ['东翼', '西翼'].map((workName) => ({
    workName,
    drillSites: ['1#', '2#'].map((drillSite) => ({ drillSite, taskholes: [{ id: workName + drillSite, holeNo: 7 }] })),
  }))
  vi.spyOn(gasApi, 'getTaskHoleConstruction').mockResolvedValue({ data: { data: { items, totalCount: 2 } } } as never)
  const list = mount(RecordList, { global: { plugins: [router] }, attachTo: document.body })
  await expect.poll(() => list.text()).toContain('没有更多了')

  await list.findAll('[aria-expanded]')[1]?.trigger('click')
  expect(list.findAll('[aria-expanded]').map((face) => face.attributes('aria-expanded'))).toEqual(['false', 'true'])
  const push = vi.spyOn(router, 'push').mockResolvedValue(undefined)
  // Index 1 is the second site of the open face, hence the id '西翼2#'.
  await list.findAll('.rod-buttons button')[1]?.trigger('click')
  expect(push.mock.lastCall).toEqual([
    { path: '/constructionRecord/details', query: { id: '西翼2#', drillSite: '2#', workName: '西翼' } },
  ])
  list.unmount()
})
