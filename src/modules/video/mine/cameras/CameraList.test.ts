/*
 * Checks the camera card by itself, then the whole list with both API calls replaced by spies. The
 * list first asks for the professions, and the cameras follow from the tab that is chosen.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { routerKey } from 'vue-router'
import { type CameraRecord, mineVideoApi } from '../api'
import CameraCard from './CameraCard.vue'
import CameraList from './CameraList.vue'
import { cameraLocationIcons } from './places'

it.each<[CameraRecord, picture: string, state: string]>([
  [{ snapPicUrlCloud: '/seen.jpg', locationTypeCode: 'ZJK', online: '0' }, '/seen.jpg', '在线'],
  [{ snapPicUrlCloud: '', locationTypeCode: 'ZJK', online: 0 }, 'ZJK', '在线'],
  [{ locationTypeCode: 'XYZ', online: 1 }, 'OTHER', '离线'],
  [{ locationTypeCode: null, online: null }, 'OTHER', '离线'],
])('of the camera %j it shows %s and %s', async (camera, picture, state) => {
  const card = mount(CameraCard, { props: { camera } })
  const address = () => card.find('img').attributes('src')
  // The expected picture is tried as a place code first. '/seen.jpg' is no code, so it is compared
  // as the address itself.
  expect([address(), card.find('b').text()]).toEqual([cameraLocationIcons.get(picture) ?? picture, state])
  // A picture that fails to load gives way to the drawing for OTHER, whichever one was shown
  // before.
  await card.find('img').trigger('error')
  expect(address()).toBe(cameraLocationIcons.get('OTHER'))
})

const cameras = [{ sourceName: '1号摄像仪' }]
async function openList(...trees: (typeof mineVideoApi.getVideoTree)[]) {
  const getVideoTree = vi.spyOn(mineVideoApi, 'getVideoTree')
  // Each tree answers one call, in the order given, so a second one serves the retry after a
  // failure.
  for (const tree of trees) getVideoTree.mockImplementationOnce(tree)
  const ask = vi.spyOn(mineVideoApi, 'getCameraSettingPage').mockResolvedValue(cameras)
  // The list has to hang in the document, or isVisible could not tell what is hidden.
  const list = mount(CameraList, { attachTo: document.body, global: { provide: { [routerKey as symbol]: {} } } })
  await flushPromises()
  return { list, ask, main: list.find('main') }
}
const professions = async () => [
  { dictName: '采煤', dictCode: 'CM', total: 3 },
  { dictName: '掘进', dictCode: 'JJ', total: '5' },
]

it('counts the cameras of all professions, and asks for those of another one once', async () => {
  const { list, ask } = await openList(professions)
  const tabs = list.findAll('.chip-row button')
  // The totals 3 and '5' are added as numbers to 8; joined as text they would read 35.
  expect(tabs.map((tab) => tab.text())).toEqual(['全部 8', '采煤 3', '掘进 5'])
  // Opening has already asked for 全部, so the first click asks nothing, and neither does the second
  // one on 掘进. Going back to 全部 does ask again, which makes three calls.
  for (const place of [0, 2, 2, 0]) await tabs[place]?.trigger('click')
  await flushPromises()
  expect(ask.mock.calls).toEqual([[undefined], ['JJ'], [undefined]])
})

it('shows no camera of a mine without professions, and all once a lost answer has come', async () => {
  const { list, main } = await openList(async () => [])
  // The spy would still answer with a camera, so the hidden main part shows that the empty tree
  // decides.
  expect([main.isVisible(), list.text()]).toEqual([false, expect.not.stringContaining('暂无数据')])

  const lost = await openList(() => Promise.reject(new Error('加载失败')), professions)
  expect([lost.main.isVisible(), lost.list.text()]).toEqual([false, expect.stringContaining('加载失败')])
  await lost.list.find('.vx-no-result button').trigger('click')
  await flushPromises()
  expect([lost.main.isVisible(), lost.main.text()]).toEqual([true, expect.stringContaining('1号摄像仪')])
})
