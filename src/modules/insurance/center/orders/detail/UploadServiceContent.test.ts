/*
 * Drives the editor of a service's content through its fields, its uploader and its last button,
 * with the calls to the service mocked. `open` mounts it and returns the helpers through which the
 * tests write, add photos and save. An order loaded before each test is the stored state, against
 * which the tests set newer orders, refused uploads and a lost session. What reaches
 * `editServiceCon`, what is emitted and what the fields still show are the results.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { Uploader } from 'vant'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import * as dialog from '@/common/dialog'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import { type Order, zovOrderApi, zovRiskApi } from '../../api'
import type { LoadedOrder } from './order'
import UploadServiceContent from './UploadServiceContent.vue'

beforeAll(() => startForTest('center'))
beforeEach(async () => {
  await signInForTest('魏东林')
  // Stands for an order that nobody has changed since it was opened; a test that needs a newer one
  // mocks this again after mounting.
  vi.spyOn(zovOrderApi, 'getOrderDetail').mockResolvedValue(answered({ code: 0, data: STORED }))
})

const file = (uuid: string) => ({ uuid, fileName: `${uuid}.png`, url: `http://files.test/${uuid}`, photoExplain: uuid })
/**
 * The code begins with 3004, so the profession and focus of each expert are required. The focus
 * "null" is read as unwritten, which leaves a gap to fill before saving.
 */
const STORED: LoadedOrder = {
  code: 1,
  servicePlan: {
    uuid: 'dd-1',
    serviceCode: '300420260101001',
    serviceState: '正在服务',
    serviceText: '查看了工作面',
    servicePlanThirds: [{ thirdPartyOrg: '魏东林', profession: '采矿', checkFocus: 'null' }],
  },
  serverPhotoList: [file('p1'), file('p2')],
  signPhotoList: [file('s1')],
}

function open(detail = STORED) {
  const editor = mount(UploadServiceContent, {
    props: { detail },
    global: { stubs: { teleport: true } },
    attachTo: document.body,
  })
  // Looked up anew at each call, because adding or deleting a photo changes how many caption
  // fields there are.
  const field = (placeholder: string) => editor.findAll(`textarea[placeholder^="${placeholder}"]`)
  return {
    editor,
    photos: () => field('描述').map(({ element }) => (element as HTMLTextAreaElement).value),
    write: (placeholder: string, text: string, place = 0) => field(placeholder)[place]?.setValue(text),
    async add(name: string) {
      // Calls the uploader's own hook, as if a file had been picked; the flush lets the work that
      // follows it settle.
      editor.getComponent(Uploader).props('afterRead')?.({ file: new File([''], name) } as never, {} as never)
      await flushPromises()
    },
    async save() {
      await editor.findAll('.vx-button').pop()?.trigger('click')
      await flushPromises()
    },
  }
}
const answered = (data: unknown) => ({ data }) as never

/**
 * Changes the order alone and keeps the photos and the signature, so that versions differ by
 * nothing else.
 */
const changed = (change: Partial<Order>) => ({ ...STORED, servicePlan: { ...STORED.servicePlan, ...change } })
// The latest order is compared with what was opened and with what is being saved; equal to either,
// it needs no question. "查看了硐室" equals neither, so he is asked. An ended order can't be recorded
// any more, whatever its text.
it.each([
  ['what he opened', STORED, { asked: 0, saved: 1 }],
  ['what he writes, of which the answer got lost', changed({ serviceText: '查看了运输巷' }), { asked: 0, saved: 1 }],
  ['what another expert has written', changed({ serviceText: '查看了硐室' }), { asked: 1, saved: 0 }],
  ['an order that has ended', changed({ serviceState: '服务完成' }), { asked: 0, saved: 0 }],
])('before he saves, the service has %s', async (_, latest, { asked, saved }) => {
  // He declines, so the case in which he is asked ends without saving.
  const ask = vi.spyOn(dialog, 'ask').mockResolvedValue(false)
  const store = vi.spyOn(zovOrderApi, 'editServiceCon').mockResolvedValue(answered({ Success: true }))
  // With a type other than 3004 the missing focus doesn't count, and saving depends on the
  // comparison alone. The code itself is no part of a version.
  const { editor, write, save } = open(changed({ serviceCode: '3001' }))
  await write('请输入服务详情', '查看了运输巷')
  vi.spyOn(zovOrderApi, 'getOrderDetail').mockResolvedValue(answered({ code: 0, data: latest }))
  await save()
  expect([ask, store].map(({ mock }) => mock.calls.length)).toEqual([asked, saved])
  // Otherwise the order that stands behind is loaded anew, and what he wrote stays.
  expect(Boolean(editor.emitted('outdated'))).toBe(!saved)
  // The editor is attached to the document's body and would otherwise still be there in the next
  // case.
  editor.unmount()
})

