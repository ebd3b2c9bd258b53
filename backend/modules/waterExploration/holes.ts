/*
 * Answers what is known of single holes: their acceptance, details, rod-by-rod report and videos,
 * and the sites where something abnormal was met. The drilled holes are derived afresh from the
 * sites for each request, and only the approvals carry state between requests. Those approvals are
 * begun when the services are created, so the acceptance status and check time can be looked up
 * later by the hole's approval id.
 */
import { atBeijing, timeText } from '../../clock'
import { fileOf } from '../../files'
import type { Call, ServiceTable } from '../../service'
import type { World } from '../../world'
import { accountRecord } from './accounts'
import { done, isWithin, pageOf, refuse } from './answers'
import type { Approvals } from './approvals'
import { clipUrlOf, type DrilledHole, findingsOf, findingTypes, holesOf, videoUrlOf } from './drilling'
import type { Site } from './plan'

/**
 * The same crew and checker stand for every hole.
 */
const crew = { orgName: '探水一队', className: '早班', leader: '张建军', driller: '刘海涛', checker: '赵军' }

/**
 * What the search for abnormalities may send; whatever is left out doesn't narrow the search.
 */
interface Filter {
  tunnelId?: string
  startDate?: string
  endDate?: string
  abNormals?: string[]
}

/**
 * Rods are numbered from one, in drilling order. It tests the name and not the finding, because
 * finding 0 is a real one and would count as false: hole 204 meets it at index 9, which is
 * reported as rod 10.
 */
const metRods = ({ rods }: DrilledHole) =>
  rods.flatMap(({ findingName }, index) => (findingName ? { number: index + 1, name: findingName } : []))

/** What is known of an exploration where an abnormality was met. */
const abnormalRecordOf = (site: Site, call: Call) => ({
  ...accountRecord(site, call),
  orgName: crew.orgName,
  className: crew.className,
  planUsers: [
    { workUserName: crew.leader, personType: 0 },
    { workUserName: crew.driller, personType: 1 },
    { workUserName: crew.checker, personType: 1 },
  ],
})

