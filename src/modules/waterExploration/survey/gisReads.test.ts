/*
 * Feeds answer bodies to featuresOf and checks which ones give features and which fail: an empty
 * list passes unless the body refuses, or brings no code 0 where saysSuccess asks for one.
 */
import { expect, it } from 'vitest'
import { featuresOf } from './gisReads'

const asked = (data: unknown) => Promise.resolve({ status: 200, data }) as Parameters<typeof featuresOf>[0]

it.each([
  [{ code: '0', data: null }, []],
  [{ data: [] }, []],
  [{ code: 1, data: [{}] }, [{}]],
])('finds features in %j', async (body, features) => {
  await expect(featuresOf(asked(body))).resolves.toEqual(features)
})

it.each([
  [{ code: 1, data: [] }, false],
  [{ statusCode: 500, data: [] }, false],
  [{ code: 0, data: '系统维护中' }, true],
  [{ code: 1, data: [{}] }, true],
  [{ data: [] }, true],
])('takes %j for no empty map', async (body, saysSuccess) => {
  await expect(featuresOf(asked(body), saysSuccess)).rejects.toThrow()
})
