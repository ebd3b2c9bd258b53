/*
 * Holds back the answers to the list's requests and releases them in an awkward order, to prove
 * that the screen shows only what belongs to the chosen work face and tab. A refusal with its
 * retry and an empty answer follow on the same screen.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { startForTest } from '@/testing'
import { gasApi } from '../api'
import AcceptanceList from './AcceptanceList.vue'

beforeAll(() => startForTest())

it('shows below a work face the holes of no other, however late they come', async () => {
  vi.spyOn(gasApi, 'getWorkFaceList').mockResolvedValue({
    data: { code: 0, data: [{ value: '东翼', number: 2 }, { value: '西翼' }] },
  } as never)
  // The open requests by work face and tab, such as `西翼 false`. Asking again under the same key
  // replaces the earlier entry.
  const answers: Record<string, (body: object) => void> = {}
  vi.spyOn(gasApi, 'getHoleCheckList').mockImplementation(
    ({ workName, isAcceptance }) =>
      new Promise<never>((resolve) => {
        answers[`${workName} ${isAcceptance}`] = (data) => resolve({ data } as never)
      }),
  )
  // One drill site with one hole, whose number follows the site's name in the text: 西1 and hole 1
  // read 西11.
  const holesOf = (drillSite: string) => ({ code: 0, data: [{ drillSite, holeParameters: [{ id: 1, holeNo: 1 }] }] })

  const list = mount(AcceptanceList, { global: { plugins: [router] }, attachTo: document.body })
  const told = () => list.findAll('.content').map((content) => content.text())
  async function tap(text: string) {
    const found = list.findAll('button, [role=tab]').find((button) => button.text().startsWith(text))
    await found?.trigger('click')
    await flushPromises()
  }
  async function arrive(asked: string, body: object) {
    // Does nothing if there was no such request, so a mistyped key shows up only in the next
    // expectation.
    answers[asked]?.(body)
    await flushPromises()
  }

  await flushPromises()
  await tap('西翼')
  await arrive('西翼 false', holesOf('西1'))
  // The answer for the face left behind comes last and must not replace 西1.
  await arrive('东翼 false', holesOf('东1'))
  expect(told()).toEqual(['钻场：西11'])

  await tap('东翼')
  await tap('已验收')
  // Belongs to the tab just left, so the content stays empty.
  await arrive('东翼 false', holesOf('东1'))
  expect(told()).toEqual([''])
  await arrive('东翼 true', { code: 1, msg: '系统维护中' })
  expect(told()).toEqual(['系统维护中重试'])

  await tap('重试')
  // The retry has made a new request under this key. Null data counts as an empty list, not as a
  // failure.
  await arrive('东翼 true', { code: 0, data: null })
  expect(told()).toEqual(['无数据'])
  list.unmount()
})
