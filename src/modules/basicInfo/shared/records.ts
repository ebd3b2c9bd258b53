import { type Bare, path, type service } from '@/common/request/service'
import { bareOf, unwrap } from '@/common/request/unwrap'

type Calls = Pick<ReturnType<typeof service>, 'get'>

/** What a mine tells of itself in one place, by the names that the service gives its fields. */
export interface MineRecord {
  id?: string | number | null
  /** The mine. */
  csOrgCode?: string | null
  [field: string]: unknown
}

/** What a mine has one record of, and the path that reads it. */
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

/** What a mine has any number of. Some lists come without an envelope. */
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

/** The rows of a page without an envelope; nothing where it has none. */
export async function bareRows<Row>(...answer: Parameters<typeof bareOf<Page<Row> | null>>) {
  const page = await bareOf(...answer)
  return page?.records === undefined ? undefined : (page.records ?? [])
}

/** Which of a mine's records, and in which order: all of them, the newest first, unless said otherwise. */
const ALL = { descs: 'create_time', current: 1, size: 9999 }
export type ListQuery = Partial<typeof ALL>

/** A mine reads its records at another service than the authorities do. `failure` is said where a request fails. */
export const mineRecords = (calls: Calls) => ({
  /** Empty where the mine has none yet. */
  async record(kind: SingleKind, orgCode: string, failure?: string): Promise<MineRecord> {
    const to = path`/enterprisee-services/${kind}/${SINGLE[kind]}/${orgCode}`
    return (await unwrap(calls.get<MineRecord | null>(to), failure)) ?? {}
  },
  /** Nothing where the answer leaves open whether there are any. */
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
