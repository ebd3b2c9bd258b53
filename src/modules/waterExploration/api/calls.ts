import { type Bare, type CallOptions, type Path, service } from '@/common/request/service'
import { hosts } from '../module'

/** The body of nearly all answers of these services. */
export interface Envelope<T> {
  /** 200 is success; some leave it out. */
  statusCode?: number | string | null
  message?: string | null
  /** Services for users and messages send this code instead; 0 is success. */
  code?: number | string | null
  msg?: string | null
  data?: T | null
}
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
