import type { Component } from 'vue'
import type { ListKind, MineRecord, SingleKind } from '@/modules/basicInfo/shared/records'
import { type FieldConfig, type FieldGroup, isCoded } from '../form/fields'

/** How a record is kept: its fields, and what it needs beside them. */
export interface FormTable<Kind = SingleKind | ListKind> {
  kind: Kind
  title: string
  groups: FieldGroup[]
  /** Why a record can't be saved, looked for before or after the fields' own checks; empty when it can. */
  before?: (record: MineRecord) => string
  after?: (record: MineRecord) => string
  /** Fills in what follows from other fields, whenever one of those changes. */
  follow?: (record: MineRecord) => void
  /** What draws a `FULL_SLOT`, by the field's name. */
  parts?: Record<string, Component>
  /** What else a section keeps, below the form. */
  below?: Component
  /** Each category of this group has a box for pictures in the form. */
  boxes?: { group: string; groupName: string }
}

type Column = [prop: string, label: string]

/** How any number of records are listed; each opens in its form. */
export interface ListTable extends FormTable<ListKind> {
  add: string
  head: Column[]
  /** What an opened row tells; without it, rows don't open. */
  facts?: Column[]
  canRemove?: boolean
  sorted?: (records: MineRecord[]) => MineRecord[]
  /** An answer without any list leaves the rows as they are. */
  keepsRows?: boolean
  /** The arrow above an open form leaves the whole section. */
  arrowLeaves?: boolean
}

export type SingleTable = FormTable<SingleKind>

export const isList = (table: SingleTable | ListTable): table is ListTable => 'head' in table

export const fieldsOf = ({ groups }: FormTable) => groups.flatMap(({ children }) => children)

/** Fields as an opened row tells them: a code by the name that the service gives it. */
export const factsOf = (fields: FieldConfig[]): Column[] =>
  fields.map((field) => [isCoded(field) ? field.prop.replace(/Code$/, 'Name') : field.prop, field.label ?? ''])
