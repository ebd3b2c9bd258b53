export { useAppConfig } from './stores/appConfig'
export { LOGIN_FUNC_TYPE, LOGIN_FUNC_TYPE_LABEL, type LoginFunc, useAuthorization } from './stores/authorization'
export { useMain } from './stores/main'
export { type LogicOrgConfig, useLogicOrg, useMineCoal, useOrg } from './stores/organisation'
