/*
 * Maps three paths to screens from three separately imported folders; '/login' alone is marked
 * with anon.
 */
import { route, screens } from '@/common/router/route'

const login = screens(() => import('./login'))
const main = screens(() => import('./main'))
const account = screens(() => import('./account'))

export const routes = [
  route('/platform/main', 'platform-main', '首页', main('Main')),
  route('/login', 'Login', '登录页面', login('Login'), { anon: true }),
  route('/platform/safetyCenter', 'platform-safetyCenter', '安全中心页面', account('SafetyCenter')),
]