/** Holes as their crew reported them, as their videos were read, and as they were accepted. */
export function holeServices(accounts: Site[], approvals: Approvals, { large }: World): ServiceTable {
  // Holes without an approval give nothing here. The large flag is left out on purpose of cost: it
  // changes only the number of rods, which the approval ids don't depend on.
  const approvalIds = accounts.flatMap((site) => holesOf(site).flatMap(({ approvalId }) => approvalId ?? []))
  // Holes may share an approval, so each id is begun only once.
  for (const id of new Set(approvalIds))
    approvals.begin({
      id,
      kind: 'acceptance',
      status: 'Approved',
      by: crew.checker,
      asked: ['李秀英', '王大勇'],
      daysAgo: 2,
    })

  // Finds the first site with a matching hole, then takes the drilled hole at the same index. This
  // works only because holesOf keeps the order and number of the site's holes. Without a match it
  // returns undefined, and each caller decides how to answer that.
  function drilledHole(isAsked: (hole: Site['holes'][number]) => boolean) {
    const site = accounts.find(({ holes }) => holes.some(isAsked))
    const hole = site && holesOf(site, large)[site.holes.findIndex(isAsked)]
    return hole && { site, hole }
  }

  return {
    'GET /zizavizuv/api/holedetail/getDrainId/:id': ({ param }) => {
      const site = accounts.find(({ drainId }) => drainId === param('id'))
      if (!site) return refuse('没有找到该探水台账')
      // A hole for which the approvals give no status is listed as NoAcceptance. The checker,
      // remark and depth stay null until there is an accepted depth.
      return done(
        holesOf(site, large).map((hole) => ({
          id: hole.acceptanceId,
          approveId: hole.approvalId,
          holeDetailId: hole.holeDetailId,
          holeNo: hole.holeNo,
          status: approvals.of(hole.approvalId ?? '')?.status ?? 'NoAcceptance',
          userName: hole.accepted ? crew.checker : null,
          remark: hole.accepted ? '孔深符合设计，同意验收' : null,
          holeDistance: hole.accepted,
          holeDetailDto: {
            holeStatus: metRods(hole).length ? 1 : 0,
            holeDistance: hole.design.depth,
            reportHoleDistance: hole.reported.depth,
            analysisHoleDistance: hole.recognised,
          },
        })),
      )
    },

    'GET /zizavizuv/api/holedetail/details': ({ query }) => {
      // An acceptance id is the hole's own id written as text, as the list of a site's holes gives
      // it.
      const found = drilledHole(({ id }) => String(id) === query('acceptanceId'))
      if (!found) return refuse('没有找到该钻孔')
      const { site, hole } = found
      const met = metRods(hole)
      // The first rod with a finding supplies the condition and the location, while the abnormal
      // type joins all the different names. Hole 201 has its first finding at index 2, so its text
      // speaks of rod 3.
      const [first] = met
      return done({
        planHoleDistance: hole.design.depth,
        holeAzimuth: hole.design.azimuth,
        holeObliquity: hole.design.dip,
        holeDiam: 75,
        casingLength: 6,
        casingDiam: 108,
        reportHoleDistance: hole.reported.depth,
        reportHoleAzimuth: hole.reported.azimuth,
        holeAzimuthUrl: fileOf('方位角读数.jpg').fileUrl,
        reportHoleObliquity: hole.reported.dip,
        // As the services write a photo that nobody took.
        holeObliquityUrl: 'null',
        coalAngle: 1,
        holeStatus: first ? '异常' : 0,
        holeCondition: first ? `${first.number}号杆${first.name}，停钻观察后继续` : '钻进正常，孔内无水',
        workOrgName: crew.orgName,
        height: 1.4,
        reportUserName: crew.leader,
        reportClassNumValue: crew.className,
        reportTime: site.startTime,
        abnormalType: [...new Set(met.map(({ name }) => name))].join('、') || null,
        abnormalLocation: first ? `${first.number}号杆处` : null,
        analysisHoleDistance: hole.recognised,
        holeDistance: hole.accepted,
        remark: hole.accepted ? '孔深符合设计，同意验收' : null,
        userName: hole.accepted ? crew.checker : null,
        checkTime: hole.accepted ? approvals.of(hole.approvalId ?? '')?.flow[0]?.[0]?.approvedTime : null,
        approvalId: hole.approvalId,
      })
    },

    'GET /zizavizuv/api/holeDetailsReport/:id': ({ param }) => {
      const found = drilledHole(({ id }) => String(id) === param('id'))
      // An unknown hole gets an empty answer here, not a refusal as in the details.
      if (!found) return done(null)
      // Kept outside the callback, because each rod's time builds on the one before it.
      let moment = atBeijing(found.site.startTime)
      return done(
        found.hole.rods.map(({ length, seconds, finding, findingName }, index) => {
          // Added before the time is written, so a rod is reported at its end. For hole 201 the
          // first two rods take 127 and 158 seconds, and the second is reported 285 seconds after
          // the start.
          moment += seconds * 1000
          return {
            poleNo: index + 1,
            poleLength: length,
            abnormalType: finding,
            abnormalName: findingName,
            // The first rod is counted by the rig itself.
            reportUserName: index ? crew.leader : null,
            reportTime: timeText(moment),
          }
        }),
      )
    },

    'GET /zizavizuv/api/holedetail/videoInfo/:id': ({ param, hostUrl }) => {
      // Here the id is that of the video, which the other answers call holeDetailId.
      const found = drilledHole(({ video }) => video === param('id'))
      if (!found) return done(null)
      const { hole } = found
      const host = hostUrl('tanshui_host')
      // The clips are listed for each rod even where the full video is null, and a lost clip keeps
      // its place as null, so the index still tells the rod.
      return done({
        videoUrl: videoUrlOf(hole, host),
        mimeType: 'video/webm',
        videoDrilling: hole.rods.map((_, rod) => ({ videoUrl: clipUrlOf(hole, rod, host) })),
      })
    },

    'GET /zizavizuv/api/holedetail/getAbnormalType': () => done(findingTypes),
    'POST /zizavizuv/api/drainaccount/getByAbNormal': (call) => {
      const { tunnelId = '', startDate = '', endDate = '', abNormals = [] } = call.body.objParams as unknown as Filter
      // A site needs only one of the asked findings. With no findings asked for, any will do, but
      // a site where nothing was met is still left out. Findings are numbers and the filter holds
      // text, hence the conversion.
      const found = accounts
        .filter(({ roadway }) => ['', String(roadway.id)].includes(tunnelId))
        .filter(({ startTime }) => isWithin(startTime, startDate, endDate))
        .filter((site) => findingsOf(site).some((type) => !abNormals.length || abNormals.includes(String(type))))
      return pageOf(
        call,
        found.map((site) => abnormalRecordOf(site, call)),
      )
    },
  }
}
