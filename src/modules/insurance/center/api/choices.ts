import { type Bare, path } from '@/common/request/service'
import type { AreaSearchList } from '@/modules/insurance/shared/regions'
import { type Id, type Text, zov } from './calls'

/** Rows by the letter of their names. */
export type Lettered<Row> = { title?: Text; list?: Row[] | null }[]

export interface InsuredMine {
  corp_id: Id
  CORP_NAME_ALIAS?: Text
  insuranceState?: Text
}

export interface DangerLevel {
  dictCode: Id
  dictName?: Text
}

export const zovDictApi = {
  /** The kinds of service. */
  getDictList: () =>
    zov.get<Bare<{ comZovDictList?: { dictCode: Id; dictName: string }[] | null } | null>>(
      path`/zarov-app/serviceList/getDictList`,
    ),
  /** Lists by the names of their types, which are joined by ",". */
  getExpertDict: (strDictType: string) =>
    zov.get<Bare<Record<string, { label: string }[] | null> | null>>(path`/zarov-app/comZovDict/getSelectList`, {
      strDictType,
    }),
  /** How grave hidden dangers can be, and of what types they are. */
  getRiskTypeDict: () =>
    zov.get<Bare<{ riskLevelList?: DangerLevel[] | null; riskTypeList?: string[] | null } | null>>(
      path`/zarov-app/srvExpertDiagnose/getDictList`,
    ),
}

export const zovMineRecordApi = {
  getMineList: (
    query: Partial<AreaSearchList> & Record<'insuranceState' | 'riskGrade' | 'wsGrade' | 'corpName', string>,
  ) =>
    zov.get<Bare<Lettered<InsuredMine> | null>>(
      path`/zarov-app/dcmMineInfoRecord/dcmMineInfoRecordListByInitial`,
      query,
    ),
}
