/*
 * Reads and writes the personnel files, and fetches the organisations and portraits that go with
 * them. Searching goes through findFiles, which fills in the criteria left out and turns a refusal
 * into an error. Pictures are stored by uploadTo before the file itself is sent, since the file
 * refers to them by the key that the upload returns. The calls go to two groups of paths, and
 * those that search, add, update or upload send no access token.
 */
import { saying } from '@/common/failure'
import { type Bare, type CallOptions, path } from '@/common/request/service'
import { dataOf } from '@/common/request/unwrap'
import { fileForm, uploading } from '@/common/request/uploading'
import type { UploadedFile } from '@/components/form/fields'
import { slenc } from '../../api'

/** A job that somebody has held. */
export interface Job {
  workDateStart: string
  workDateEnd: string
  companyName: string
  department: string
  position: string
  workTasks: string
}

export interface Person {
  uuid: string
  expertName: string
  insureOrgName?: string | null
  /**
   * Number or text. draftOf makes text of it, with '' for a missing one.
   */
  postState?: string | number | null
  /**
   * draftOf takes the first as the portrait and ignores the rest.
   */
  photosList?: string[] | null
}

/** The people under one index key. */
export interface IndexGroup {
  title: string
  list: Person[]
}

/** The region where somebody is registered. */
export interface Residence {
  provinceCode?: string
  province?: string
  cityCode?: string
  city?: string
  countyCode?: string
  county?: string
}

export interface PersonFile extends Person, Residence {
  sex?: string | number
  age?: number
  insureOrgId?: string
  expertPhone?: string
  wechatPhoneNum?: string
  /** The name. Its code is `educationCode`. */
  expertEdu?: string
  /**
   * In a draft the pair is arranged differently: `expertEdu` holds this code and `expertEduName`
   * the name. fileOf turns it back before sending.
   */
  educationCode?: string
  expertTitle?: string
  expertType?: string
  expertIdCard?: string
  certificateNumber?: string
  maxPost?: string
  picUuid?: string
  /**
   * Read under this name, but sent back as `titlePhotos`, a list of texts such as "17&front.jpg"
   * made of key and name.
   */
  titlePhotos1?: { id: string; url: string; photoExplain: string }[] | null
  expertWorkExperience?: Job[] | null
}

export interface Criteria {
  name: string
  phone: string
  postState: string
  expertEdu: string
  expertTitle: string
  expertType: string
  deptIds: string[]
  current?: number
}

export interface Portrait {
  onsiteNum: number
  reexamineNum: number
  mineNum: number
  findAccidentNum: number
  seriousAccidentNum: number
  normalAccidentNum: number
  confirmAccidentNum: number
  waitConfirmAccidentNum: number
  unDealAccidentNum: number
  users?: Member[] | null
}

export interface Member {
  realname: string
  /** "0" leads the group. */
  isLeader?: string | number | null
  phone?: string
}

/** The service of these files takes no access token. */
const anonymous: CallOptions = { anon: true }

export const slencPersonnelApi = {
  getDeptIds: () => slenc.get<string[] | null>(path`/vx-slen-c/slenOrg/getOrgIdsByRole`),
  getAppArea: () => slenc.get<{ key: string; value: string }[] | null>(path`/vx-slen-c/slenOrg/getOrgInfoByUser`),
  /** The five-person groups of an organisation. */
  getWrxzOrgAll: (orgId: string) =>
    slenc.get<{ id: string | number; name: string }[] | null>(path`/vx-slen-c/slenOrg/getWrxzOrgAll`, { orgId }),

  // Bare marks an answer that is the list itself, without an envelope, so callers have to check
  // that it is an array. findFiles does so.
  getList: (criteria: Criteria) =>
    slenc.post<Bare<IndexGroup[]>>(path`/zarov/infExpert/getExperts`, criteria, anonymous),
  // Finds a file by its key or by a phone number. The answer can be null, so check it before use.
  detail: (person: { uuid: string } | { phone: string }) =>
    slenc.get<PersonFile | null>(path`/zarov/infExpert/detail`, person),
  // The photo travels in the query, beside the file in the body.
  add: (file: object, photo: string) =>
    slenc.post(path`/zarov/infExpert/addExpert`, file, { ...anonymous, query: { photo } }),
  update: (file: object, photo: string) =>
    slenc.post(path`/zarov/infExpert/updateExpert`, file, { ...anonymous, query: { photo } }),

  getPortrait: () =>
    slenc.get<{ orgName: string; depts?: { deptId: string; deptName: string }[] | null }[] | null>(
      path`/vx-slen-c/portrait/getPortrait`,
    ),
  getPortraitByDeptId: (deptId: string) =>
    slenc.get<Portrait | null>(path`/vx-slen-c/portrait/getPortraitByDeptId`, { deptId }),
}

export const ANYBODY = { name: '', phone: '', postState: '', expertEdu: '', expertTitle: '', expertType: '' }

/**
 * Criteria left out are sent as empty text, so a search by name alone still carries all the text
 * fields. A criterion passed as undefined would replace that default, so leave it out instead.
 * `deptIds` has no default and is required. The same failure text serves a failed call and a
 * refusal.
 */
export async function findFiles(wanted: Partial<Criteria> & Pick<Criteria, 'deptIds'>, failure: string) {
  const { data: groups } = await slencPersonnelApi.getList({ ...ANYBODY, ...wanted }).catch(saying(failure))
  // The list comes without an envelope. An envelope means a refusal.
  if (!Array.isArray(groups)) throw new Error(failure)
  // Drops index keys without people, whether their list is empty or missing, and keeps the order
  // of the others.
  return groups.filter(({ list }) => list?.length)
}

/**
 * The flag that tells the upload service which kind of picture it gets.
 */
const PHOTO = { portrait: '1', certificate: '2' } as const

/** Stores a picture for somebody's file. */
export const uploadTo =
  (kind: keyof typeof PHOTO) =>
  async (file: File): Promise<UploadedFile> => {
    // Call uploadTo with the kind first: it returns the function that takes the file, so a form
    // field can be given an uploader already bound to its kind.
    const form = fileForm(file, { flag: PHOTO[kind] })
    const { uuid, fileName, fileUrl } = await dataOf(
      slenc.post<{ uuid: string; fileName: string; fileUrl: string } | null>(path`/zarov/infExpert/uploadPhoto`, form, {
        ...uploading,
        ...anonymous,
      }),
      '上传失败',
    )
    // The key becomes `id`, which fileOf later puts before the "&" of a title photo.
    return { id: uuid, fileName, path: fileUrl }
  }
