import { path } from '@/common/request/service'
import { type Figure, get, type Id, type PageCall, type Paged, type Text } from './calls'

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
  isAddStopNotice?: boolean | null
  isAddSurveyNotice?: boolean | null
  isAddAcceptanceCheck?: boolean | null
  isAddTransferDetection?: boolean | null
  isAddAllowableDriving?: boolean | null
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
  getDrainaccount: (id: Id) => get<DrainAccount>(path`/zizavizuv/api/drainaccount/${id}`),
}
