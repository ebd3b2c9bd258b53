import { expect, it } from 'vitest'
import { answer, startForTest } from '@/testing'
import { usePictureCode } from './pictureCode'

const services = await startForTest('center')

it.each([
  [true, true],
  [false, false],
  [{ code: 1, msg: '系统繁忙' }, false],
])('after the answer %o the login needs a picture code: %s', async (body, expected) => {
  answer(services, '/isValidateCode', body)
  const { needed, check } = usePictureCode()
  await check('13800000001')
  expect(needed.value).toBe(expected)
})
