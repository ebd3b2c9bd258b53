import { service } from '@/common/request/service'
import { hosts } from '../module'

export const zov = service(hosts.zov)

export type Text = string | null
export type Figure = string | number | null
export type Id = string | number
/** What a list or a figure is narrowed by. */
export type Query = Record<string, string | number>
