import type { AddressBookUser } from '../api'

/** The contact that a route's query carries; nobody where the text is missing or broken. */
export function readContact(item: unknown): AddressBookUser {
  try {
    const contact = JSON.parse(String(item))
    return contact && typeof contact === 'object' ? contact : {}
  } catch {
    return {}
  }
}

/** The services send phone numbers as text or as numbers. */
export const isSamePhone = (a?: string | number, b?: string | number) => String(a) === String(b)

interface Caller {
  phone?: string
  ECAccount?: string
  ECPassword?: string
}

/** Why this call can't be placed, in the order in which the user can do something about it. */
export function callRefusal(callee: AddressBookUser, caller: Caller, installed: boolean) {
  if (isSamePhone(callee.phone, caller.phone)) return '不能和自己通话'
  if (!caller.ECAccount || !caller.ECPassword) return '抱歉，您暂未开通此功能'
  if (!callee.UCBindno || !callee.UCAccount) return '抱歉，对方暂未开通此功能'
  return installed ? '' : '未安装通讯组件'
}
