import { isEdition } from '@/common/config/editions'
import { settings } from '@/common/config/settings'
import type { ResponseEnvelope } from '@/common/request/request'
import { type Answer, type Bare, type CallOptions, path, service } from '@/common/request/service'
import { succeeded } from '@/common/request/unwrap'
import { ParamUtil } from '@/common/utils/paramUtil'
import { SmsUtil } from '@/common/utils/smsUtil'
import { hosts } from './module'

const skyGate = service(hosts.skyGate)
const userCenter = service(hosts.unionUserCenter)

export interface Product {
  productFlag: string
  productSimpleName: string
}

/** The answer of every call that signs in: `code` 1 refuses, and only both tokens together are a login. */
export interface LoginReply {
  code?: number
  msg?: string
  access_token?: string
  refresh_token?: string
  username?: string
  orgLogicCode?: string
  azureOwlProductVos?: Product[]
}

export interface UserInfo {
  userDTO?: {
    id?: string
    realname?: string
    phone?: string | number
    orgId: string
    orgCode: string
    orgName: string
    deptId?: string
    deptName?: string
    /** By which the report server knows him. */
    userWorkId?: string | number
  }
  /** "L050" for whoever belongs to a mine. */
  OrgLevelKey?: string
  dutys?: string[]
  roles?: string[]
  permissions?: string[]
}

export interface Duty {
  dutyName: string
}

/** A node of an organisation tree. Some services send ids and types as numbers, others as text. */
export interface OrgNode {
  id: string
  code?: string
  name?: string
  shortName?: string
  type?: string | number
  /** "L050" for a mine; only the tree of a mine's user tells it. */
  grade?: string
  /** "00" where mines lie below, and no more areas. */
  childrenType?: string | number | null
  children?: OrgNode[] | null
}

/** The build that the platform service announces. */
export interface VersionRecord {
  versionName: string
  versionCode: number | string
  description?: string
  url: string
  /** The lowest build that may still be used. */
  valid: number | string
}

type LoginAnswer = Answer<Bare<LoginReply>>

const basic = (credentials: string): CallOptions => ({ anon: true, headers: { Authorization: `Basic ${credentials}` } })
const platformClient = () => basic(settings.platformClientCredentials)
const userCenterClient = () => basic(settings.userCenterClientCredentials)

/** The mine edition signs in at the user centre with a form, the others at the platform service with JSON. */
function requestToken(form: Record<string, string>, json: Record<string, string>): LoginAnswer {
  const loadingMsg = '登录中...'
  if (!isEdition('mine')) return skyGate.post(path`/demo/oauth/token`, json, { ...platformClient(), loadingMsg })
  const client = userCenterClient()
  const headers = { ...client.headers, 'Content-Type': 'application/x-www-form-urlencoded' }
  return userCenter.post(path`/auth/oauth/token`, ParamUtil.encodeForm(form), { ...client, headers, loadingMsg })
}

export const updateApi = {
  loadUpdateInfo: (packageName: string) =>
    skyGate.get<VersionRecord | null>(path`/demo/app/version/current/${packageName}`, undefined, { anon: true }),
}

export const smsApi = {
  sendSmsCode: (mobile: string, type: 'login' | 'resetpwd') =>
    skyGate.get<boolean>(
      path`/demo/mobile/smsCode`,
      { mobile, type, deviceInfo: SmsUtil.getDeviceInfo() },
      userCenterClient(),
    ),
}

/** Why the service sent no code, in its own words. Those of an unclear success only say that it has answered. */
export function whyNotSent(answer: ResponseEnvelope | null) {
  const isUnclear = succeeded(answer) && typeof answer?.data !== 'boolean'
  return isUnclear ? undefined : answer?.msg
}

/** For calls in the background. The screen decides whether to tell a failure. */
const aside: CallOptions = { anon: true, doLoading: false, silent: true }

export const authApi = {
  needValidateCode: (phone: string) => userCenter.get<Bare<boolean>>(path`/isValidateCode/${phone}`, undefined, aside),

  /** The picture as an address that an image can show. */
  async getValidateCode(randomStr: string) {
    const { data } = await userCenter.get<Bare<ArrayBuffer>>(
      path`/code`,
      { randomStr },
      { ...aside, responseType: 'arraybuffer' },
    )
    return `data:image/png;base64,${btoa(String.fromCharCode(...new Uint8Array(data)))}`
  },

  loginByPassword(username: string, password: string, code: string, randomStr: string) {
    const user = { username, password, code, randomStr }
    return requestToken(
      { ...user, grant_type: 'password', scope: 'server' },
      { ...user, grantType: 'password', scope: 'server' },
    )
  },

  loginBySms: (mobile: string, code: string): LoginAnswer =>
    skyGate.post(
      path`/demo/mobile/token/sms`,
      { mobile, code, deviceInfo: SmsUtil.getDeviceInfo() },
      { ...userCenterClient(), loadingMsg: '登录中...' },
    ),

  loginByRefreshCode: (refreshToken: string) =>
    requestToken(
      { refresh_token: refreshToken, grant_type: 'refresh_token' },
      { grantType: 'refresh_token', refreshToken },
    ),

  loadUnionUserInfo: () => skyGate.get<UserInfo>(path`/admin/user/info`, undefined, { loadingMsg: '加载用户信息...' }),

  loadUserDutyInfo: (dutyId: string) =>
    skyGate.get<Duty>(path`/admin/duty/getById/${dutyId}`, undefined, { loadingMsg: '加载用户职位...' }),

  resetPwd: (mobile: string, code: string, password: string) =>
    skyGate.post(
      path`/demo/mobile/resetpwd`,
      { mobile, code, password, deviceInfo: SmsUtil.getDeviceInfo() },
      platformClient(),
    ),

  loadMyModules: () => skyGate.get<string[] | null>(path`/demo/app/info/myModule`, undefined, { doLoading: false }),

  bindMsgPushEquipment: (registrationId: string) =>
    skyGate.post(path`/bs-pitmon/messageNoticeRecord/bindMsgPushEquipment/${registrationId}`, undefined, {
      doLoading: false,
      silent: true,
    }),
}

export const orgApi = {
  getOrgTree: (orgId: string) =>
    skyGate.get<OrgNode[] | null>(path`/admin/org/simpleTree`, { root: orgId }, { loadingMsg: '机构加载中...' }),
}

export const logicOrgApi = {
  getLogicSelectTree: (query: { logicTreeCode: string; orgId?: string }) =>
    skyGate.get<OrgNode | null>(path`/demo/sysOrg/getLogicSelectTree`, query, { loadingMsg: '逻辑机构加载中...' }),
}

export const mineCoalApi = {
  hasResponsibleAuth: () => skyGate.get<boolean>(path`/bs-pitmon/taskTarget/hasResponsibleAuth`),
}
