import { appConfig } from '@/common/config/appConfig'
import type { Path } from '@/common/request/service'
import { saveToPhone } from '@/components/saveToPhone'
import { useAuthorization } from '@/modules/account/store'
import { hosts } from './module'

/** Stored files lie below the service's address. */
export const fileBase = () => appConfig.getHost(hosts.slenc) ?? ''

/** Saves a document of the service on the phone. */
export const saveFile = (document: Path, name: string) =>
  saveToPhone(document && fileBase() + document, name, { Authorization: `Bearer ${useAuthorization().accessToken}` })
