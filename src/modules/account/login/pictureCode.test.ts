/*
 * Checks when the login asks for a picture code, against services that answer in the test.
 */
import { expect, it, vi } from 'vitest'
import { answer, startForTest } from '@/testing'
import { usePictureCode } from './pictureCode'

const services = await startForTest('center')

// A refusal, such as `code` 1, counts as no code needed.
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

it('counts an answer only for the number that it was asked for', async () => {
  const usual = services.app.fetch
  let answerLate = () => {}
  const late = new Promise<void>((resolve) => {
    answerLate = resolve
  })
  vi.spyOn(services.app, 'fetch').mockImplementation(async (request, ...rest) => {
    if (!request.url.includes('/isValidateCode')) return usual(request, ...rest)
    // The number ending in 2 is asked first but answered last, with false. The one ending in 1
    // gets true at once, and the late false must not overwrite it.
    const mistyped = request.url.endsWith('2')
    if (mistyped) await late
    return Response.json(!mistyped)
  })
  const { needed, check } = usePictureCode()
  const first = check('13800000002')
  await check('13800000001')
  answerLate()
  await first
  expect(needed.value).toBe(true)
})
