/*
 * Presses the button of the mounted opinion form three times: the request fails, then its answer
 * is lost, then it succeeds. The service must hold one opinion afterwards, and the download must
 * be for that one.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { AxiosError } from 'axios'
import { expect, it, vi } from 'vitest'
import { dataOf } from '@/common/request/unwrap'
import { router } from '@/common/router/router'
import { FileUtil } from '@/platform/fileUtil'
import { loseAnswer, signInForTest, startForTest } from '@/testing'
import { slencReexamineApi } from '../recordApi'
import OpinionForm from './OpinionForm.vue'

const ORDER = '511'

it('issues an opinion once, whether the network lost it or only its answer', async () => {
  const services = await startForTest('center')
  await signInForTest('何志强')
  const loaded = await dataOf(slencReexamineApi.addSlenReexamineInfo(ORDER))
  const props = { id: ORDER, type: '1', loaded: { ...loaded, canBuildReexaminie: true }, reload: vi.fn() }
  const form = mount(OpinionForm, { props, global: { plugins: [router] } })
  const generate = async () => {
    await form.get('.vx-button').trigger('click')
    // Waits until no button is disabled, so that the next press isn't made while this one is still
    // handled.
    await vi.waitFor(() => expect(form.find('.vx-button[disabled]').exists()).toBe(false))
    await flushPromises()
  }

  vi.spyOn(slencReexamineApi, 'submit').mockRejectedValueOnce(new AxiosError('网络连接失败'))
  const download = vi.spyOn(FileUtil, 'download').mockResolvedValue({} as never)
  await form.get('textarea').setValue('已按期整改')
  await generate()
  loseAnswer(services, 'submitSlenReexamineInfo')
  await generate()
  // Neither failed press may hand out a document.
  expect(download).not.toHaveBeenCalled()
  await generate()
  const { reexaminieAllDtos: opinions } = await dataOf(slencReexamineApi.completeInfo(ORDER))
  expect(opinions).toEqual([{ reexamineId: expect.any(String), reexamineCode: loaded.docNum }])
  // The `$` ties the id to the end, so id=12 can't pass for opinion 1.
  expect(download.mock.calls[0]?.[0]).toMatch(new RegExp(`id=${opinions?.[0]?.reexamineId}$`))
})
