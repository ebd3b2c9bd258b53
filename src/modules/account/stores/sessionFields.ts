import { type FieldsOf, field, local, session, wholeRun } from '@/common/store/moduleStore'
import type { Duty, Product, UserInfo } from '../api'
import { account } from '../module'

/** How a start of the app opens the stored session; all but the phone number unlock it on the phone itself. */
export const LOGIN_FUNC_TYPE = {
  PHONE_NUM: 'PHONE_NUM',
  FINGERPRINT: 'FINGERPRINT',
  FACE: 'FACE',
  GESTURE: 'GESTURE',
} as const
export type LoginFunc = keyof typeof LOGIN_FUNC_TYPE

export const LOGIN_FUNC_TYPE_LABEL: Record<LoginFunc, string> = {
  PHONE_NUM: '手机号密码登录',
  FINGERPRINT: '指纹登录',
  FACE: '刷脸登录',
  GESTURE: '手势登录',
}

/** What the app knows of the signed-in user, and of how far his login has come. */
export const sessionFields = {
  passwordLogin: field('SET_PASSWORD_LOGIN', true, wholeRun),
  accountInfo: field('SET_ACCOUNT_INFO', {} as { username?: string }, local(account, 'accountInfo')),
  loginFunc: field('SET_LOGIN_FUNC', ['PHONE_NUM'] as LoginFunc[], local(account, 'loginFunc')),
  accessToken: field('SET_ACCESS_TOKEN', '', local(account, 'accessToken')),
  refreshToken: field('SET_REFRESH_TOKEN', '', local(account, 'refreshToken')),
  logicTreeCode: field('SET_LOGIC_TREE_CODE', '', local(account, 'logicTreeCode')),
  allowedProducts: field('SET_ALLOWED_PRODUCT', [] as Product[], local(account, 'allowedProduct')),
  /** Whether the tokens have come in this run of the app. */
  tokenRefreshed: field('SET_TOKEN_REFRESHED', false, session(account, 'tokenRefreshed')),
  /** Whether all that the modules need of the user has come, too. */
  allUserInfoLoadFinished: field('SET_ALL_USER_INFO_LOAD_FINISHED', false, session(account, 'allUserInfoLoadFinished')),
  /** Why a renewal got no answer; empty unless the user is asked to try again. */
  interruption: field('SET_INTERRUPTION', ''),
  userInfo: field('SET_USER_INFO', {} as UserInfo, local(account, 'userInfo')),
  dutyInfo: field('SET_DUTY_INFO', {} as Partial<Duty>, local(account, 'dutyInfo')),
  userModules: field('SET_USER_MODULES', [] as string[], local(account, 'userModules')),
  mineInfo: field('SET_CURRENT_MINE_INFO', { mineCode: '', mineName: '' }, local(account, 'mineInfo')),
  resetPwdCountdown: field('SET_RESET_PWD_COUNTDOWN', 0, wholeRun),
}

export type SessionFields = FieldsOf<typeof sessionFields>
