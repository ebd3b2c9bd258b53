import { openAsMine } from '@/modules/account/store'
import type { MineSensorCount } from '../api'

/** `keep` runs first. */
export const openMine = ({ csMineCode: code, orgFullName: name }: MineSensorCount, keep: () => void) =>
  openAsMine('/safe/index', { code, name }, keep)
