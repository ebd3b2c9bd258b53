import { openAsMine } from '@/modules/account/store'
import type { NetworkMineRecord } from '../api'

/** Calls `keep` before it opens the mine. */
export const openMine = (
  { orgCode: code, orgName: name }: Pick<NetworkMineRecord, 'orgCode' | 'orgName'>,
  keep: () => void,
) => openAsMine('/infoUpload/index', { code, name }, keep)