it('keeps a photo that was refused, with its caption, and sends it before the record', async () => {
  const upload = vi.spyOn(zovRiskApi, 'batchUpload').mockResolvedValue(answered({ code: 1, msg: '存储已满' }))
  const store = vi.spyOn(zovOrderApi, 'editServiceCon').mockResolvedValue(answered({ Success: 1 }))
  const { editor, photos, write, add, save } = open()
  await add('新.png')
  // Stored photos are shown in reverse, p2 before p1, and the new one follows them at place 2.
  await write('描述', '支架', 2)
  // The expert's focus is still empty here, so the content is incomplete and the record can't go
  // out.
  await save()
  expect(store).not.toHaveBeenCalled()
  await write('请输入服务描述', '顶板')
  // Now the content is complete, but the upload answers with code 1. A record sent now would lack
  // the new photo.
  await save()
  expect(store).not.toHaveBeenCalled()
  expect(photos()).toEqual(['p2', 'p1', '支架'])

  // From here the text in `data` is the id of the photo, and it goes into the record whole.
  upload.mockResolvedValue(answered({ code: 0, data: 'n1,新.png,http://files.test/n1' }))
  await save()
  expect(store).toHaveBeenCalledExactlyOnceWith({
    serviceCode: '300420260101001',
    signs: 's1,s1.png,http://files.test/s1',
    serviceContent: '查看了工作面',
    uploadInfos: [
      { url: 'p2,p2.png', photoExplain: 'p2' },
      { url: 'p1,p1.png', photoExplain: 'p1' },
      { url: 'n1,新.png,http://files.test/n1', photoExplain: '支架' },
    ],
    expertCheckInfos: [{ name: '魏东林', profession: '采矿', checkFocus: '顶板' }],
  })
  expect(editor.emitted('saved')).toHaveLength(1)
})

it('takes nine photos at most', async () => {
  vi.spyOn(zovRiskApi, 'batchUpload').mockResolvedValue(answered({ code: 0, data: 'n,n.png,http://files.test/n' }))
  // `Array.from` calls `file` with each digit, which makes eight photos: the ninth fits, the tenth
  // is dropped, and after a deletion there is room for one again.
  const { editor, photos, add } = open({ ...STORED, serverPhotoList: Array.from('12345678', file) })
  await add('九.png')
  await add('十.png')
  expect(photos()).toHaveLength(9)
  await editor.get('[aria-label="删除照片"]').trigger('click')
  await add('九.png')
  expect(photos()).toHaveLength(9)
})

it('comes back after a lost session with all that was written, but not after its own back', async () => {
  // The upload fails, so the new photo exists nowhere but in the draft.
  vi.spyOn(zovRiskApi, 'batchUpload').mockRejectedValue(new Error())
  const first = open()
  await first.write('请输入服务详情', '查看了运输巷')
  await first.add('新.png')
  // The session ends while the editor is still mounted; the order matters, as leaving with a
  // session drops the draft.
  await useAuthorization().logout(true)
  first.editor.unmount()
  await signInForTest('魏东林')

  const next = open()
  await flushPromises()
  // The empty text is the caption of the new photo, which has come back although it was never
  // uploaded.
  expect(next.photos()).toEqual(['p2', 'p1', ''])
  expect(next.editor.get('textarea[placeholder^="请输入服务详情"]').element).toHaveProperty('value', '查看了运输巷')
  // This time the user is signed in and leaves by himself, so the third editor begins with the
  // stored photos.
  next.editor.unmount()
  expect(open().photos()).toEqual(['p2', 'p1'])
})
