import type { DictItem } from '@/common/utils/dictUtil'
import { isTrue } from '@/common/utils/isTrue'
import { textOf } from '@/common/utils/textOf'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import { getMbiDict } from '../dictionaries'
import { type FieldConfig, isCoded } from './fields'

/** From the top down to the entry itself. */
function wayTo(code: string, items: DictItem[]): DictItem[] {
  for (const item of items) {
    if (String(item.id) === code) return [item]
    const below = wayTo(code, item.children ?? [])
    if (below.length) return [item, ...below]
  }
  return []
}

/** What the lists call a value; empty while they lack one of its codes. */
function listedName({ dictKey = '', fullLabel, fullValue }: FieldConfig, value: string) {
  const codes = value.split(',')
  const items = getMbiDict(dictKey)
  const ways = (fullValue ? codes.slice(-1) : codes).map((code) => wayTo(code, items))
  if (ways.some((way) => !way.length)) return ''
  return ways.map((way) => (fullLabel ? way : way.slice(-1)).map(({ label }) => label).join('-')).join(',')
}

/** The service names a code beside it, "csMineTypeCode" in "csMineTypeName". */
const givenName = (prop: string) => prop.replace(/(Code|Id)$/, 'Name')

/** The name of a coded field's value. One that the lists lack, or lack for now, keeps the name that came with it. */
export function nameOf(field: FieldConfig, record: MineRecord) {
  const value = textOf(record[field.prop])
  if (!value) return ''
  if (field.dictKey === 'YES_NO') return isTrue(value) ? '是' : '否'
  return listedName(field, value) || textOf(record[givenName(field.prop)] || record[`${field.prop}Name`])
}

/** A choice with its name, by which it is known where the lists are missing. A flag has only one: its value comes last. */
export function chosen(field: FieldConfig, code: string): MineRecord {
  const name = nameOf(field, { [field.prop]: code })
  return { [givenName(field.prop)]: name, [`${field.prop}Name`]: name, [field.prop]: code }
}

/** The record as it is stored: beside each code its name, and texts where nothing was chosen. */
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
