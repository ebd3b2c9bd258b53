/*
 * Runs the address book store against test services, through a login and then failed, interrupted
 * and complete loads. One start and one login in `beforeAll` serve the whole run, so contacts and
 * the shown organisation carry over from test to test.
 */
import { beforeAll, expect, it, onTestFinished, vi } from 'vitest'
import { appConfig } from '@/common/config/appConfig'
import { runAs } from '@/common/config/editions'
import { useAuthorization } from '@/modules/account/store'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../backend/services'
import { useAddressBook } from './store'

let services: Services

beforeAll(async () => {
  services = await startForTest('mine')
  await signInForTest()
  // The contacts are fetched by a step that runs after the login, so they have to be waited for.
  await vi.waitFor(() => expect(useAddressBook().addressBookUsers.length).toBeGreaterThan(30))
})

it('is there after a login, and keeps the old one when a later load fails', async () => {
  const book = useAddressBook()
  expect(book.addressBookUsers[0]).toMatchObject({ realname: '陈永福', firstLetter: 'c' })
  book.setCurrentOrgId('53910101')
  // An unknown id is ignored, and the mine stays shown.
  book.setCurrentOrgId('nowhere')
  expect(book.currentOrg.currentOrgName).toBe('宏远煤矿')

  for (const body of [{ code: 1 }, { code: 0, data: null }]) {
    const refusal = answer(services, '/getUserListByOrgIds', body)
    await expect(book.fetchAddressBook()).rejects.toThrow('获取通讯录失败')
    expect(book.addressBookUsers.length).toBeGreaterThan(30)
    refusal.mockRestore()
  }
})

it('says nothing to the next user of an address book that was still loading for the former one', async () => {
  const usual = services.app.fetch
  const book = useAddressBook()
  // Logs out while the request is under way; later requests, those of the new login included, go
  // the usual way.
  vi.spyOn(services.app, 'fetch').mockImplementationOnce(async (...request) => {
    await useAuthorization().logout()
    return usual(...request)
  })
  await expect(book.fetchAddressBook()).rejects.toThrow()
  // The logout has reset the fields, and the late failure must not write its text over them.
  expect(book.notice).toBe('')
  await signInForTest()
  await vi.waitFor(() => expect(book.addressBookUsers.length).toBeGreaterThan(30))
})

it('takes no region without its organisations', async () => {
  // Only this edition takes the tree from the answer; the mine's reads it from the organisation
  // store. The edition is put back even when an expectation fails.
  runAs('center')
  onTestFinished(() => runAs('mine'))
  const reply = answer(services, '/getPhoneBookTree', {
    code: 0,
    data: { users: [{ realname: '赵军' }], orgTree: null },
  })
  const book = useAddressBook()
  book.setCurrentOrgId('53910101')
  await expect(book.fetchAddressBook()).rejects.toThrow('获取通讯录失败')
  // The missing tree throws before either setter, so the old organisations still resolve the id.
  expect(book.currentOrg.currentOrgName).toBe('宏远煤矿')
  reply.mockRestore()
})

it('finds the first letters, and loses nobody to a contact without a name', async () => {
  const people = [{ realname: null }, { realname: '赵军', deptId: '53910101-1' }, { realname: '安静' }]
  const reply = answer(services, '/getUserListByOrgIds', { code: 0, data: people })
  const book = useAddressBook()
  await book.fetchAddressBook()
  // Only the first character counts: 赵 gives z, 安 gives a, and a null name gives no letter.
  expect(book.addressBookUsers.map(({ firstLetter }) => firstLetter)).toEqual([undefined, 'z', 'a'])
  reply.mockRestore()
})

it('adds the call accounts where calls are enabled, without leaving the organisation shown', async () => {
  appConfig.params = { enable_ec_communication: '00' }
  const book = useAddressBook()
  book.setCurrentOrgId('53910101-2')
  // Waits for the call set-up too, which stores the people a second time, now with their accounts.
  await book.fetchAddressBook()
  expect(book.addressBookUsers.some(({ UCAccount }) => UCAccount)).toBe(true)
  expect(book.currentOrg.currentOrgName).toBe('调度室')
})
