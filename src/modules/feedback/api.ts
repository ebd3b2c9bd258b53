import type { AxiosResponse } from 'axios'
import { appConfig } from '@/common/config/appConfig'
import { saying } from '@/common/failure'
import type { RequestOptions, ResponseEnvelope } from '@/common/request/request'
import { type Bare, type CallOptions, type Path, path, service } from '@/common/request/service'
import { uploading } from '@/common/request/uploading'
import { ParamUtil } from '@/common/utils/paramUtil'
import { hosts } from './module'

const bsop = service(hosts.bsop)

/** For calls that the user hasn't started: they neither hold him up nor tell him of a failure. */
const unheard = { doLoading: false, silent: true }

type Progress = RequestOptions['onUploadProgress']

/** One visit of a screen or of an activity, its fields in the order in which the log service wants them. */
export type VisitRecord = Record<
  'enterTime' | 'username' | 'orgCode' | 'pageName' | 'subSystem' | 'packageName' | 'leaveTime',
  string
>

export interface EcEntry {
  Phone?: string
  ECAccount?: string
  ECPassword?: string
  ECBindno?: string
  Status?: number
  isSelect?: number
}

export const feedbackLogApi = {
  saveLog: (record: VisitRecord) =>
    bsop.post(path`/vx-mp-log/mtc/savelog`, ParamUtil.encodeForm({ ...record, mark: 'mobile-app' }), {
      ...unheard,
      headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' },
    }),
}

export const feedbackEcApi = {
  fetchEcInfo(phones: string[] = []) {
    const form = formOf({ userPhones: phones.join(',') })
    return bsop.post<EcEntry[] | null>(path`/vx-bsop-up/ecUsers/ecUserMapToApp`, form, unheard)
  },
}

export interface Attachment {
  id: string
  filepath: string
  fileName: string
}

/** A work order, suggestion or complaint as the lists and details show it; each kind fills fields of its own. */
export interface Question {
  id: string
  content: string
  createTime: string
  taskNo?: string
  state?: string
  statusName?: string
  result?: string
  evaluateGrade?: number
  duration?: string
  fromSystem?: string
  fromProduct?: string
  moduleName?: string
  questionType?: string
  mobilePhone?: string
  files?: Attachment[]
}

export interface ChatMessage {
  id: string
  /** 1 the user's, 2 the customer service's. */
  msgType: number | string
  createUser: string
  createTime: string
  content?: string
  filePath?: string
  fileName?: string
}

export interface Product {
  id: string
  productName: string
  avgScore: number | string | null
  number: number | string | null
  /** When the user has rated it before. */
  createTime?: string
}

/** These services answer a page as the body itself, without `data` around it. */
export type Records<Row> = Bare<{ records: Row[] | null; total?: number | string }>

const FAILED = '加载失败'

/**
 * These services count any answer as a success, unless its body says `code` 1: then its reason is shown and nothing
 * that was typed is lost.
 */
export async function accepted<Body>(call: Promise<AxiosResponse<Body>>): Promise<Body> {
  const answer = await call.catch(saying(FAILED))
  const body = answer.data || ({} as Body)
  const { code, msg } = body as Partial<ResponseEnvelope>
  if (String(code) === '1') throw new Error(msg || FAILED)
  return body
}

/** The rows of an accepted answer; one that holds no list has none. */
export async function acceptedList<Row>(call: Promise<AxiosResponse<{ data: Row[] | null }>>): Promise<Row[]> {
  const { data } = await accepted(call)
  return Array.isArray(data) ? data : []
}

/** These services take a file as `pics`. `fileForm()` would name it `file`, as other services want it. */
function formOf(fields: Record<string, string | File>) {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.append(name, value)
  return form
}

export const feedbackApi = {
  getSatisficList: () => bsop.get<Records<Product>>(path`/vx-bsop-up/evaluation/getProAndEva`),
  addEvaluation: (evaluation: object) => bsop.post(path`/vx-bsop-up/evaluation`, evaluation),
  goReminder: (id: string) => bsop.post(path`/vx-bsop-up/evaluation`, { id }),
  revocation: (id: string) => bsop.post(path`/vx-bsop-up/questions/revoke`, undefined, { query: { id } }),
  hasResolve: (id: string, evaluateGrade: number) =>
    bsop.get(path`/vx-bsop-up/questions/mobile/resAndRat`, { id, evaluateGrade }),
  notResolve: (id: string) => bsop.post(path`/vx-bsop-up/questions/unResolved`, { id }),

  getDetail: (to: Path) => bsop.get<Question>(to),
  getPublicData: (to: Path, query: object) => bsop.get<Records<Question>>(to, query, { doLoading: false }),
  publicSubmit: (to: Path, question: object) => bsop.post(to, question, { loadingMsg: '提交中...' }),

  getQuestionTypeList: () =>
    bsop.get<{ dict_name: string; dict_code: string }[]>(path`/vx-bsop-up/dictionary/selDropDownList/vx_question_type`),
  getSyetemList: () => bsop.get<{ id: string; name: string }[]>(path`/vx-bsop-up/productInfo/onlineProductList`),
  getModuleList: (proId: string) =>
    bsop.get<{ id: string; moduleName: string }[]>(path`/vx-bsop-up/questions/mobile/selectProModule`, { proId }),
  upload: (pics: File, onUploadProgress: Progress) =>
    bsop.post<Bare<{ fileData?: { id: string }[] }>>(path`/vx-bsop-up/attachment/insertFiles`, formOf({ pics }), {
      ...uploading,
      onUploadProgress,
    }),

  getChatRecord: (id: string, own?: CallOptions) =>
    bsop.get<ChatMessage[]>(path`/vx-bsop-up/questions/mobile/selectFeedBackById`, { id }, own),
  addChatInfo: (to: Path, id: string, tempContent: string) =>
    bsop.post<ChatMessage[]>(to, { id, tempContent, msgType: 1 }),
  afterRead: (pics: File, pid: string, type: string, onUploadProgress: Progress) =>
    bsop.post<ChatMessage[]>(path`/vx-bsop-up/questionMsg/insertFiles`, formOf({ pics, pid, type }), {
      ...uploading,
      onUploadProgress,
    }),
}

/** Where a stored picture can be seen; the names of files may hold anything. */
export const pictureAddress = (filepath: string) =>
  `${appConfig.getHost(hosts.bsop)}/vx-bsop-up/attachment/getImage?img=${filepath.split('/').map(encodeURIComponent).join('/')}`
