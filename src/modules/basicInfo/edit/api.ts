/*
 * Makes the requests of the forms in which a mine's basic information is edited. Records are
 * stored and removed by kind, and the kind becomes part of the address. Pictures are uploaded in
 * two steps, first the file and then the question for its address. The dictionary and region calls
 * return the raw answer, while most others unwrap it, because `dictionaries.ts` has to tell a
 * refusal from a lost request.
 */
import { failure } from '@/common/failure'
import { type Bare, path, service } from '@/common/request/service'
import { dataOf, listOf, unwrap } from '@/common/request/unwrap'
import { fileForm, uploading } from '@/common/request/uploading'
import type { UploadedFile } from '@/components/form/fields'
import { categoriesOf, storedPictures } from '@/modules/basicInfo/shared/attachments'
import {
  bareRows,
  isSingle,
  type ListKind,
  type MineRecord,
  mineRecords,
  type SingleKind,
} from '@/modules/basicInfo/shared/records'
import { hosts } from './module'

const calls = service(hosts.mineBasicInfoEditLocation)

/** How much of a section is filled in. */
export interface SectionDataStatus {
  frontId?: string | null
  dataTime?: string | null
  fieldFactNum?: number | string | null
  fieldShouldNum?: number | string | null
}

/** An entry of the services' dictionaries. */
export interface DictNode {
  /**
   * Codes come as numbers or texts, so compare them as texts.
   */
  dictCode: string | number
  dictName: string
  children?: DictNode[] | null
}
export interface Region {
  id: string | number
  name: string
  children?: Region[] | null
}
export interface ParentEnterprise {
  csOrgCode: string
  csEnterpriseName: string | null
}

/**
 * Changes the first letter alone: 'someKind' becomes 'SomeKind', which gives the address part
 * 'maintainSomeKind' or 'removeSomeKind'.
 */
const capital = (kind: string) => kind.charAt(0).toUpperCase() + kind.slice(1)

/**
 * A single section has one address for new and changed records. A list entry is changed with `put`
 * if it has an id, and otherwise created with `post`.
 */
function store(kind: SingleKind | ListKind, record: MineRecord) {
  if (isSingle(kind)) return calls.post(path`/enterprisee-services/${kind}/${`maintain${capital(kind)}`}`, record)
  return calls[record.id ? 'put' : 'post'](path`/enterprisee-services/${kind}`, record)
}

/** The address of an uploaded picture. If there is an address, it is good, whatever the answer's code. */
async function addressOf(id: string) {
  const to = path`/enterprisee-services/fileOperator/getUploadFileUrl/${id}`
  const unreadable = (cause?: unknown) => failure('文件读取失败', cause)
  // The body is read directly, without a check of its code.
  const { data: body } = await calls
    .get<Bare<{ data?: string | null } | null>>(to, undefined, { doLoading: false })
    .catch((error) => {
      // A failed request gets the same message as an answer without an address, and keeps its
      // cause.
      throw unreadable(error)
    })
  if (!body?.data) throw unreadable()
  return body.data
}

/**
 * The spread comes first, so a method below would replace a shared one of the same name.
 */
export const mineBasicInfoEditApi = {
  ...mineRecords(calls),
  /** Stores a record. In a list, a record without an id is a new one. */
  save: (kind: SingleKind | ListKind, record: MineRecord) => unwrap(store(kind, record)),
  remove: (kind: ListKind, id: unknown) =>
    unwrap(calls.delete(path`/enterprisee-services/${kind}/${`remove${capital(kind)}`}/${id as string}`)),

  pictures: (record: MineRecord, group: string, category: string) => storedPictures(calls, record, group, category),
  categories: (group: string) => categoriesOf(calls, group),
  // Resolves only when the address is known too. If the second request fails, the whole upload
  // fails, although the service has already taken the file.
  async upload(file: File): Promise<UploadedFile> {
    const to = path`/enterprisee-services/fileOperator/upload`
    // The id may come as a number. As a text it fits the address and the form's value.
    const id = String(await dataOf(calls.post<string | number | null>(to, fileForm(file), uploading)))
    return { id, fileName: file.name, path: await addressOf(id) }
  },

  status: (orgCode: string) =>
    listOf(
      calls.get<SectionDataStatus[] | null>(
        path`/enterprisee-services/checkDataSetting/findCheckDataStatis/${orgCode}`,
      ),
    ),
  /** Loads without a loading sign: the user can read the dashboard meanwhile. */
  dictionaries: () =>
    calls.get<DictNode[] | null>(path`/enterprisee-services/dict/initDict/findTreeInitDict`, undefined, {
      doLoading: false,
    }),
  regions: () => calls.get<Region[] | null>(path`/admin/region/getAllRegion`, undefined, { doLoading: false }),
  // Asks for one page of up to 9999 entries, sorted by name, instead of paging. `loadMbiDict`
  // stops without touching its lists if no rows come back.
  parents: () =>
    bareRows(
      calls.get<Bare<{ records?: ParentEnterprise[] | null } | null>>(
        path`/enterprisee-services/coalMainEnterprise/coalMainEnterprisePage`,
        { current: 1, size: 9999, ascs: 'cs_enterprise_name' },
        { doLoading: false },
      ),
    ),
}
