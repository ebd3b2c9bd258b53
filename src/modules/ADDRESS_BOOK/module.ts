/*
 * Exports the module's handle, and the host name filed under addressBook.
 */
import { moduleHandle } from '@/common/config/module'

export const ADDRESS_BOOK = moduleHandle('通讯录', 'ADDRESS_BOOK')

export const hosts = { addressBook: 'address_book_host' }
