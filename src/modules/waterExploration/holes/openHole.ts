import { openPath } from '@/common/router/openPath'
import type { Figure, HoleAcceptance } from '../api'

const text = (value?: Figure) => String(value ?? '')

/** The screen of one hole; `place` names where it was drilled. */
export function openHole(place: string, { id, approveId, holeDetailId, holeNo }: HoleAcceptance) {
  const query = {
    title: `${place} ${text(holeNo)}孔`,
    acceptanceId: text(id),
    dataId: text(approveId),
    holeDetailId: text(holeDetailId),
  }
  openPath(`/ts/holeInfo?${new URLSearchParams(query)}`)
}
