/*
 * Mounts the editor for an item without dangers, adds one, and checks that the signed-in user is
 * its finder, in the cell and as the ticked choice.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import DangerEditor from './DangerEditor.vue'

it('knows the user among the officers, whose ids may be numbers, and names him as who found the danger', async () => {
  await startForTest('center')
  await signInForTest('何志强')
  const { userInfo, SET_USER_INFO } = useAuthorization()
  SET_USER_INFO({ ...userInfo, userDTO: { ...userInfo.userDTO, id: '3' } } as typeof userInfo)
  // The ids are numbers while the user's id is the text '3', so a strict comparison without
  // conversion would find nobody. The cast hides this from the type checker.
  const officers = [
    { userId: 2, realname: '唐雪' },
    { userId: 3, realname: '何志强' },
  ] as unknown as { userId: string; realname: string }[]
  const item = { id: '1021', value: '1021', text: '风量', label: '风量', slenCheckUpOnsiteItems: [] }
  // With teleport stubbed, the list stays inside the wrapper, where editor.get can find it.
  const editor = mount(DangerEditor, {
    props: { item, officers, mine: { code: '1', name: '金河煤矿' }, day: '' },
    global: { stubs: { teleport: true } },
  })
  await editor.get('button.add').trigger('click')
  const finder = editor.findAll('.van-cell').find((cell) => cell.text().startsWith('隐患发现人'))
  expect(finder?.text()).toContain('何志强')
  await finder?.trigger('click')
  await flushPromises()
  expect(editor.get('.pick-list button:has(.van-icon-success)').text()).toBe('何志强')
})
