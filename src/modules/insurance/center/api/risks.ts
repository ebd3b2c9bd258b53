import { type Bare, path } from '@/common/request/service'
import { fileForm } from '@/common/request/uploading'
import { DANGERS } from '@/modules/insurance/shared/addresses'
import type { BarePage } from '@/modules/insurance/shared/answers'
import { uploadOptions } from '@/modules/insurance/shared/uploads'
import { type Figure, type Id, type Query, type Text, zov } from './calls'

/** The hidden dangers of a mine as its experts count them. */
export interface MineDangers {
  corp_id: Id
  corp_name?: Text
  resolveTotal?: Figure
  resolveNum?: Figure
  noResolveNum?: Figure
}
/** The hidden dangers of one kind at a mine, as a report of the overview counts them. */
export interface ReportedDangers {
  mineId: Id
  mineName?: Text
  /** Such as "重大隐患". */
  type?: Text
  /** The grade that the kind stands for. */
  typeVal?: Figure
  count?: Figure
  sTime?: Text
  eTime?: Text
}

/** An expert has seen the danger. */
export interface Identification {
  expertName?: Text
  diagnosetime?: Text
}
export interface DangerRow {
  diagnoseId: Id
  diagnoseMine?: Text
  mineSafe?: Figure
  /** "已核销" once an expert has seen that it is gone. */
  isResolve?: Text
  /** "已整改" once the mine has said so. */
  mineIsResolve?: Text
  createTime?: Text
  srvDiagnoseExpertInfos?: Identification[] | null
  expertPreDiagnose?: Text
}
export interface Danger extends DangerRow {
  riskCode?: Figure
  diagnoseMineId?: Figure
  riskType?: Text
  riskTypeList?: Text[] | null
  expertSuggest?: Text
  /** The expert who has seen that it is gone. */
  diagnoseExpert?: Text
  /** When he has seen that. */
  diagnosetime?: Text
}
export interface DangerDetail {
  srvExpertDiagnose?: Danger | null
  changeEfficient?: { efficient?: Text; days?: Figure } | null
  srvDiagnoseExpertInfoCount?: Figure
  srvDiagnoseExpertInfos?: Identification[] | null
  srvMineResolveInfo?: { uuid: Id; applyUserName?: Text; applytime?: Text }[] | null
  /** "可以编辑" for whoever may change it. */
  msg?: Text
  /** 1 for whoever may say how it stands. */
  state?: Figure
}

export interface WrittenDanger {
  diagnoseId: string
  diagnoseMineId: string
  diagnoseMine: string
  riskType: string
  mineSafe: string
  mineSafeName: string
  serviceCode: string
  contentList: string
  expertPreDiagnose?: string
  expertSuggest?: string
}

/** What a mine has sent about a danger that it put right. */
export interface Rectification {
  changeExplain?: Text
  proves?: Text[] | null
  sign?: Text[] | null
}

/** A mine with the risks that experts, the online diagnosis and its sensors tell of. */
export interface MineRiskCounts {
  corp_id: Id
  corp_name?: Text
  expertDiagnoseCount?: Figure
  onlineRiskTestCount?: Figure
  dataRealTimeMonitorCount?: Figure
}
export interface MineRiskDetail {
  dataRealTimeMonitor?: { corpName?: Text; hisCount?: Figure; count?: Figure } | null
  expertDiagnoseList?: { resolveTotal?: Figure; resolveNum?: Figure; noResolveNum?: Figure }[] | null
  mineStatusName?: Text
  insurance_state?: Text
  onlineRiskTest?: { risk_score?: Figure; rise_level_name?: Text }[] | null
}

export interface RiskStatistics {
  regionNameList?: Text[] | null
  resolvedListByArea?: Figure[] | null
  unsolvedListByArea?: Figure[] | null
  resolvedTotalCount?: Figure
  unsolvedTotalCount?: Figure
  countAreaTypeList?: { riskType?: Text; countSum?: Figure; riskCountByArea?: Figure[] | null }[] | null
}

export const zovRiskApi = {
  getRiskDiagnose: (query: Query) =>
    zov.get<Bare<BarePage<MineRiskCounts> | null>>(path`/zarov-app/riskHiddenDanger/riskHiddenDangerList`, query),
  getRiskDiagnoseDetail: (diagnoseMineId: Id) =>
    zov.get<Bare<MineRiskDetail | null>>(path`/zarov-app/riskHiddenDanger/riskHiddenDangerDetialByMineId`, {
      diagnoseMineId,
    }),
  getRiskStatics: (query: Query) =>
    zov.get<Bare<RiskStatistics | null>>(path`/zarov-app/riskStatistics/getRiskStatistics`, query),

  getExpertDiagnose: (query: Query) =>
    zov.get<Bare<BarePage<MineDangers> | null>>(
      path`/zarov-app/riskHiddenDanger/getRiskHiddenDangerCountByCondition`,
      query,
    ),
  getExpertDiagnoseReport: (filter: { current: number }, sTime: string, eTime: string) =>
    zov.post<Bare<BarePage<ReportedDangers> | null>>(path`/zarov-app/srvExpertDiagnose/listDiagnose`, filter, {
      query: { sTime, eTime, current: filter.current },
    }),
  getRiskListByCondition: (query: Query) => zov.get<Bare<BarePage<DangerRow> | null>>(DANGERS, query),
  getMineDiagnosedDetail: (id: Id) =>
    zov.get<Bare<DangerDetail | null>>(path`/zarov-app/srvExpertDiagnose/getExpertDiagnoseDetailById`, { id }),

  addRisk: (danger: WrittenDanger) => zov.post(path`/zarov-app/srvExpertDiagnose/addSrvExpertDiagnose`, danger),
  editRisk: (danger: WrittenDanger) => zov.put(path`/zarov-app/srvExpertDiagnose/editSrvExpertDiagnose`, danger),
  /** 1 says that it is gone, 0 that it is still there. */
  resolveDiagnose: (expertDiagnoseId: Id, isCanel: 0 | 1) =>
    zov.post(path`/zarov-app/srvDiagnoseExpertInfo/isCheckCancel`, undefined, { query: { expertDiagnoseId, isCanel } }),
  getResolveDetail: (id: Id) =>
    zov.get<Rectification | null>(path`/zarov-app/srvExpertDiagnose/getMineResolveDetail`, { id }),

  /** Stores photos of a service, or the signature below it; answers the reference by which they are known. */
  batchUpload: (files: File[], flag: string, kind: 'sign' | 'server', serviceId: Id) =>
    zov.post<string>(
      path`/zarov-app/servicePlanPhoto/obsServiceUpload`,
      fileForm(files, { flag, sign: kind, serviceId }),
      uploadOptions(kind),
    ),
}
