/*
 * Declares the address book's tab and its detail route, both from one dynamic import.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const addressBookTab = screen('AddressBookTab')

export const routes = [
  route('/platform/addressDetail', 'platform-addressDetail', '通讯录个人页', screen('AddressDetail')),
]
