import type { Component } from 'vue'
import type { ListKind, MineRecord, SingleKind } from '@/modules/basicInfo/shared/records'
import { type FieldConfig, type FieldGroup, isCoded } from '../form/fields'

/** The form of a record: its fields, and what else it needs. */
export interface FormTable<Kind = SingleKind | ListKind> {
  kind: Kind
  title: string
  groups: FieldGroup[]
  /** Why a record can't be saved, asked before the fields are checked. Empty if it can. */
  before?: (record: MineRecord) => string
  /** Why a record can't be saved, asked after the fields are checked. Empty if it can. */
  after?: (record: MineRecord) => string
  /** Fills in fields that are computed from others, whenever one of those changes. */
  follow?: (record: MineRecord) => void
  /** The components that draw the `FULL_SLOT` fields, by the fields' names. */
  parts?: Record<string, Component>
  /** What stands below the form. */
  below?: Component
  /** Each category of this group has a box for pictures in the form. */
  boxes?: { group: string; groupName: string }
}

type Column = [prop: string, label: string]

/** A list of records. Each opens in its form. */
export interface ListTable extends FormTable<ListKind> {
  add: string
  head: Column[]
  /** What an opened row shows. Without it, rows don't open. */
  facts?: Column[]
  canRemove?: boolean
  sorted?: (records: MineRecord[]) => MineRecord[]
  /** If an answer has no list at all, the former rows stay. */
  keepsRows?: boolean
  /** The arrow above an open form leaves the whole section, not only the form. */
  arrowLeaves?: boolean
}

export type SingleTable = FormTable<SingleKind>

export const isList = (table: SingleTable | ListTable): table is ListTable => 'head' in table

export const fieldsOf = ({ groups }: FormTable) => groups.flatMap(({ children }) => children)

/** The columns of an opened row, made from fields. A code is shown by its name. */
export const factsOf = (fields: FieldConfig[]): Column[] =>
  fields.map((field) => [isCoded(field) ? field.prop.replace(/Code$/, 'Name') : field.prop, field.label ?? ''])
