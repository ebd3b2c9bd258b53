/*
 * Checks the way from an empty draft to an application, and what `storedFile` makes of the answer
 * to an upload.
 */
import type { AxiosResponse } from 'axios'
import { expect, it, vi } from 'vitest'
import type { ResponseEnvelope } from '@/common/request/request'
import { storedFile } from '@/modules/insurance/shared/uploads'
import { applicationOf, emptyDraft, problemOf } from './application'

const file = (id: string) => ({ id, fileName: `${id}.png`, path: `http://files.test/${id}` })

it('names what is missing, and hands over the signature first', () => {
  const draft = emptyDraft()
  // Problems are gathered while the draft fills up, so the expected list also fixes the order in
  // which `problemOf` reports them.
  const missing = [problemOf(draft)]
  draft.changeExplain = '已更换密封'
  draft.photos = [file('a'), file('b')]
  missing.push(problemOf(draft))
  draft.signature = [file('sign')]
  expect([...missing, problemOf(draft)]).toEqual(['请输入整改情况说明!', '请完成签名!', ''])
  // The photos were set before the signature, yet 'sign' leads: the order comes from
  // `applicationOf`, not from the filling.
  expect(applicationOf(draft, 'YH1').applyPhotos).toEqual(['sign', 'a', 'b'])
})

it.each([
  [12, '12', 'blob:copy'],
  ['a1,签名.png,http://files.test/a1', 'a1,签名.png,http://files.test/a1', 'http://files.test/a1'],
])('hands over the reference %s as it came, and shows the picture', async (data, id, path) => {
  // '12' has no third part between commas, so its path must come from this stub; the second row
  // brings an address and doesn't need it.
  vi.stubGlobal('URL', { createObjectURL: () => 'blob:copy' })
  const answer = { data: { code: 0, data } } as AxiosResponse<ResponseEnvelope<string | number>>
  expect(await storedFile(new File([], '签名.png'), Promise.resolve(answer))).toEqual({
    id,
    fileName: '签名.png',
    path,
  })
  // The stub has nothing but `createObjectURL`, so the real `URL` must be back for later tests.
  vi.unstubAllGlobals()
})

it('takes an upload without a reference for a failed one', async () => {
  // The code is 0 as in the accepted uploads, so the empty `data` alone makes the difference.
  const answer = { data: { code: 0, data: '' } } as AxiosResponse<ResponseEnvelope<string>>
  await expect(storedFile(new File([], '证明.png'), Promise.resolve(answer))).rejects.toThrow('上传失败')
})
