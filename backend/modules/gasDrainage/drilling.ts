/*
 * Answers for the drilling work itself: the tasks of the shifts, the reports on single holes, the
 * ledger of finished holes and the patrols. All of it is derived from the faces and their holes,
 * with an item's position in the list choosing its shift and date. The stage of a hole and its
 * acceptance decide what the ledger counts. Decisions serve here merely as a source of dates, so
 * approvals change nothing in these answers.
 */
import { ok, type ServiceTable } from '../../service'
import { found, pageOf } from './answers'
import type { Decisions } from './approvals'
import { type Face, type GasHole, isFinished, stageOf } from './faces'

const shifts = ['早班', '中班', '夜班']
const rocks = [
  ['黑色', '煤'],
  ['灰色', '砂质泥岩'],
  ['灰白色', '砂岩'],
]
/**
 * Spread whole into tasks and ledger rows, while other answers take a single field from it.
 */
const crew = { constructionUnit: '瓦斯抽采队', constructionCaptain: '马卫东' }

/** The drill sites of a face, each with its holes under the name that a service has for them. */
export const sitesOf = (holes: GasHole[], field: string) =>
  [...new Set(holes.map(({ drillSite }) => drillSite))].map((drillSite) => ({
    drillSite,
    [field]: holes.filter((hole) => hole.drillSite === drillSite).map(({ id, holeNo }) => ({ id, holeNo })),
  }))

/** What the shifts have to drill, what they reported, and what the ledger and the patrols know of it. */
export function drillingServices(faces: Face[], { dayBefore }: Decisions): ServiceTable {
  const faceOf = (id: string) => faces.find((face) => face.id === id)
  // The index picks both shift and day: index 0 is the first shift of today, and index 3 has the
  // same shift three days ago.
  const taskOf = ({ id, name }: Face, index: number) => ({
    id,
    workName: name,
    ...crew,
    className: shifts[index % shifts.length],
    constructionDate: dayBefore(index),
  })
  // Flattened so that a report can find its hole by id alone, which relies on ids being unique
  // across faces.
  const holes = faces.flatMap((face) => face.holes)

  // Built once with the table, so these dates stay as they are, while those of the tasks are
  // worked out on each call. The end is made by replacing the hour in the text that dayBefore
  // gives, and so depends on its fixed 08:00.
  const patrols = faces.map(({ id, name }, index) => ({
    id,
    workName: name,
    inspectionUnit: '通风科',
    startTime: dayBefore(index),
    endTime: dayBefore(index).replace('08:00', '11:30'),
  }))

  // The first two faces have a running patrol besides their finished one. The prefix keeps the ids
  // apart; x1 matches no face, so its hole detail is an empty list.
  const onTheWay = patrols.slice(0, 2).map((patrol) => ({ ...patrol, id: `x${patrol.id}`, endTime: null }))

  // In the ledger a face of six holes has four finished, sent as '4', and two accepted, sent as 2.
  // Patrol details go through sitesOf, which keeps just id and holeNo; the cast to GasHole there
  // holds only as long as no other field is read.
  return {
    'GET /mkwszc/api/drilling/task': (call) => pageOf(call, faces.map(taskOf)),
    'GET /mkwszc/api/drilling/task/:id': ({ param }) => {
      const face = faceOf(param('id'))
      // Ids count from 1 in the order of the faces, so id minus 1 restores the index and the
      // detail shows the same shift and date as the list.
      return found(
        face && {
          ...taskOf(face, Number(face.id) - 1),
          workers: ['马卫东', '刘喜全', '高飞'].map((userName) => ({ userName })),
          holeType: '本煤层顺层钻孔',
          machineType: 'ZDY4000S',
          remark: '',
          holeParameters: face.holes.map((hole) => ({
            holeNo: hole.holeNo,
            drillSite: hole.drillSite,
            holePosition: `${hole.position}`,
            holeObliquity: hole.dip,
            holeAzimuth: String(hole.azimuth),
            holeDistance: hole.depth,
            aperture: 94,
            poleSpecification: 'Φ73×1000mm',
            bottom: 1.5,
            holeSpace: 5,
            midline: 2.2,
            sealType: '聚氨酯封孔',
            pipeLength: 8,
            sealLength: '12',
            processStage: hole.stage,
          })),
        },
      )
    },

    'GET /mkwszc/api/taskhole/construction': (call) =>
      pageOf(
        call,
        faces.map((face) => ({ workName: face.name, drillSites: sitesOf(face.holes, 'taskholes') })),
      ),
    'GET /mkwszc/api/taskhole/construction/:id': ({ param }) => {
      const hole = holes.find(({ id }) => id === param('id'))
      // Twenty rods are reported for a hole of any depth.
      return found(
        hole && {
          holeNo: hole.holeNo,
          holeObliquity: hole.dip,
          holeAzimuth: hole.azimuth,
          constructionCaptain: crew.constructionCaptain,
          startDrillTime: dayBefore(6),
          detailOutputDtoList: Array.from({ length: 20 }, (_, index) => {
            // Seven rods to a rock: 1 to 7 are the first, 8 to 14 the second and 15 to 20 the
            // third. More than 21 rods would run past the table and leave both fields undefined.
            const [rockColorValue, rockTypeValue] = rocks[Math.floor(index / 7)] ?? []
            // The times run '180', '187', '194', '201', '208' and then start again.
            return { poleNumber: index + 1, timeLength: String(180 + 7 * (index % 5)), rockColorValue, rockTypeValue }
          }),
        },
      )
    },

    'GET /mkwszc/api/taskHoleAccount': (call) =>
      pageOf(
        call,
        faces.map((face) => ({
          id: face.id,
          workName: face.name,
          taskHoleNumber: face.holes.length,
          constructionUnit: crew.constructionUnit,
          achievedTaskHoleNumber: String(face.holes.filter(isFinished).length),
          checkedTaskHoleNumber: face.holes.filter(({ isAccepted }) => isAccepted).length,
        })),
      ),
    'GET /mkwszc/api/taskHoleAccount/:id': ({ param }) =>
      ok(
        (faceOf(param('id'))?.holes ?? []).map((hole) => ({
          id: hole.id,
          drillSite: hole.drillSite,
          holeNo: hole.holeNo,
          workStageValue: stageOf(hole),
          holeDistance: hole.depth,
          designUserName: '赵军',
          ...crew,
          acceptanceUserName: hole.isAccepted ? '李秀英' : '',
          videoUrl: isFinished(hole) ? 'files/zuankong.webm' : null,
        })),
      ),

    'GET /mkwszc/api/inspection/all': (call) =>
      pageOf<object>(call, call.query('status') === 'Inspecting' ? onTheWay : patrols),
    'GET /mkwszc/api/inspection/holeDetail/:id': ({ param }) =>
      ok(
        sitesOf(faceOf(param('id'))?.holes ?? [], 'holes').map(({ drillSite, holes: patrolled }) => ({
          drillSite,
          holes: (patrolled as GasHole[]).map(({ holeNo }) =>
            holeNo === 2
              ? { holeNo, result: 'Abnormal', abnormalMsg: '孔口漏气，抽采负压不足，已通知抽采队处理' }
              : { holeNo, result: 'Normal', abnormalMsg: null },
          ),
        })),
      ),
  }
}
