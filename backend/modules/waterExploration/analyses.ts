/*
 * Serves the analysis of drilled holes and the two documents that follow it, the transfer and the
 * notice. On creation it begins approvals for the accounts, chosen by their place in the list;
 * later requests look those up by a prefixed drainId. Hole data come from holesOf, rows from
 * accountRecord, and the decisions go to the shared Approvals store. The accounts must therefore
 * be complete and in their final order before this is called.
 */
import type { ServiceTable } from '../../service'
import type { World } from '../../world'
import { accountRecord } from './accounts'
import { done, isWithin, pageOf } from './answers'
import type { Approvals } from './approvals'
import { clipUrlOf, holesOf, videoUrlOf } from './drilling'
import type { Site } from './plan'

/** Explorations, by their place in the list, that lack one or both of the documents. */
const odd: Record<number, { transfer?: 'Approving' | 'Revoke'; notice?: 'Approving' }> = {
  1: {},
  2: { transfer: 'Approving' },
  4: { transfer: 'Revoke' },
}
/**
 * The place, counted from 0, of the exploration whose transfer is approved while its notice still
 * waits.
 */
const WAITING_NOTICE = 3

/** What the drilling was like, and the two documents that release the tunnelling. */
export function analysisServices(world: World, accounts: Site[], approvals: Approvals): ServiceTable {
  // Each document has its own prefix before the drainId, so one exploration can hold both in the
  // same store. getAnalysisPending relies on the prefixes being three characters long.
  const transferOf = ({ drainId }: Site) => approvals.of(`yj-${drainId}`)
  const noticeOf = ({ drainId }: Site) => approvals.of(`yx-${drainId}`)
  for (const [index, { drainId }] of accounts.entries()) {
    const begun = { by: '赵军', asked: ['李秀英', '王大勇'], daysAgo: index }
    // Only places missing from odd get the default pair. The empty object at place 1 is not
    // replaced, so that exploration has neither document; place 0 has both approved, and place 2
    // has a transfer waiting and no notice.
    const { transfer, notice } = odd[index] ?? {
      transfer: 'Approved' as const,
      notice: index === WAITING_NOTICE ? ('Approving' as const) : ('Approved' as const),
    }
    if (transfer) approvals.begin({ ...begun, id: `yj-${drainId}`, kind: 'transfer', status: transfer })
    if (notice) approvals.begin({ ...begun, id: `yx-${drainId}`, kind: 'notice', status: notice })
  }
  const siteOf = (drainId: string) => accounts.find((site) => site.drainId === drainId)
  // The workName parameter holds a roadway id, and an empty one matches all. Both lists below use
  // this filter, so they react alike to the same query.
  const matching = (query: (name: string) => string) =>
    accounts
      .filter(({ roadway }) => ['', String(roadway.id)].includes(query('workName')))
      .filter(({ startTime }) => isWithin(startTime, query('startTime'), query('endTime')))

  // Lists the holes as designed, not as drilled, for the transfer document.
  const designOf = (site: Site) =>
    holesOf(site).map(({ holeNo, design }) => ({
      holeNo,
      holeAzimuth: design.azimuth,
      holeObliquity: design.dip,
      holeDiam: 75,
      holeDistance: design.depth,
      casingDiam: 108,
      casingLength: 12,
    }))

  return {
    'GET /zizavizuv/api/drainaccount/acceptanceds': (call) =>
      pageOf(
        call,
        matching(call.query).map((site) => accountRecord(site, call)),
      ),
    'GET /zizavizuv/api/manageAPP/getAnalysisPending': (call) => {
      // Cutting off the first three characters recovers the drainId: 'yj-tz-7' becomes 'tz-7'.
      const waiting = (['transfer', 'notice'] as const).flatMap((kind) =>
        approvals.waitingFor(call.user, kind).map(({ id }) => ({
          moduleId: id,
          moduleName: kind === 'transfer' ? 'transferDetection' : 'allowableNotice',
          drainId: id.slice(3),
        })),
      )
      // Makes a row for each waiting document, not for each site, so an exploration with both
      // waiting appears twice. The document's fields are added to the account's; its drainId
      // served for the match alone and is left out.
      const rows = matching(call.query).flatMap((site) =>
        waiting
          .filter(({ drainId }) => drainId === site.drainId)
          .map(({ drainId: _, ...document }) => ({ ...accountRecord(site, call), ...document })),
      )
      return pageOf(call, rows)
    },
    'GET /zizavizuv/api/holedetail/getPoleAndTimes': ({ query }) => {
      const site = siteOf(query('drainId'))
      // An unknown exploration gives an empty list, not a refusal. The analysis opens with the
      // number of rods and then names only those with a finding, counted from 1, so a finding at
      // index 4 is reported for rod 5.
      return done(
        (site ? holesOf(site, world.large) : []).map((hole) => ({
          holeNo: hole.holeNo,
          acceptanceId: hole.acceptanceId,
          holeDistance: hole.design.depth,
          reportHoleDistance: hole.reported.depth,
          analysisHoleDistance: hole.recognised,
          conclusionHoleDistance: hole.accepted,
          remark: hole.accepted ? '孔深符合设计，同意验收' : null,
          holeStatus: '正常',
          systemAnalysis: [
            `共${hole.rods.length}根钻杆`,
            ...hole.rods.flatMap(({ findingName }, rod) => (findingName ? [`第${rod + 1}根钻杆处${findingName}`] : [])),
          ],
          minTime: 80,
          devTime: 110,
          maxTime: 140,
          poleDto: { sortOrders: hole.rods.map((_, rod) => rod + 1), times: hole.rods.map(({ seconds }) => seconds) },
        })),
      )
    },
    'GET /zizavizuv/api/transferdetection/drainId/:id': ({ param }) => {
      const site = siteOf(param('id'))
      const approval = site && transferOf(site)
      // A document that has not been begun is a normal state, answered as success with null data.
      if (!site || !approval) return done()
      const day = site.startTime
      return done({
        id: approval.id,
        status: approval.status,
        workName: site.roadway.name,
        number: `AQYJ-${site.drainId}`,
        prospectingDateStart: day,
        prospectingClassStart: '早班',
        prospectingDateEnd: day,
        prospectingClassEnd: '中班',
        acceptanceDate: day.slice(0, 10),
        safeName: '孙丽',
        geodesySectionChiefName: '赵军',
        tfsMonitorName: '张建军',
        cjMonitorName: '刘海涛',
        checkName: '李秀英',
        chiefEngineerName: '王大勇',
        drivingDistance: 60,
        problems: '前方及两帮未见老空积水，可以掘进',
        leadershipInstructions: '严格执行允许掘进距离，不得超掘',
        addTransferListDto: designOf(site),
      })
    },
    'GET /zizavizuv/api/allowablenotice/drainId/:id': ({ param }) => {
      // As with the transfer, a missing site or approval yields null data. The number of holes is
      // sent as text.
      const site = siteOf(param('id'))
      const approval = site && noticeOf(site)
      if (!site || !approval) return done()
      return done({
        id: approval.id,
        status: approval.status,
        stopWorkName: site.roadway.name,
        number: `YXJJ-${site.drainId}`,
        startSurveyDate: site.startTime,
        startSurveyClassNum: '中班',
        workOrgName: '掘进二队',
        holeNum: String(site.holes.length),
        allowableSurvey: 60,
      })
    },
    'PUT /zizavizuv/api/transferdetection/approved': approvals.decide(true),
    'PUT /zizavizuv/api/transferdetection/refused': approvals.decide(false),
    'PUT /zizavizuv/api/allowablenotice/approved': approvals.decide(true),
    'PUT /zizavizuv/api/allowablenotice/refused': approvals.decide(false),
    'GET /zizavizuv/api/video/chart': ({ query, hostUrl }) => {
      // Searches the holes of all accounts, since the query names a hole but no exploration. It
      // passes the same world.large as getPoleAndTimes, which hands out these ids.
      const hole = accounts
        .flatMap((site) => holesOf(site, world.large))
        .find(({ acceptanceId }) => acceptanceId === query('acceptanceCheckId'))
      if (!hole) return done()
      const host = hostUrl('tanshui_host')
      // The clips are requested by rod index from 0, while sortOrder counts from 1.
      return done({
        videoList: {
          drillFullVideo: videoUrlOf(hole, host),
          drillLength: hole.reported.depth,
          drillNum: hole.rods.length,
          machineType: 'ZDY-4000S',
          videoDrilling: hole.rods.map((_, rod) => ({ sortOrder: rod + 1, videoUrl: clipUrlOf(hole, rod, host) })),
        },
      })
    },
  }
}
