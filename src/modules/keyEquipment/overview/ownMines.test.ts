/*
 * Fills the organisation store with a small tree and checks which mine codes and names `ownMines`
 * draws from it.
 */
import { expect, it } from 'vitest'
import { useOrg } from '@/modules/account/store'
import { ownMines } from './ownMines'

it('finds the mines at any depth, none below another one, and names the others by their codes', () => {
  const mine = (code: string, name: string) => ({ id: code, code, name, grade: 'L050' })
  const region = { id: 'G2', code: 'G2', name: '河湾分公司', grade: 'L040', children: [mine('02', '新源煤矿')] }
  const withDepartment = { ...mine('01', '宏远煤矿'), children: [mine('011', '通风科')] }
  useOrg().SET_ORG_TREE([{ id: 'G1', code: 'G1', name: '集团', children: [withDepartment, region] }])
  const { codes, nameOf } = ownMines()
  expect(codes).toEqual(['01', '02'])
  // G2 is a region and 777 is in no tree, so both fall back to their code as text; null has no
  // code either and gives '--'.
  expect(['02', 'G2', 777, null].map(nameOf)).toEqual(['新源煤矿', 'G2', '777', '--'])
})
