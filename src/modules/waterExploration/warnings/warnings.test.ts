import { expect, it } from 'vitest'
import { useAuthorization } from '@/modules/account/store'
import { gradeOf } from './grades'
import { searchesMines } from './historyFilter'

it.each([
  ['one', '一级'],
  ['fore', '四级'],
  ['four', '一级'],
  [null, '一级'],
])('a warning of the rank %s is of grade %s', (rank, text) => {
  expect(gradeOf(rank).text).toBe(text)
})

it.each([
  ['L050', false],
  ['L999', false],
  ['L030', true],
])('who belongs to the level %s searches for mines: %s', (OrgLevelKey, searches) => {
  useAuthorization().SET_USER_INFO({ OrgLevelKey })
  expect(searchesMines()).toBe(searches)
})
