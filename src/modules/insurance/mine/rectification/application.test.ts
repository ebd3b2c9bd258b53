import { expect, it } from 'vitest'
import { applicationOf, emptyDraft, missingIn } from './application'

const file = (id: string) => ({ id, fileName: `${id}.png`, path: `http://files.test/${id}` })

it('names what is missing, and hands over the signature first', () => {
  const draft = emptyDraft()
  const missing = [missingIn(draft)]
  draft.changeExplain = '已更换密封'
  draft.photos = [file('a'), file('b')]
  missing.push(missingIn(draft))
  draft.signature = [file('sign')]
  expect([...missing, missingIn(draft)]).toEqual(['请输入整改情况说明!', '请完成签名!', ''])
  expect(applicationOf(draft, 'YH1').applyPhotos).toEqual(['sign', 'a', 'b'])
})
