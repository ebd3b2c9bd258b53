import { type Bare, type CallOptions, type Path, service } from '@/common/request/service'
import type { Envelope } from '../answers'
import { hosts } from '../module'

const tanshui = service(hosts.tanshuiHost)
export const get = <T>(to: Path, query?: object) => tanshui.get<Bare<Envelope<T>>>(to, query)
export const put = <T>(to: Path, body?: object, options?: CallOptions) =>
  tanshui.put<Bare<Envelope<T>>>(to, body, options)
export const post = <T>(to: Path, body?: object, options?: CallOptions) =>
  tanshui.post<Bare<Envelope<T>>>(to, body, options)

export type Text = string | null
export type Figure = string | number | null
export type Id = string | number

export interface Paged<Row> {
  totalCount?: Figure
  list?: Row[] | null
}
export interface PageCall {
  currentPage: number
  pageSize: number
}

/** A file as plans, designs and reports have it. */
export interface ExplorationFile {
  fileName?: Text
  /** A full address, or a path at the service. */
  fileUrl?: Text
  /** ".pdf" */
  fileType?: Text
}
