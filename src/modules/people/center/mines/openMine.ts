import { openAsMine } from '@/modules/account/store'
import type { MinePeopleRow } from '../api'

/** `keep` runs first. */
export const openMine = ({ csMineCode: code, csMineShortname: name }: MinePeopleRow, keep?: () => void) =>
  openAsMine('/people/index', { code, name }, keep)
