import { figureOf } from '@/common/utils/figureOf'
import { textOf } from '@/common/utils/textOf'
import { lookForSent } from '@/components/form/lookForSent'
import type { useUnsaved } from '@/components/form/unsaved'
import { isSingle, type MineRecord } from '@/modules/basicInfo/shared/records'
import { mineBasicInfoEditApi } from '../api'
import { type Written, withoutPictures } from './pictures'
import { type FormTable, fieldsOf } from './table'

/** Values as texts that can be compared: the service may give back 3.50 as 3.5. */
const told = (value: unknown) => String(figureOf(value) ?? textOf(value))

/** Stores a record. If an answer was lost, a new record must not be stored twice: most can't be deleted. */
export function storeRecord(
  record: MineRecord,
  table: FormTable,
  orgCode: string,
  written: Written,
  once: ReturnType<typeof useUnsaved>['once'],
): Promise<unknown> {
  const { kind } = table
  if (isSingle(kind) || record.id) return mineBasicInfoEditApi.save(kind, record)

  const fields = fieldsOf(table).filter(({ pictures }) => !pictures)
  const textsOf = (row: MineRecord) => fields.map(({ prop }) => told(row[prop]))
  let rows: MineRecord[] = []
  const listedLike = async (version: string[]) => {
    rows = (await mineBasicInfoEditApi.list(kind, orgCode)) ?? []
    return rows.filter((row) => textsOf(row).join('\n') === version.join('\n')).map(({ id }) => textOf(id))
  }
  return once({
    look: lookForSent(written, textsOf(record), listedLike),
    async send(stored) {
      const earlier = rows.find(({ id }) => textOf(id) === stored)
      // The stored record may have fields that the form doesn't know. They stay.
      await mineBasicInfoEditApi.save(kind, { ...(earlier && withoutPictures(earlier, table, [])), ...record })
      return stored
    },
  })
}
