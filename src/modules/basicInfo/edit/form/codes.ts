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
  return listedName(field, value) || textOf(record[`${field.prop}Name`] || record[givenName(field.prop)])
}

/** The record as it is stored: beside each code its name, and texts where nothing was chosen. */
export function withNames(record: MineRecord, fields: FieldConfig[]) {
  const named = { ...record }
  for (const field of fields.filter(isCoded)) {
    named[field.prop] = record[field.prop] ?? ''
    named[`${field.prop}Name`] = nameOf(field, record)
  }
  return named
}
