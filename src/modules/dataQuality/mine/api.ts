import { type Bare, type Path, path, service } from '@/common/request/service'
import { bareOf } from '@/common/request/unwrap'
import { useAuthorization } from '@/modules/account/store'
import { asQualityLogin, hosts } from './module'

const dataQuality = service(hosts.dataQualityLocation)

type Text = string | null
type Figure = string | number | null

/** Who built a mine's monitoring, and by which rules it sends. */
export interface MakerContact {
  driver?: Text
  system_maker_name?: Text
  contacts?: Text
  phone?: Text
}
export interface DailySummary {
  daily_count?: Figure
  maker_info?: MakerContact[] | null
}
/** How often one check failed on a day. */
export interface QualityStatistic {
  err_code?: Figure
  err_type_describe?: Text
  errdescribe?: Text
  err_count?: Figure
  driver?: Text
  business?: Text
}
export interface ErrType {
  typename?: Text
  typecode?: Figure
}
export interface ErrInfo {
  errdescribe?: Text
  errcode?: Figure
  /** The code of the type that the check belongs to. */
  typecode?: Figure
}
export interface QualityRecord {
  /** In seconds. */
  record_time?: Figure
  cs_data_time?: Text
  err_type_describe?: Text
  errdescribe?: Text
  /** The data as the mine has sent them. */
  source?: unknown
}
export type RecordsQuery = Pick<QualityStatistic, 'err_code' | 'driver' | 'business'> & { date: string }

/** The data of the safety monitoring, and the rules by which they are checked. */
export const SAFETY_DATA = { business: 'SS', driver: 'DB14SS' }

const get = <Body>(to: Path) => bareOf(dataQuality.get<Bare<Body>>(to, undefined, asQualityLogin()), '拉取数据失败')
const post = <Body>(to: Path, question: object) =>
  bareOf(dataQuality.post<Bare<Body>>(to, question, asQualityLogin()), '拉取数据失败')

const dayOfMine = (date: string) => ({ ...SAFETY_DATA, date, mine_code: useAuthorization().mineCode })

export const mineDataQualityApi = {
  Everydaydaily: (date: string) =>
    post<{ Data?: DailySummary | null } | null>(path`/pitmon-data-tool-orign/quality/mine/daily`, dayOfMine(date)),
  getStatistics: (date: string, err_type?: string) =>
    post<QualityStatistic[] | null>(path`/pitmon-data-tool-orign/quality/mine/statistics`, {
      ...dayOfMine(date),
      err_type,
    }),
  getErrType: () => get<ErrType[] | null>(path`/pitmon-data-tool-orign/basic/err_type`),
  getErrInfo: () => get<ErrInfo[] | null>(path`/pitmon-data-tool-orign/basic/err_info`),
  getList: (query: RecordsQuery, page: number) =>
    post<{ Data?: QualityRecord[] | null; Total?: Figure } | null>(path`/pitmon-data-tool-orign/quality/detail/list`, {
      ...query,
      city_mines: [useAuthorization().mineCode],
      page: String(page),
      size: '10',
    }),
}
