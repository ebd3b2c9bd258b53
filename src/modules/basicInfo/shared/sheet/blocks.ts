import type { Part, Write } from '@/components/records/sheet'
import {
  isSingle,
  type ListKind,
  type ListQuery,
  type MineRecord,
  type MineRecords,
  type SingleKind,
} from '@/modules/basicInfo/shared/records'

/** A titled block of a section, and the records that it draws. */
export interface Block {
  title: string
  /** Stands beside the title. */
  hint?: string
  kind: SingleKind | ListKind
  /** Where a list isn't asked for as usual. */
  query?: ListQuery
  /** Said where the records don't arrive. */
  failure: string
  /** What becomes of each record before it is drawn. */
  prepare?: (record: MineRecord) => MineRecord
  /** How values are written that say nothing else. */
  write?: Write
  parts: Part[]
  /** Each record of a list opens by itself, under this name. Without one it is drawn as it stands. */
  nameOf?: (record: MineRecord) => string
  /** Which of them are open from the start. What is always open has no way to close it. */
  open?: 'first' | 'always'
}

/** What a block draws. A list that the answer leaves out is nothing, and not an empty one. */
export async function loadBlock(records: MineRecords, block: Block, orgCode: string) {
  const { kind, failure, query, prepare = (record) => record } = block
  if (isSingle(kind)) return prepare(await records.record(kind, orgCode, failure))
  return (await records.list(kind, orgCode, failure, query))?.map(prepare)
}
