/*
 * Defines the filters for risks, each with a loader that fetches its options when called.
 * Dictionary rows and accident types have different fields, and both are turned into the same
 * pairs of text and value.
 */
import { bareOf } from '@/common/request/unwrap'
import { doubleControlApi } from '../api'

interface FilterOption {
  text: string
  value: string
}

const FAILURE = '获取列表失败'
/**
 * An answer that is no array gives no options. Codes become text, so 3 and '3' end as the same
 * value.
 */
const optionsOf = <Row>(answer: Row[] | null, write: (row: Row) => [text: string, value: string | number]) =>
  (Array.isArray(answer) ? answer : []).map((row): FilterOption => {
    const [text, value] = write(row)
    return { text, value: String(value) }
  })
/**
 * The outer call only fixes the type; the request goes out when the returned function runs.
 */
const dictionary = (type: string) => async () =>
  optionsOf(await bareOf(doubleControlApi.DictList(type), FAILURE), ({ dictName, dictValue }) => [dictName, dictValue])
const accidentTypes = async () =>
  optionsOf(await bareOf(doubleControlApi.SysaccidentTypeList(), FAILURE), (type) => [
    type.accidentTypeName,
    type.accidentTypeCode,
  ])

/** What the risks can be narrowed by, in the order of the screen. */
export const riskFilters = [
  { name: '专业分类', key: 'pointProTypeCode', load: dictionary('PROFESS_TYPE') },
  { name: '事故类型', key: 'eventTypeCode', load: accidentTypes },
  { name: '风险类型', key: 'riskTypeCode', load: dictionary('EVENT_CAUSE_TYPE') },
  { name: '风险等级', key: 'riskLevelCode', load: dictionary('RISK_LEVEL') },
  { name: '评估方法', key: 'ratingMethodCode', load: dictionary('RATING_METHOD') },
]
