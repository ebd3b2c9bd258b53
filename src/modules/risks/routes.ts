/*
 * Maps the addresses under /doubleControl to the screens for risks, dangers and transmission.
 */
import { route, screens } from '@/common/router/route'

/**
 * The import sits in a function, so that it can wait until `screens` calls it.
 */
const screen = screens(() => import('./screens'))

/**
 * The first two routes share a title, so only path and name tell them apart.
 */
export const doubleControlRoutes = [
  route('/doubleControl/index', 'doubleControl-index', '双控曲线', screen('RiskOverview')),
  route('/doubleControl/infoTrend', 'doubleControl-trend', '双控曲线', screen('OnlineRate')),
  route('/doubleControl/safeRisk', 'doubleControl-safeRisk', '安全风险清单', screen('RiskList')),
  route('/doubleControl/riskParamesterDetail', 'riskParameter-detail', '风险详情', screen('RiskDetail')),
  route('/doubleControl/hiddenParamester', 'hiddenParameter-index', '隐患台账', screen('DangerLedger')),
  route(
    '/doubleControl/hiddenParamesterDetail',
    'hiddenParameter-index-detail',
    '隐患台账详情',
    screen('DangerDetail'),
  ),
]
