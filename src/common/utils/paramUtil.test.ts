/*
 * Reads an encoded form back with the platform's own parser.
 */
import { expect, it } from 'vitest'
import { ParamUtil } from './paramUtil'

it('keeps a password whole on its way through a form', () => {
  const fields = { password: 'a&b=c+d %矿', scope: undefined }
  // The undefined `scope` comes back as empty text.
  expect(Object.fromEntries(new URLSearchParams(ParamUtil.encodeForm(fields)))).toEqual({ ...fields, scope: '' })
})
