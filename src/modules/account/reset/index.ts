export { default as ChangePwdPage } from './ChangePwdPage.vue'
export { default as CodeVerify } from './CodeVerify.vue'
export { default as MissCode } from './MissCode.vue'
export { default as ResetPassword } from './ResetPassword.vue'
