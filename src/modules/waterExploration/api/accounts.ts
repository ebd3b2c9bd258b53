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
  /** Whether it has the document. */
  isAddStopNotice?: Figure | boolean
  isAddSurveyNotice?: Figure | boolean
  isAddAcceptanceCheck?: Figure | boolean
  isAddTransferDetection?: Figure | boolean
  isAddAllowableDriving?: Figure | boolean
  isVideo?: Figure | boolean
  /** An empty text or list where there is none. */
  drillingEngineeringSummary?: ExplorationFile | string | unknown[] | null
  /** Where an abnormality was searched for, some facts go by other names. */
  orgName?: Text
  className?: Text
  planUsers?: { workUserName?: Text; personType?: Figure }[] | null
}

export interface AbnormalFilter {
  tunnelId: string
  startDate: string
  endDate: string
  abNormals: string[]
}

export interface AccountFilter {
  /** The key of a face, which goes out under both names. */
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
  /** Those whose drilling can be analysed. */
  getDrainaccountAcceptanceds: (asked: PageCall & Record<'startTime' | 'endTime' | 'workName' | 'tunnelId', string>) =>
    get<Paged<DrainAccount>>(path`/zizavizuv/api/drainaccount/acceptanceds`, asked),
  postDrainaccountGetByAbNormal: (asked: PageCall & { objParams: Partial<AbnormalFilter> }) =>
    post<Paged<DrainAccount>>(path`/zizavizuv/api/drainaccount/getByAbNormal`, asked),
  getDrainaccount: (id: Id) => get<DrainAccount>(path`/zizavizuv/api/drainaccount/${id}`),
}
