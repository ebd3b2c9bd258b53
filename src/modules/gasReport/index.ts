import { defineModule } from '@/common/config/module'
import { hosts, runReport } from './module'
import { runReportRoutes } from './routes'

/** How much gas the sensors of a region's mines have read in a day: the most of it, and on average. */
export default defineModule(runReport, {
  apiHostConfig: hosts,
  routerConfigs: runReportRoutes,
  launcherConfigs: [
    {
      code: 'RUN_REPORT_LAUNCHER',
      name: '运行报告',
      order: 1,
      icon: 'yunhangbaobiao',
      routerPath: '/runReport/Index',
      groupCode: 'mwpanHome',
    },
  ],
})
