import { unwrap } from '@/common/request/unwrap'
import type { Page } from '@/components/lists/pagedList'
import { type AccidentMineRow, type AreaYear, accidentApi } from '../api'

/** A page of an area's mines with their accidents of a year, or of those among them whose names hold the words. */
export async function loadMines(
  asked: AreaYear & { csMineName?: string },
  current: number,
): Promise<Page<AccidentMineRow>> {
  const page = await unwrap(
    accidentApi.getCentAccidentConditionPage({ ...asked, current, size: 10 }),
    '获取事故列表失败',
  )
  return { rows: page?.records ?? [], total: page?.total, sums: { accidents: page?.accidNum } }
}
