import { path, service } from '@/common/request/service'
import type { OrgNode } from '@/modules/account/store'
import { hosts } from './module'

const addressBook = service(hosts.addressBook)
// Loaded while the user already works: nothing here blocks taps.
const quietly = { doLoading: false }

/** A contact. The app adds `firstLetter`, and what it needs for calls: `UCAccount`, `UCBindno`, `ECstatus`, `isSelect`. */
export interface AddressBookUser {
  realname?: string
  deptName?: string
  deptId?: string | number
  phone?: string
  /** The first letter of the name in pinyin. */
  firstLetter?: string
  UCAccount?: string
  UCBindno?: string
  ECstatus?: number
  isSelect?: number
}

export interface AddressBookAnswer {
  users?: AddressBookUser[] | null
  orgTree?: OrgNode[] | null
}

export const addressBookApi = {
  fetchAddressBook: (logicTreeCode: string, logicOrgId: string) =>
    addressBook.get<AddressBookAnswer>(path`/demo/phonebook/getPhoneBookTree`, { logicTreeCode, logicOrgId }, quietly),

  fetchAddressBookUsers: (orgIds: string) =>
    addressBook.get<AddressBookUser[]>(path`/admin/user/getUserListByOrgIds`, { orgIds }, quietly),
}
