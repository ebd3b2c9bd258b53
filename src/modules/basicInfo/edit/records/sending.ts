import { figureOf } from '@/common/utils/figureOf'
import { textOf } from '@/common/utils/textOf'
import type { ListKind, MineRecord } from '@/modules/basicInfo/shared/records'
import { mineBasicInfoEditApi } from '../api'
import { withoutPictures } from './pictures'
import { type FormTable, fieldsOf } from './table'

/** Services may write 3.50 as 3.5. */
const told = (value: unknown) => String(figureOf(value) ?? textOf(value))

/**
 * Sends what a form holds, as often as its writer tries. A new record may be stored though its answer got lost, and a second
 * one would stay, since most can't be deleted: it is looked for among those that weren't `listed` when the form opened.
 */
export function sender(table: FormTable, orgCode: string, listed?: MineRecord[]) {
  const isNew = (row: MineRecord) => !listed?.some(({ id }) => textOf(id) === textOf(row.id))
  async function storedAs(sent: MineRecord) {
    const isSame = (row: MineRecord) =>
      fieldsOf(table).every(({ prop, pictures }) => pictures || told(row[prop]) === told(sent[prop]))
    const rows = await mineBasicInfoEditApi.list(table.kind as ListKind, orgCode)
    const found = rows?.find((row) => isNew(row) && isSame(row))
    return found && withoutPictures(found, table, [])
  }

  let tried: MineRecord | undefined
  let stored: MineRecord | undefined
  return async (record: MineRecord) => {
    if (listed && tried && !record.id) stored ??= await storedAs(tried)
    tried = record
    return mineBasicInfoEditApi.save(table.kind, { ...stored, ...record })
  }
}
