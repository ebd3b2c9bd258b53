import { computed } from 'vue'
import { appConfig } from '@/common/config/appConfig'
import { isEdition } from '@/common/config/editions'
import { constantRepo } from '@/common/constant/constantRepo'
import { dataOf } from '@/common/request/unwrap'
import { isLoggedOut } from '@/common/session'
import { field, local, moduleStore } from '@/common/store/moduleStore'
import { type OrgNode, useAuthorization, useLogicOrg, useOrg } from '@/modules/account/store'
import { feedback } from '@/modules/feedback/module'
import { useFeedback } from '@/modules/feedback/store'
import { type AddressBookAnswer, type AddressBookUser, addressBookApi } from './api'
import { addressBook } from './module'
import { describeOrganisation, flattenOrganisations } from './organisations'

export const LOADING = '通讯录加载中...'
const FAILED = '获取通讯录失败'

/** An authority's staff see their region, a mine's staff their mine. */
async function loadAddressBook(): Promise<AddressBookAnswer> {
  if (isEdition('center')) {
    const { logicOrgTreeCode, logicOrgRootId } = useLogicOrg().orgConfig
    return dataOf(addressBookApi.fetchAddressBook(logicOrgTreeCode, logicOrgRootId), FAILED)
  }
  if (isEdition('mine')) {
    const orgId = useAuthorization().userInfo.userDTO?.orgId ?? ''
    return { users: await dataOf(addressBookApi.fetchAddressBookUsers(orgId), FAILED), orgTree: useOrg().orgTree }
  }
  throw new Error('未知应用')
}

/** Everybody whom the user may look up, and the organisation shown. */
export const useAddressBook = moduleStore(
  'AddressBook',
  {
    addressBookUsers: field('SET_ADDRESS_BOOK_USER', [] as AddressBookUser[], local(addressBook, 'addressBookUser')),
    addressBookOrgs: field('SET_ADDRESS_BOOK_ORG', [] as OrgNode[], local(addressBook, 'addressBookORG')),
    currentOrgId: field('SET_CURRENT_ORG_ID', ''),
    /** What stands in place of the people until there are any. */
    notice: field('SET_NOTICE', ''),
  },
  (store) => {
    // Derived, never stored: with nested copies a large region would fill the phone's storage.
    const flattedAddressBook = computed(() => flattenOrganisations(store.addressBookOrgs, store.addressBookUsers))
    const currentOrg = computed(() => describeOrganisation(flattedAddressBook.value, store.currentOrgId))

    function setCurrentOrgId(id: string | number | undefined) {
      if (flattedAddressBook.value.has(String(id))) store.SET_CURRENT_ORG_ID(String(id))
    }

    /** What was loaded before stays until the new address book has come: in an emergency an old one is worth a lot. */
    async function fetchAddressBook() {
      store.SET_NOTICE(LOADING)
      try {
        // Loaded first: if the people had to wait for it, the user could sign out before they are stored.
        const { addFirstLetters } = await import('./firstLetters')
        const { users, orgTree } = await loadAddressBook()
        if (!users || !orgTree) throw new Error(FAILED)
        const contacts = addFirstLetters(users)
        store.SET_ADDRESS_BOOK_ORG(orgTree)
        store.SET_ADDRESS_BOOK_USER(contacts)
        store.SET_NOTICE('')
      } catch (error) {
        // The next user's address book may be loading by now.
        if (!isLoggedOut(error)) store.SET_NOTICE(FAILED)
        throw error
      }
      if (appConfig.isEcCommunicationEnabled()) await setUpCalls()
    }

    async function setUpCalls() {
      if (!constantRepo.MODULE.has(feedback.moduleKey)) throw new Error('未注册运营管理模块')
      const calls = useFeedback()
      await calls.fetchMyEcInfo().catch(console.log)
      const { addressBookUsers } = store
      // Nobody to ask for, or the user has signed out meanwhile.
      if (!addressBookUsers.length) return
      try {
        store.SET_ADDRESS_BOOK_USER(await calls.fetchUsersEcInfo({ addressBookUsers }))
        calls.initWeLink(store.addressBookUsers).catch(console.log)
      } catch (error) {
        console.log(error)
      }
    }

    return { flattedAddressBook, currentOrg, setCurrentOrgId, fetchAddressBook }
  },
)
