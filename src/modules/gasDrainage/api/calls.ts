import { type Path, service } from '@/common/request/service'
import { hosts } from '../module'

const gas = service(hosts.gasHost)
/** The services send null where they have nothing. */
export const get = <T>(to: Path, query?: object) => gas.get<T | null>(to, query)
export const post = (to: Path, body: object) => gas.post(to, body)
export const put = (to: Path) => gas.put(to)
export const remove = (to: Path) => gas.delete(to)

export type Text = string | null
export type Figure = string | number | null
export type Id = string | number

export interface Paged<Row> {
  items?: Row[] | null
  totalCount?: Figure
}
export interface PageCall {
  pageIndex: number
  pageSize: number
}

/** A full address, or a path at the service. */
export interface GasFile {
  fileUrl?: Text
}
