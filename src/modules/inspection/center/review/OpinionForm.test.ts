import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { dataOf } from '@/common/request/unwrap'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { FileUtil } from '@/platform/fileUtil'
import { signInForTest, startForTest } from '@/testing'
import { slencReexamineApi } from '../recordApi'
import OpinionForm from './OpinionForm.vue'

const ORDER = '511'

it('issues an opinion once, whether the network lost it or only its answer', async () => {
  await startForTest('center')
  await signInForTest('何志强')
  const loaded = await dataOf(slencReexamineApi.addSlenReexamineInfo(ORDER))
  const props = { id: ORDER, type: '1', loaded: { ...loaded, canBuildReexaminie: true }, reload: vi.fn() }
  const form = mount(OpinionForm, { props, global: { plugins: [router] } })
  const generate = async () => {
    await form.get('.vx-button').trigger('click')
    await vi.waitFor(() => expect(form.find('.vx-button[disabled]').exists()).toBe(false))
    await flushPromises()
  }

  const { submit } = slencReexamineApi
  const lost = new Error('网络连接失败')
  vi.spyOn(slencReexamineApi, 'submit')
    .mockRejectedValueOnce(lost)
    .mockImplementationOnce(async (opinion) => {
      await submit(opinion)
      throw lost
    })
  const download = vi.spyOn(FileUtil, 'download').mockResolvedValue({} as never)
  const fail = vi.spyOn(toast, 'fail')
  await form.get('textarea').setValue('已按期整改')
  await generate()
  await generate()
  await form.get('textarea').setValue('尚未整改')
  await generate()
  expect(fail).toHaveBeenLastCalledWith(new Error('复查意见书已按修改前的内容生成'))
  expect(download).not.toHaveBeenCalled()

  await form.get('textarea').setValue('已按期整改')
  await generate()
  const { reexaminieAllDtos: opinions } = await dataOf(slencReexamineApi.completeInfo(ORDER))
  expect(opinions).toEqual([{ reexamineId: expect.any(String), reexamineCode: loaded.docNum }])
  expect(download.mock.calls[0]?.[0]).toMatch(new RegExp(`id=${opinions?.[0]?.reexamineId}$`))
})
