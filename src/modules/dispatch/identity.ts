import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'

/** An alarm administrator, an alarm user, or somebody who only looks. */
export type Role = 'BJADMIN' | 'BJUSER' | 'none'

/** For each right, the roles without it and what they are told. All other roles have it. */
const refusals = {
  attend: { none: '您没有权限关注！' },
  reportMissed: { none: '您没有权限漏报警！' },
  reportFalse: { none: '您没有权限误报警！' },
  cancel: { none: '您没有权限取消报警！' },
  disposeFromHome: { none: '您没有权限处置报警！' },
  disposeFromDetail: { none: '您没有权限处置！' },
  assign: { none: '您没有权限处置！', BJUSER: '您没有权限处置！' },
  assignFromList: { none: '您没有权限处置报警！', BJUSER: '您没有权限处置,请联系管理员！' },
} satisfies Record<string, Partial<Record<Role, string>>>

export type Right = keyof typeof refusals

/** Who looks at the alarms, and what he may do about them. */
export function useIdentity() {
  const { userInfo, accountInfo } = useAuthorization()
  // Only the first role counts.
  const first = userInfo.roles?.[0]
  const role: Role = first === 'BJADMIN' || first === 'BJUSER' ? first : 'none'
  const refusal = (right: Right) => (refusals[right] as Partial<Record<Role, string>>)[role]
  return {
    role,
    /** The account. The service knows the user by it. */
    userId: accountInfo.username ?? '',
    /** The name of the user in the records of alarms. */
    name: userInfo.userDTO?.realname || (accountInfo.username ?? ''),
    may: (right: Right) => !refusal(right),
    /** Runs the action, or tells the user that he may not. */
    run(right: Right, action: () => void) {
      const text = refusal(right)
      if (text) toast.hint(text)
      else action()
    },
  }
}
