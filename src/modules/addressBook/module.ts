/*
 * Holds the address book's module handle and its host key.
 */
import { moduleHandle } from '@/common/config/module'

export const addressBook = moduleHandle('通讯录', 'ADDRESS_BOOK')

export const hosts = { addressBook: 'address_book_host' }
