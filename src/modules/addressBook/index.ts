import { defineModule } from '@/common/config/module'
import { addressBook, hosts } from './module'
import inactiveIcon from './pictures/people.svg'
import activeIcon from './pictures/people-active.svg'
import { addressBookTab, routes } from './routes'

/** The people of the user's organisations, to be found and called. */
export default defineModule(addressBook, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  tabConfigs: [
    { code: 'ADDRESS_BOOK_TAB', name: '通讯录', order: 2, activeIcon, inactiveIcon, component: addressBookTab },
  ],
  processAsyncAfterLogin: [
    { run: () => import('./store').then(({ useAddressBook }) => useAddressBook().fetchAddressBook()) },
  ],
})
