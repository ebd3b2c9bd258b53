/*
 * Answers for the acceptance of drilled holes, going from a count per face to a face's holes by
 * drill site and then to one hole's record and videos. Faces and holes are only read here, and a
 * hole's own state decides in which list it appears. The approval flow comes from the shared
 * decisions instead. Reported and measured figures are derived from the hole's stored ones, so
 * they need no storage of their own.
 */
import { fileOf } from '../../files'
import { ok, type ServiceTable } from '../../service'
import { done, found } from './answers'
import type { Decisions } from './approvals'
import { sitesOf } from './drilling'
import { type Face, type GasHole, isWaiting } from './faces'

const rodVideos = (count: number) => Array.from({ length: count }, (_, index) => `files/zuangan-${index + 1}.webm`)

/** Which holes are there to be accepted, and what is known of each. */
export function acceptanceServices(faces: Face[], { flowOf, dayBefore }: Decisions): ServiceTable {
  return {
    'GET /mkwszc/api/video/living': ({ hostUrl }) =>
      done({ url: `${hostUrl('gas_host')}/files/live.webm`, mimeType: 'video/webm' }),

    'GET /mkwszc/api/tunnelInfo/listItem': () =>
      ok(
        faces.map(({ name, holes }) => ({
          value: name,
          number: String(holes.filter(isWaiting).length),
        })),
      ),
    'GET /mkwszc/api/drilling/acceptance/app/acceptance': ({ query }) => {
      const face = faces.find(({ name }) => name === query('workName'))
      // Anything but 'true', a missing value included, asks for the waiting holes. In a face of
      // six, holes 1 and 5 wait, 3 and 6 are accepted, and 2 and 4 are in neither list because
      // they are still being worked on.
      const isAsked = query('isAcceptance') === 'true' ? ({ isAccepted }: GasHole) => isAccepted : isWaiting
      // An unknown face name gives an empty list, not a refusal.
      return ok(sitesOf((face?.holes ?? []).filter(isAsked), 'holeParameters'))
    },
    'GET /mkwszc/api/drilling/acceptance/:id': ({ param }) => {
      // The path carries just the hole's id, so its face has to be searched for. This works
      // because ids are unique across faces: they start at 1001 in the first face and at 2001 in
      // the second.
      const face = faces.find(({ holes }) => holes.some(({ id }) => id === param('id')))
      const hole = face?.holes.find(({ id }) => id === param('id'))
      // An unknown id leaves hole undefined, which found turns into a refusal. For hole 1001
      // (depth 60, azimuth 90, dip 5) the report says 58.5, 88 and '5.1'. Adding 358 before the
      // remainder turns the azimuth back by 2 without going below zero: due north becomes 358.
      return found(
        hole && {
          workname: face?.name,
          holeNo: hole.holeNo,
          holeDistance: String(hole.depth),
          holeAzimuth: hole.azimuth,
          holeObliquity: hole.dip,
          reportHoleDistance: hole.depth - 1.5,
          reportHoleAzimuth: (hole.azimuth + 358) % 360,
          reportHoleObliquity: String(hole.dip + 0.1),
          holeCondition: '见煤3.5m，无喷孔、夹钻',
          constructionUnit: '瓦斯抽采队',
          constructionCaptain: '马卫东',
          reportUserName: '马卫东',
          reportClassName: '早班',
          reportTime: dayBefore(5),
          analysisHoleDistance: hole.depth - 2,
          acceptanceHoleDistance: hole.isAccepted ? hole.depth - 2 : null,
          acceptanceOpinion: hole.isAccepted ? '同意验收' : '',
          acceptanceUserName: hole.isAccepted ? '李秀英' : null,
          acceptanceTime: hole.isAccepted ? dayBefore(3) : null,
          procedures: [
            { id: `${hole.id}01`, isHistory: false },
            { id: `${hole.id}02`, isHistory: true },
          ],
          tubeProcedure: { tubeVideoUrl: 'files/xiaguan.webm', videoList: rodVideos(8) },
          sealingVideoUrl: '/files/fengkong.webm',
          pressureImageUrl: fileOf('注浆压力泵.jpg').fileUrl,
          poleTimeList: Array.from({ length: 20 }, (_, index) => ({
            key: String(index + 1),
            value: 180 + 25 * (index % 4),
          })),
        },
      )
    },
    'GET /cpds-approving/api/approving/:id': ({ param }) => ok(flowOf('acceptance', param('id'))),
    'GET /mkwszc/api/drilling/acceptance/video/:id': ({ param }) =>
      ok({
        url: `files/zuankong-${param('id')}.webm`,
        mimeType: 'video/webm',
        videoList: param('id').endsWith('01') ? [...rodVideos(11), 'files/缺失.mp4'] : null,
      }),
  }
}
