import { openPath } from '@/common/router/openPath'
import { textOf } from '@/common/utils/textOf'
import type { AccidentMineRow, AreaYear } from '../api'
import { useAccident } from '../store'

/** The area and the year of the list go along. `keep` goes before. */
export function openRecords({ accidOrgCode }: AccidentMineRow, of: AreaYear, keep = () => {}) {
  keep()
  useAccident().SET_FROM_ONE_PIC_ROUTEER_QUERY(of)
  openPath(`/accidentNew/info?${new URLSearchParams({ accidOrgCode: textOf(accidOrgCode) })}`)
}
