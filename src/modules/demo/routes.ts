import { route, screens } from '@/common/router/route'

// The screens of one chunk arrive together, when the first of them opens.
const screen = screens(() => import('./screens'))

export const routes = [
  route('/demo/index', 'DemoIndex', 'Demo首页', screen('DemoIndex')),
  route('/demo/db', 'DemoDb', 'Demo DB', screen('DemoStorage')),
  route('/demo/dict', 'DemoDict', 'Demo Dict', screen('DemoDict')),
]
