import { bareOf } from '@/common/request/unwrap'
import { doubleControlApi } from '../api'

export interface FilterOption {
  text: string
  value: string
}

const dictionary = (type: string) => async (): Promise<FilterOption[]> =>
  ((await bareOf(doubleControlApi.DictList(type), '获取列表失败')) ?? []).map(({ dictName, dictValue }) => ({
    text: dictName,
    value: String(dictValue),
  }))
const accidentTypes = async (): Promise<FilterOption[]> =>
  ((await bareOf(doubleControlApi.SysaccidentTypeList(), '获取列表失败')) ?? []).map(
    ({ accidentTypeName, accidentTypeCode }) => ({
      text: accidentTypeName,
      value: String(accidentTypeCode),
    }),
  )

/** What the risks can be narrowed by, in the order of the screen. */
export const riskFilters = [
  { name: '专业分类', key: 'pointProTypeCode', load: dictionary('PROFESS_TYPE') },
  { name: '事故类型', key: 'eventTypeCode', load: accidentTypes },
  { name: '风险类型', key: 'riskTypeCode', load: dictionary('EVENT_CAUSE_TYPE') },
  { name: '风险等级', key: 'riskLevelCode', load: dictionary('RISK_LEVEL') },
  { name: '评估方法', key: 'ratingMethodCode', load: dictionary('RATING_METHOD') },
]
