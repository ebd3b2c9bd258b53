/*
 * Lists the account screens as routes and splits their code by folder: each screens() call wraps
 * one dynamic import, from which the routes pick a component by name.
 */
import { route, screens } from '@/common/router/route'
// Most starts lead to this screen: its code is loaded at once.
import Login from './login/Login.vue'

/**
 * The names passed to these four must match the exports of the folder's index file, as
 * 'CodeVerify' does in ./reset.
 */
const reset = screens(() => import('./reset'))
const locks = screens(() => import('./locks'))
const main = screens(() => import('./main'))
const settings = screens(() => import('./settings'))

/**
 * sessionCheck sends a locked session to '/login/authenticationPage', so that path and LOCK_SCREEN
 * must change together. Unlike the other '/login' paths, it isn't marked `anon`.
 */
export const routes = [
  route('/platform/main', 'platform-main', '首页', main('Main')),
  route('/platform/share', 'platform-share', '分享', settings('Share')),
  route('/login', 'Login', '登录页面', async () => Login, { anon: true }),
  route('/login/changePwdPage', 'changePwdPage', '修改密码', reset('ChangePwdPage'), { anon: true }),
  route('/login/CodeVerify', 'CodeVerify', '重置密码', reset('CodeVerify'), { anon: true, log: false }),
  route('/login/resetPassword', 'resetPassword', '重置密码', reset('ResetPassword'), { anon: true, log: false }),
  route('/missCode', 'missCode', '收不到验证码', reset('MissCode'), { anon: true, log: false }),
  route('/aboutUs', 'AboutUs', '关于我们', settings('AboutUs'), { anon: true }),
  route('/platform/safetyCenter', 'platform-safetyCenter', '安全中心页面', settings('SafetyCenter')),
  route('/platform/gestureSetting', 'platform-gestureSetting', '', locks('GestureSetting'), { log: false }),
  route('/login/authenticationPage', 'login-authenticationPage', '非账号登录', locks('AuthenticationPage')),
]
