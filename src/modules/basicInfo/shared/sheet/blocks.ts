import type { Part, Write } from '@/components/records/sheet'
import {
  isSingle,
  type ListKind,
  type ListQuery,
  type MineRecord,
  type MineRecords,
  type SingleKind,
} from '@/modules/basicInfo/shared/records'

/** A titled block of a section, which shows one record or a list of them. */
export interface Block {
  title: string
  /** A text beside the title. */
  hint?: string
  kind: SingleKind | ListKind
  /** What is asked for, if not all records with the newest first. */
  query?: ListQuery
  /** The text for a failed request. */
  failure: string
  /** Changes each record before it is shown. */
  prepare?: (record: MineRecord) => MineRecord
  /** How values are written that have no rule of their own. */
  write?: Write
  parts: Part[]
  /** The title of each record, which a tap opens. Without it, the records show without titles. */
  nameOf?: (record: MineRecord) => string
  /** Which records are open at first. With 'always' they can't be closed. */
  open?: 'first' | 'always'
}

/** Loads what a block shows. Undefined if the answer has no list: that isn't the same as an empty list. */
export async function loadBlock(records: MineRecords, block: Block, orgCode: string) {
  const { kind, failure, query, prepare = (record) => record } = block
  if (isSingle(kind)) return prepare(await records.record(kind, orgCode, failure))
  return (await records.list(kind, orgCode, failure, query))?.map(prepare)
}
