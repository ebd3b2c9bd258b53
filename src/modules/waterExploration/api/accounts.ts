import { path } from '@/common/request/service'
import { type ExplorationFile, type Figure, get, type Id, type PageCall, type Paged, post, type Text } from './calls'

/** One exploration of a face at one mileage. */
export interface DrainAccount {
  id: Id
  tunnelId?: Figure
  workName?: Text
  status?: Text
  surveyWaterMileage?: Figure
  /** A date and a time. */
  surveyWaterDate?: Text
  workOrgName?: Text
  classNoName?: Text
  userList?: { workUserName?: Text }[] | null
  checkPlanId?: Figure
  orgCode?: Figure
  isAddStopNotice?: Figure | boolean
  isAddSurveyNotice?: Figure | boolean
  isAddAcceptanceCheck?: Figure | boolean
  isAddTransferDetection?: Figure | boolean
  isAddAllowableDriving?: Figure | boolean
  isVideo?: Figure | boolean
  /** An empty text or list where there is none. */
  drillingEngineeringSummary?: ExplorationFile | string | unknown[] | null
  /** Stands for `workOrgName` in a search for abnormalities. */
  orgName?: Text
  /** Stands for `classNoName` in a search for abnormalities. */
  className?: Text
  /** Stands for `userList` in a search for abnormalities. */
  planUsers?: { workUserName?: Text; personType?: Figure }[] | null
}

export interface AbnormalFilter {
  tunnelId: string
  startDate: string
  endDate: string
  abNormals: string[]
}

export interface AccountFilter {
  /** The key of the face, the same as `tunnelId`. */
  workName: string
  tunnelId: string
  status: string
  startTime: string
  endTime: string
}

export const accountCalls = {
  getDrainaccountFind: ({ currentPage, pageSize }: PageCall, filter: Partial<AccountFilter> = {}) => {
    const { workName = '', status = '', startTime = '', endTime = '', tunnelId = '' } = filter
    return get<Paged<DrainAccount>>(path`/zizavizuv/api/drainaccount/find`, {
      currentPage,
      pagesize: pageSize,
      workName,
      accomplishStatus: true,
      status,
      startTime,
      endTime,
      tunnelId,
    })
  },
  /** The explorations whose drilling can be analysed. */
  getDrainaccountAcceptanceds: (asked: PageCall & Record<'startTime' | 'endTime' | 'workName' | 'tunnelId', string>) =>
    get<Paged<DrainAccount>>(path`/zizavizuv/api/drainaccount/acceptanceds`, asked),
  postDrainaccountGetByAbNormal: (asked: PageCall & { objParams: Partial<AbnormalFilter> }) =>
    post<Paged<DrainAccount>>(path`/zizavizuv/api/drainaccount/getByAbNormal`, asked),
  getDrainaccount: (id: Id) => get<DrainAccount>(path`/zizavizuv/api/drainaccount/${id}`),
}
