/*
 * Declares the authority's inspection calls, grouped by subject, with the shapes of what they send
 * and receive. They all go through the one `slenc` service; those shared with the mines' module
 * come from `inspectionCalls`, bound to the same service. Nothing here unwraps an answer or keeps
 * state: that is left to callers, such as the dictionary loaders.
 */
import { type Bare, path, service } from '@/common/request/service'
import { inspectionCalls, quiet } from '@/modules/inspection/shared/calls'
import type { CheckNode } from '@/modules/inspection/shared/dictionaries'
import { hosts } from './module'

export const slenc = service(hosts.slenc)
/** The calls that the mines' module makes as well. */
export const sharedCalls = inspectionCalls(slenc)

/**
 * Pages count from 1, as `ALL_ROWS` shows.
 */
export interface Page {
  current: number
  size: number
}
/** One page with all rows, since no list promises its order. */
export const ALL_ROWS: Page = { current: 1, size: 9999 }

export interface PageOf<Row> {
  /**
   * May be missing, so a reader needs a fallback such as an empty list, even though `total` is
   * there.
   */
  records?: Row[]
  total: number
}

/**
 * A tree of organisations or regions. The dictionaries turn `id` into an option's value and `name`
 * into its text.
 */
interface Node {
  id: string
  name: string
  children?: Node[]
}

export const slencDictApi = {
  loadAllDict: sharedCalls.dictionaries,
  loadCheckDictNew: sharedCalls.checkItems,
  getOrgTrees: (orgId: string) =>
    slenc.get<Node[]>(path`/vx-slen-c/slenMonitoringProcess/getOrgTrees`, { orgId }, quiet),
  // Asks for three lists in one request. They come back as one record with a list under each type,
  // and `loadExpertLists` makes its nodes from those keys. A type that is dropped from the text
  // here would therefore be missing from the dictionaries too.
  getPersonDict: () =>
    slenc.get<Bare<Record<string, CheckNode[]> | undefined>>(
      path`/zarov/comZovDict/getSelectList`,
      { strDictType: 'expert_edu,expert_title,profession_type' },
      { ...quiet, anon: true },
    ),
  getAllRegion: () => slenc.get<Node[]>(path`/admin/region/getAllRegion`, undefined, { ...quiet, anon: true }),
}

export interface Mine {
  code: string
  name: string
}

export const slencOrgApi = {
  loadOrgTreeMine: () => slenc.get<Node[]>(path`/vx-slen-c/slenMonitoringProcess/getOrgTreeMine`, undefined, quiet),
  // The shorthand makes the variable's name the name of the parameter: `orgID` here, but `orgId`
  // in `getOrgTrees`. Renaming either variable changes the request.
  loadMines: (orgID: string) => slenc.get<Mine[]>(path`/vx-slen-c/slenMonitoringProcess/getMines`, { orgID }),
}

/**
 * A row carries its mines and members as finished text, whereas `Plan` has them as lists of
 * records. A row can therefore not stand in for the plan; `detail` fetches that by its `id`.
 */
export interface PlanRow {
  id: string
  planName: string
  status: number
  startDate: string
  endDate: string
  mines: string
  members: string
}

export interface PlanItem {
  id?: string
  groupId: string
  itemContent?: string
  groupName?: string
  itemName?: string
}

export interface PlanPerson {
  userId: string
  userName: string
  userType: string | number
}

/** An inspection plan as the service keeps it. */
export interface Plan {
  id?: string
  planName: string
  planType: string
  planTypeName: string
  checkType: string
  checkCycle: string
  checkCycleName: string
  startDate: string
  endDate: string
  checkOrgName: string
  remark: string
  /**
   * Can be a text or a boolean, so a plain truth test is not enough: the text "false" would count
   * as true.
   */
  sendToMine: string | boolean
  planMineList: { mineName: string; mineCode: string }[]
  planPersonList: PlanPerson[]
  planItemList: PlanItem[]
  createUserName?: string
  createTime?: string
  status?: number
}

export interface SchemeRow {
  id: string
  projectCode: string
  mineName: string
  planName: string
  nameList: string
  createTime: string
}

/** What an inspection will look at in one mine of a plan. */
export interface Scheme extends SchemeRow {
  mineCode: string
  startDate: string
  endDate: string
  checkOrgId?: string
  checkOrgName?: string
  createUserName?: string
  /**
   * Only the name is certain to be there. Without a `userId`, a person can't be matched with a
   * `PlanPerson` by id.
   */
  slenCheckUpProjectPersonList: { userId?: string; userName: string }[]
  slenCheckUpProjectItemList: PlanItem[]
  projectType: string
  remark?: string
  checkType?: string
}

