/*
 * Checks the organisation tree, the view of one organisation and the rules for calls on plain
 * data, without a store or a service. One small tree and six people serve the first three tests.
 */
import { expect, it } from 'vitest'
import { describeOrganisation, flattenOrganisations } from './organisations'
import { callRefusal, readContact } from './screens/calls'

// Ids and types as numbers and as text in one tree: the services send both.
const tree = [
  {
    id: '1',
    name: '监管局',
    type: '1',
    children: [
      { id: '2', name: '青石县', type: 1, children: [{ id: '21', name: '宏远煤矿', type: '2' }] },
      { id: '3', name: '局领导', type: '2' },
      { id: '4', name: '监察科', type: 2 },
    ],
  },
]
const person = (realname: string, deptId: string | number, firstLetter?: string) => ({ realname, deptId, firstLetter })
const users = [
  person('周建国', 3, 'z'),
  person('无名', '3'),
  person('董静', '3', 'd'),
  person('何志强', '4', 'h'),
  person('陈永福', 21, 'c'),
  person('挂在县里的人', '2', 'g'),
]

it('counts everybody below an organisation, but nobody who hangs on a branch', () => {
  const organisations = flattenOrganisations(tree, users)
  // The top's 5 is 1 from the county, 3 leaders and 1 in the section; the sixth person hangs on
  // branch 2 and is dropped. The map lists a parent before its children.
  expect([...organisations.values()].map(({ name, userCount }) => [name, userCount])).toEqual([
    ['监管局', 5],
    ['青石县', 1],
    ['宏远煤矿', 1],
    ['局领导', 3],
    ['监察科', 1],
  ])
})

it('lists the leaders as the people of the organisation above, by their first letter', () => {
  const top = describeOrganisation(flattenOrganisations(tree, users), '1')
  // The top has no people of its own and borrows the leaders' list: d before z, and whoever has no
  // letter last.
  expect(top.currentUserList.map(({ realname }) => realname)).toEqual(['董静', '周建国', '无名'])
  // Type 2 sorts before type 1, and equal types keep the tree's order.
  expect(top.currentOrgs.map(({ name }) => name)).toEqual(['局领导', '监察科', '青石县'])
  expect(top).toMatchObject({ currentOrgParentId: '', currentOrgLength: 1 })
})

it('knows the way down', () => {
  const mine = describeOrganisation(flattenOrganisations(tree, users), '21')
  // Climbed by parent id from 21 over 2 to 1; the top's empty parent id ends the climb.
  expect(mine.currentOrgNames.map(({ name }) => name)).toEqual(['监管局', '青石县', '宏远煤矿'])
  expect(mine.currentOrgParentId).toBe('2')
})

it('refuses a call for the first reason that stands in its way', () => {
  const callee = { phone: '2', UCBindno: '8', UCAccount: 'b' }
  const caller = { phone: '1', ECAccount: 'a', ECPassword: 'p' }
  expect(callRefusal({ ...callee, phone: '1' }, {}, false)).toBe('抱歉，您暂未开通此功能')
  // This caller has no account either, but the same number is checked first.
  expect(callRefusal(callee, { phone: '2' }, false)).toBe('不能和自己通话')
  expect(callRefusal({ phone: '2' }, caller, false)).toBe('抱歉，对方暂未开通此功能')
  expect(callRefusal(callee, caller, false)).toBe('未安装通讯组件')
  expect(callRefusal(callee, caller, true)).toBe('')
})

// `undefined` and the cut text fail to parse; `null` and `7` parse, but are no objects.
it.each([undefined, '{"cut', 'null', '7'])('shows nobody for the contact text %s', (text) => {
  expect(readContact(text)).toEqual({})
})
