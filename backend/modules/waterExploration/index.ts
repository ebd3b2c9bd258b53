import type { ModuleServices, Samples } from '../../service'
import { acceptanceServices } from './acceptances'
import { accountServices, accountsOf } from './accounts'
import { analysisServices } from './analyses'
import { done } from './answers'
import { approvalServices, createApprovals, userIdOf } from './approvals'
import { designServices } from './designs'
import { fileOf, fileServices } from './files'
import { ledgerServices } from './ledger'
import { mapServer, mapServices } from './map'
import { createMessages, createWarnings } from './messages'
import { noticeServices } from './notices'
import { seamsOf } from './plan'
import { planServices } from './plans'
import { tunnellingServices } from './tunnelling'

const waterExploration: ModuleServices = (world) => {
  const seams = seamsOf(world)
  const accounts = accountsOf(world, seams)
  const approvals = createApprovals(world)
  const warnings = createWarnings(world, accounts)

  return {
    tanshui_host: {
      ...mapServices(seams),
      ...accountServices(accounts, approvals),
      ...acceptanceServices(accounts, approvals),
      ...ledgerServices(accounts, world),
      ...approvalServices(approvals),
      ...planServices(world, accounts, approvals),
      ...fileServices,
      ...analysisServices(world, accounts, approvals),
      ...tunnellingServices(world, accounts, approvals),
      ...designServices(world, accounts, approvals),
      ...noticeServices(accounts),
      ...createMessages(world, accounts, approvals),
      ...warnings.services,

      'GET /zizavizuv/api/approvalselect': ({ user }) =>
        done({
          designNum: approvals.waitingFor(user, 'design').length,
          planNum: approvals.waitingFor(user, 'plan').length,
          acceptanceNum: String(approvals.waitingFor(user, 'acceptance').length),
          excavationNum: approvals.waitingFor(user, 'tunnelling').length,
          analysisNum: approvals.waitingFor(user, 'transfer').length + approvals.waitingFor(user, 'notice').length,
          warnNum: warnings.count(),
        }),
      'GET /admin/user/info': ({ user }) => done({ userDTO: { id: userIdOf(user) } }),
      'GET /zizavizuv/api/video/historyByWorkNameNotEmpty': () =>
        done({
          workName: '3105运输顺槽',
          historyVideoItems: [
            { surveyWaterMileage: 540, videoItems: [] },
            { surveyWaterMileage: 420, videoItems: [{ videoUrl: '/files/drilling.webm', mimeType: 'video/webm' }] },
          ],
        }),
    },
    geo_server_host: mapServer(seams),
  }
}
export default waterExploration

export const samples: Samples = {
  '/ts/drillDetail': { query: { title: '3105运输顺槽 420米处', drainId: 'tz-2', moduleName: 'all' } },
  '/ts/drillVideo': { query: { videoId: '201' } },
  '/ts/tunnelingReportDetails': { query: { id: 'jj-25' } },
  '/ts/survey/gisDetail': { query: { dillData: JSON.stringify({ drainId: 'tz-2' }) } },
  '/ts/checkAccpetDetail': { query: { id: 'ys-tz-5' } },
  '/ts/planDetail': { query: { id: 'jh-next-1', first: '1' } },
  '/ts/designDetail': { query: { id: 'sj-2' } },
  '/ts/designChangeHostoryList': { query: { id: 'sj-2' } },
  '/ts/designChangedetail': {
    query: { workName: '3105运输顺槽', param: JSON.stringify({ designAlter: { id: 'bg-3' } }) },
  },
  '/ts/designPdf': { query: { ...fileOf('探放水设计汇编.pdf'), index: '0' } },
  '/ts/explorationView': {
    query: {
      pdfName: '探水钻孔验收表',
      pdfUrl: 'services/tanshui_host/CSLE_REPORT/GetReport?type=a.cpt&drainId=tz-2',
    },
  },
  '/ts/planNotice': { query: { noticeType: 'stopTunnelingNotice', dataId: 'jh-tz-2' } },
  '/ts/explorationSearchResult': { query: { params: JSON.stringify({ workName: '3105' }) } },
  '/ts/explorationDetail/:id': { params: { id: 'tz-2' } },
  '/ts/explorationVideoList': { query: { id: 'tz-2', workName: '3105运输顺槽' } },
}
