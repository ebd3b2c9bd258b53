import { appConfig } from '@/common/config/appConfig'
import type { UploadedFile } from '@/components/form/fields'
import { hosts } from './module'

/** Records hold their files as JSON text; none at all may be no text, an empty one, or the JSON of an empty one. */
export function filesOf(text: string | undefined): UploadedFile[] {
  try {
    const files = JSON.parse(text || '[]')
    return Array.isArray(files) ? files : []
  } catch {
    return []
  }
}

/** Stored files lie below the service's address. */
export const fileBase = () => appConfig.getHost(hosts.slenc) ?? ''
