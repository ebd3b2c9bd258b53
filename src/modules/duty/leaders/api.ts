import { type CallOptions, path, service } from '@/common/request/service'
import { hosts } from './module'

const settings = service(hosts.signInSettingLocation)

type Text = string | null

export interface MineUser {
  userId?: string | number | null
  realname?: Text
  phone?: string | number | null
  deptId?: string | number | null
  deptName?: Text
  dutyId?: string | number | null
  dutyName?: Text
  dutyNames?: Text[] | null
  isShiftLeader?: boolean | null
}
/** A department with its people. */
interface MineUserGroup {
  deptName?: Text
  /** An empty department may have an empty record here, not a list. */
  users?: MineUser[] | Record<string, never> | null
}

export type ShiftLeaderEntry = Omit<MineUser, 'dutyNames' | 'isShiftLeader'> & { isShiftLeader: true }

export const signInSettingApi = {
  getMineUsers: () => settings.get<MineUserGroup[] | null>(path`/vx-slen-c/mineEmployInfo/getMineUsers`),
  /** Replaces the mine's whole list of shift leaders. */
  addInfo: (leaders: ShiftLeaderEntry[]) =>
    settings.post(path`/vx-slen-c/mineEmployInfo`, leaders, { loadingMsg: '提交中...' }),
  getroleoperationauth: (operationCode: string, options?: CallOptions) =>
    settings.get<boolean | null>(path`/vx-slen-c/mineRoleOperationAuth/getOperationAuth`, { operationCode }, options),
}
