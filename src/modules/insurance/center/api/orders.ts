import { type Bare, type CallOptions, path } from '@/common/request/service'
import { ORDERS } from '@/modules/insurance/shared/addresses'
import type { BarePage } from '@/modules/insurance/shared/answers'
import type { AreaSearchList } from '@/modules/insurance/shared/regions'
import { type Figure, type Id, type Text, zov } from './calls'

interface OrderMine {
  orgName?: Text
  orgCode?: Figure
}
export interface OrderExpert {
  thirdCode?: Figure
  thirdPartyOrg?: Text
  profession?: Text
  checkFocus?: Text
}

/** A planned visit of a firm's experts to some mines. */
export interface OrderRow {
  uuid: Id
  serviceType?: Text
  serviceState?: Text
  establishOrgTime?: Text
  establishOrgEndTime?: Text
  servicePlanThirds?: OrderExpert[] | null
  servicePlanMines?: OrderMine[] | null
}

/** What orders are narrowed by. */
export type OrderFilter = Partial<
  Record<
    | 'provList'
    | 'cityList'
    | 'countyList'
    | 'year'
    | 'mineId'
    | 'condition'
    | 'startServiceTime'
    | 'endServiceTime'
    | 'serviceType'
    | 'serviceState'
    | 'notServicePlan'
    | 'dateMark'
    | 'insureOrgCode',
    string
  >
>

interface OrderComment {
  corpName?: Text
  expertName?: Text
  serviceResult?: Figure
  serviceContent?: Text
}
export interface Order extends OrderRow {
  /** Begins with the code of its type. */
  serviceCode?: Text
  serviceTypeCode?: Figure
  establishOrgDate?: Text
  establishOrgEndDate?: Text
  insureOrgName?: Text
  servicePlace?: Text
  /** What services of this type are. */
  serviceContent?: Text
  /** What was done in this service. */
  serviceText?: Text
  servicePlanComments?: OrderComment[] | null
}

type Risks = 'newRisk' | 'stillNotResolveRisk' | 'resolveRisk' | 'notResolveRisk'
/** The hidden dangers at a mine, by what this service has to do with them: how many, and which. */
export type MineRisks = { mineId?: Figure; mineName?: Text } & Partial<Record<`${Risks}Count`, Figure>> &
  Partial<Record<`${Risks}s`, Id[] | null>>

interface OrderPhoto {
  uuid?: Figure
  fileName?: Text
  url?: Text
  photoExplain?: Text
}

export interface OrderDetail {
  /** 1 for whoever may start, record and end it. */
  code?: Figure
  /** 1 for whoever may comment on it. */
  contentCode?: Figure
  /** 1 until something has been recorded. */
  editPlanPhotoCode?: Figure
  servicePlan?: Order | null
  mineRiskCountList?: MineRisks[] | null
  /** The photos as they are shown. */
  serverPhotoList1?: OrderPhoto[] | null
  /** The photos as they are edited. */
  serverPhotoList?: OrderPhoto[] | null
  signPhotoList?: OrderPhoto[] | null
}

export interface ServiceContent {
  serviceCode: string
  signs: string
  serviceContent: string
  uploadInfos: { url: string; photoExplain: string }[]
  expertCheckInfos?: { name: string; profession: string; checkFocus: string }[]
}

export interface OpinionDocument {
  fileName?: Text
  newFileName?: Text
  url?: Text
}

export interface NewOrder {
  serviceType: string
  serviceTypeCode: string
  serviceContent: string
  establishOrgTime: string
  establishOrgEndTime: string
  servicePlace: string
  serviceText: string
  servicePlanThirds: { name: string; thirdCode: string }[]
  servicePlanMines: { name: string; orgCode: string }[]
  insureOrgId: string
  insureOrgName: string
}

export interface ServiceTypes {
  existService?: { typeCode: Id; typeName?: Text; typeIntroduce?: Text }[] | null
  notexistService?: { dictCode: Id; dictName?: Text }[] | null
}
interface NewServiceType {
  insureOrgName: string
  serviceType: string
  serviceTypeCode: string
  typeIntroduce: string
}

type Series = 'serviceCountMonthLis' | 'mineCountMonthLis' | 'expertCountMonthLis' | 'averageMonthList'
type Totals = `${'service' | 'mine' | 'expert'}${'TotalCount' | 'ThisMonth' | 'ThisWeek'}` | 'avgScore'
/** A year's orders month by month, and how many there were in all. */
export type ServiceStatistics = { yearMonthList?: string[] | null } & Partial<Record<Series, Figure[] | null>> &
  Partial<Record<Totals, Figure>>

export const zovOrderApi = {
  getOrderList: (query: OrderFilter & { current?: number; size?: string }, own?: CallOptions) =>
    zov.get<Bare<BarePage<OrderRow> | null>>(ORDERS, query, own),
  getOrderDetail: (id: Id) =>
    zov.get<OrderDetail | null>(path`/zarov-app/servicePlan/getServicePlanDetailById`, { id }),
  getServiceStatistics: (query: AreaSearchList & { year: string }) =>
    zov.get<Bare<ServiceStatistics | null>>(path`/zarov-app/servicePlanStatistics/getServicePlanStatistics`, query),

  getServiceType: (area: Partial<AreaSearchList>) =>
    zov.get<Bare<ServiceTypes | null>>(path`/zarov-app/servicePlan/getServiceContent`, area),
  addServiceType: (type: NewServiceType) => zov.post(path`/zarov-app/serviceList/save`, type),
  /** After a success, `Code` is 0. */
  addOrder: (order: NewOrder) =>
    zov.post<Bare<{ Code?: Figure }>>(path`/zarov-app/servicePlan/addSaveServicePlan`, order),

  /** 0 starts the service, 1 ends it. */
  StartEndService: (code: 0 | 1, id: Id) =>
    zov.put(path`/zarov-app/servicePlan/beginOrEndService`, undefined, { query: { code, id } }),
  editServiceCon: ({ serviceCode, signs, serviceContent, ...body }: ServiceContent) =>
    zov.post<Bare<{ Success?: boolean | Figure }>>(path`/zarov-app/servicePlanPhoto/editServiceContent`, body, {
      query: { serviceCode, signs, serviceContent },
    }),
  /** How an insurer rates a mine on a day, such as "2026-3-5". */
  getDiagnoseResult: (mineId: Id, strDate: string) =>
    zov.get<Bare<{ score?: Figure; grade?: Figure } | null>>(path`/zarov-app/OnlineDiagnosis/getDiagnoseResult`, {
      mineId,
      strDate,
    }),

  /** Draws up the opinion that ends a service. */
  getExpertDoc: (serviceId: Id) =>
    zov.post<OpinionDocument | null>(path`/zarov-app/freeMarkerToWord/exportDocx`, undefined, {
      query: { serviceId },
    }),
  /** Stores the opinion with its order. */
  saveDoc: (serviceId: Id, { fileName, newFileName }: OpinionDocument) =>
    zov.post(path`/zarov-app/freeMarkerToWord/saveAttach`, undefined, {
      query: { serviceId, fileName, newFileName },
    }),
}
