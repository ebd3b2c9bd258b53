import { openPath } from '@/common/router/openPath'
import { textOf } from '@/common/utils/textOf'
import type { HoleAcceptance } from '../api'

/** The screen of one hole; `place` names where it was drilled. */
export function openHole(place: string, { id, approveId, holeDetailId, holeNo }: HoleAcceptance) {
  const query = {
    title: `${place} ${textOf(holeNo)}孔`,
    acceptanceId: textOf(id),
    dataId: textOf(approveId),
    holeDetailId: textOf(holeDetailId),
  }
  openPath(`/ts/holeInfo?${new URLSearchParams(query)}`)
}
