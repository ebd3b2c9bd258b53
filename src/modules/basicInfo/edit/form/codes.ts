import type { DictItem } from '@/common/utils/dictUtil'
import { isTrue } from '@/common/utils/isTrue'
import { textOf } from '@/common/utils/textOf'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import { getMbiDict } from '../dictionaries'
import { type FieldConfig, isCoded } from './fields'

/** The entry with this code, after all entries above it. Empty if there is none. */
function wayTo(code: string, items: DictItem[]): DictItem[] {
  for (const item of items) {
    if (String(item.id) === code) return [item]
    const below = wayTo(code, item.children ?? [])
    if (below.length) return [item, ...below]
  }
  return []
}

/** The name of a value in the lists. Empty if one of its codes isn't in them. */
function listedName({ dictKey = '', fullLabel, fullValue }: FieldConfig, value: string) {
  const codes = value.split(',')
  const items = getMbiDict(dictKey)
  const ways = (fullValue ? codes.slice(-1) : codes).map((code) => wayTo(code, items))
  if (ways.some((way) => !way.length)) return ''
  return ways.map((way) => (fullLabel ? way : way.slice(-1)).map(({ label }) => label).join('-')).join(',')
}

/** The field in which the service gives the name of a code: "csMineTypeName" for "csMineTypeCode". */
const givenName = (prop: string) => prop.replace(/(Code|Id)$/, 'Name')

/** The name of a coded field's value. If the lists don't have it, it is the name that the service gave. */
export function nameOf(field: FieldConfig, record: MineRecord) {
  const value = textOf(record[field.prop])
  if (!value) return ''
  if (field.dictKey === 'YES_NO') return isTrue(value) ? '是' : '否'
  return listedName(field, value) || textOf(record[givenName(field.prop)] || record[`${field.prop}Name`])
}

/** A choice with its name. The code comes last: a flag such as "csXFlag" has the same key for both. */
export function chosen(field: FieldConfig, code: string): MineRecord {
  const name = nameOf(field, { [field.prop]: code })
  return { [givenName(field.prop)]: name, [`${field.prop}Name`]: name, [field.prop]: code }
}

/** The record as it is sent: each code has its name beside it. Where nothing was chosen, both are empty texts. */
export function withNames(record: MineRecord, fields: FieldConfig[]) {
  const named = { ...record }
  for (const field of fields.filter(isCoded)) {
    const name = nameOf(field, record)
    if (name) named[givenName(field.prop)] = name
    named[`${field.prop}Name`] = name
    named[field.prop] = record[field.prop] ?? ''
  }
  return named
}
