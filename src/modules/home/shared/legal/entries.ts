/*
 * Supplies the user agreement and the privacy policy as routes and as launchers. A launcher points
 * to its page by `routerName`, so that name has to match the one given to `route`.
 */
import type { LauncherUserTabConfig } from '@/common/config/module'
import { route, screens } from '@/common/router/route'

/**
 * Both pages come from one dynamic import, so a name passed to `legal` has to be an export of the
 * folder's index.
 */
const legal = screens(() => import('.'))

/** Both home modules offer the legal pages, each for its own edition. */
export const legalRoutes = (edition: '中心端' | '矿端') => [
  route('/UserAgreement', 'UserAgreement', `${edition}用户协议`, legal('UserAgreement'), { anon: true, log: false }),
  route('/PrivacyPolicy', 'PrivacyPolicy', `${edition}隐私政策`, legal('PrivacyPolicy'), { anon: true, log: false }),
]

export const legalLaunchers: LauncherUserTabConfig[] = [
  {
    code: 'USER_AGREEMENT_LAUNCHER_USER_TAB',
    name: '用户协议',
    groupCode: 'group2',
    order: 1,
    routerName: 'UserAgreement',
    icon: 'user_ic_shuoming',
  },
  {
    code: 'PRIVACY_POLICY_LAUNCHER_USER_TAB',
    name: '政策隐私',
    groupCode: 'group2',
    order: 2,
    routerName: 'PrivacyPolicy',
    icon: 'user_ic_safe',
  },
]
