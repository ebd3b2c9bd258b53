import { type Bare, path, type service } from '@/common/request/service'
import { bareOf, unwrap } from '@/common/request/unwrap'

type Calls = Pick<ReturnType<typeof service>, 'get'>

/** A record about a mine, with the field names of the service. */
export interface MineRecord {
  id?: string | number | null
  /** The code of the mine. */
  csOrgCode?: string | null
  [field: string]: unknown
}

/** The kinds of which a mine has one record, each with the path that reads it. */
const SINGLE = {
  coalCorpBasic: 'viewCoalBasicInfo',
  coalSummaryInfo: 'viewCoalSummaryInfo',
  coalProdMethod: 'viewCoalProdMethod',
  coalIkedaInfo: 'viewCoalIkedaInfo',
  coalMineLayout: 'viewCoalMineLayout',
  coalDisasterInfo: 'viewCoalDisasterInfo',
  coalCustodyUnit: 'viewCoalCustodyUnit',
  coalWorkPerson: 'viewWorkPerson',
}
export type SingleKind = keyof typeof SINGLE
export const isSingle = (kind: string): kind is SingleKind => kind in SINGLE

/** The kinds of which a mine has many records. `bare` lists come without an envelope. */
const LISTS = {
  coalSeam: { bare: true },
  coalWellbore: { bare: true },
  coalReturnWorkFace: { bare: false },
  coalDriveWorkFace: { bare: false },
  coalReturnWorkFacePro: { bare: true },
  coalDriveWorkFacePro: { bare: true },
  coalConstructUnit: { bare: false },
  coalSupervisionUnit: { bare: false },
  coalEmergencyTeam: { bare: false },
  coalDrawing: { bare: true },
  coalSubsystem: { bare: false },
  coalLicense: { bare: false },
}
export type ListKind = keyof typeof LISTS

interface Page<Row> {
  records?: Row[] | null
}

/** The rows of a page that comes without an envelope. Undefined if the answer has no list. */
export async function bareRows<Row>(...answer: Parameters<typeof bareOf<Page<Row> | null>>) {
  const page = await bareOf(...answer)
  return page?.records === undefined ? undefined : (page.records ?? [])
}

/** All records of a mine, the newest first. */
const ALL = { descs: 'create_time', current: 1, size: 9999 }
export type ListQuery = Partial<typeof ALL>

/** Mines and authorities read the records from different services. `failure` is the text for a failed request. */
export const mineRecords = (calls: Calls) => ({
  /** An empty record if the mine has none yet. */
  async record(kind: SingleKind, orgCode: string, failure?: string): Promise<MineRecord> {
    const to = path`/enterprisee-services/${kind}/${SINGLE[kind]}/${orgCode}`
    return (await unwrap(calls.get<MineRecord | null>(to), failure)) ?? {}
  },
  /** Undefined if the answer has no list: there may be records all the same. */
  async list(
    kind: ListKind,
    csOrgCode: string,
    failure?: string,
    asked?: ListQuery,
  ): Promise<MineRecord[] | undefined> {
    const to = path`/enterprisee-services/${kind}/${`${kind}Page`}`
    const query = { ...ALL, ...asked, csOrgCode }
    if (LISTS[kind].bare) return bareRows(calls.get<Bare<Page<MineRecord> | null>>(to, query), failure)
    return (await unwrap(calls.get<Page<MineRecord> | null>(to, query), failure))?.records ?? []
  },
})
export type MineRecords = ReturnType<typeof mineRecords>