export const slencPlanApi = {
  planList: (page: Page) => slenc.get<PageOf<PlanRow>>(path`/vx-slen-c/slenCheckUpPlan/queryslenCheckUpPlanPage`, page),
  detail: (id: string) => slenc.get<Plan>(path`/vx-slen-c/slenCheckUpPlan/${id}`),
  withdrawPlan: (id: string) => slenc.get(path`/vx-slen-c/slenCheckUpPlan/recallSlenCheckUpPlan/`, { id }),
  // The `type` travels beside `current` and `size` in one flat record, so a caller adds it to the
  // page, as in `{ ...ALL_ROWS, type }`.
  approvalList: (page: Page & { type: string }) =>
    slenc.get<PageOf<PlanRow>>(path`/vx-slen-c/slenCheckUpPlan/checkUpPlanApprovalPage`, page),
  // Takes the same whole plan as `submit`, and only the address tells the two apart. Neither
  // requires an `id`.
  save: (plan: Plan) => slenc.post(path`/vx-slen-c/slenCheckUpPlan/addSlenCheckUpPlan`, plan),
  submit: (plan: Plan) => slenc.post(path`/vx-slen-c/slenCheckUpPlan/submitSlenCheckUpPlan`, plan),
  approval: (decision: { approvalOpinion: string; relevanceId: string; type: string }) =>
    slenc.get(path`/vx-slen-c/slenCheckUpPlan/agree`, decision),
  delete: (id: string) => slenc.delete(path`/vx-slen-c/slenCheckUpPlan/${id}`),
  projectListForRelate: (page: Page) =>
    slenc.get<PageOf<SchemeRow>>(path`/vx-slen-c/slenCheckUpProject/slenCheckUpProjectRelation`, page),
  projectList: (page: Page) =>
    slenc.get<PageOf<SchemeRow>>(path`/vx-slen-c/slenCheckUpProject/slenCheckUpProjectPage`, page),
  projectDetail: (id: string) => slenc.get<Scheme>(path`/vx-slen-c/slenCheckUpProject/${id}`),
}

/** An enforcement officer; "0" leads the group. */
export interface Officer {
  userId: string
  realname: string
  /**
   * Zero means yes, so a truth test misleads: the number 0 is falsy, while the text "0" is truthy.
   * Comparing `String(isLeader)` with "0" covers both forms and leaves out a missing value.
   */
  isLeader?: string | number
}

export const slencDeptUserApi = {
  userInfoDept: () => slenc.get<Officer[]>(path`/vx-slen-c/slenHandlingDecision/getUserInfoOfDept`),
}

/** A step of an approval. It has no person until somebody has to decide. */
export interface ApprovalStep {
  linkName: string
  relevantPersonName?: string
  approvalResult?: string
  updateDate?: string
}

export const slencApprovalApi = {
  getApprovalTree: (relevanceId: string) =>
    slenc.get<ApprovalStep[]>(path`/vx-slen-c/slenMonitoringProcess/getApprovalTree`, { relevanceId }),
}

/** How the service numbers the records of inspections. */
export interface BookCode {
  bookType: string
  bookName?: string
  areaCode?: string
  initialYear?: string
  teamCode?: string
  /**
   * As text it can keep leading zeros: "001" would become 1 if it were converted to a number.
   */
  initialNumber?: string | number
}

export const slencBookCodeApi = {
  save: (code: BookCode) => slenc.post(path`/vx-slen-c/slenBookCode/saveSlenBookCode`, code),
  // Null is a possible answer, so a screen has to cope with having no numbering to show.
  detail: () => slenc.get<BookCode | null>(path`/vx-slen-c/slenBookCode/getSlenBookCode`),
}

export const slencHomeApi = {
  // Rows are told apart by `busiType`. Either figure may be null or missing, which a reader has to
  // tell from a real 0.
  homeCount: () =>
    slenc.get<{ busiType: string; num?: number | null; noneNum?: number | null }[]>(
      path`/vx-slen-c/slenHandlingDecision/getHomePageCount`,
      undefined,
      quiet,
    ),
  getClockCount: () => slenc.get<number | null>(path`/vx-slen-c/slenClockIn/selectClockCount`, undefined, quiet),
}

export interface MineInfo {
  csMineAddr?: string
  csLegalName?: string
  csMainChargePost?: string
  csLegalTel?: string
}

export const slencMineInfoApi = {
  // The mine's code is a segment of the address here, not a parameter.
  info: (mineCode: string) =>
    slenc.get<MineInfo>(path`/enterprisee-services/coalCorpBasic/viewCoalBasicInfo/${mineCode}`, undefined, {
      headers: { 'Content-Type': 'application/json' },
    }),
}

export const slencUploadApi = {
  batchUpload: sharedCalls.storeFile,
}
