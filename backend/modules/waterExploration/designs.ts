/*
 * Builds a fixed set of designs and their changes once, when the services are created, and answers
 * requests for them from memory. Every design and change is first handed to the shared approvals;
 * from then on its status is read back from there for each answer, so begin must have run before a
 * request comes. Lists, details and filters all go through the same few builders, which combine
 * the face's figures, the current status and the length after the last agreed change.
 */
import { dayText } from '../../clock'
import { fileOf } from '../../files'
import type { Call, ServiceTable } from '../../service'
import type { World } from '../../world'
import { done, pageOf, refuse } from './answers'
import type { Approvals, Begun } from './approvals'
import type { Site } from './plan'

const DAY = 86_400_000
/**
 * Begins the approval of every design and every change below.
 */
const DRAUGHTSMAN = '陈永福'

/** The status of each design, the newest first, and the people who are asked about it. */
const stands: [status: Begun['status'], asked: string[]][] = [
  ['Approving', ['李秀英', '王大勇']],
  ['Approved', ['李秀英', '王大勇']],
  ['Approving', ['李秀英']],
  ['Approving', ['李秀英', '王大勇']],
  ['Approved', ['王大勇']],
  ['Refused', ['李秀英', '王大勇']],
  ['Revoke', ['李秀英', '王大勇']],
  ['Approved', ['王大勇']],
  ['NoApproved', ['李秀英', '王大勇']],
  ['Uploaded', ['王大勇']],
  ['Approved', ['李秀英']],
  ['Approving', ['王大勇']],
  ['Approved', ['王大勇']],
  ['Approved', ['王大勇']],
]
/**
 * How many of the newest designs belong to the current year: places 0 to 11 get this year, places
 * 12 and 13 the year before.
 */
const THIS_YEAR = 12

interface Change {
  id: string
  /**
   * Only the status that the change starts with; answers take the current one from the approvals.
   */
  status: Begun['status']
  daysAgo: number
  /** By how many metres the roadway gets longer. */
  longer: number
}
/** The changes of each design, the newest first. */
const changes: Record<string, Change[]> = {
  'sj-2': [
    { id: 'bg-3', status: 'Approved', daysAgo: 2, longer: 20 },
    { id: 'bg-2', status: 'Refused', daysAgo: 4, longer: 60 },
  ],
  'sj-5': [{ id: 'bg-1', status: 'Approving', daysAgo: 1, longer: 40 }],
}

/**
 * Makes up holes that fan out by ten degrees and wrap at north: indexes 0, 1, 2 and 3 give 340,
 * 350, 0 and 10. Depths repeat after seven holes, 100 to 130 metres, and the metres of a change
 * are added to each.
 */
const holesOf = (count: number, longer = 0) =>
  Array.from({ length: count }, (_, index) => ({
    holeNo: `${index + 1}#`,
    holeAzimuth: (340 + 10 * index) % 360,
    holeObliquity: index % 2 ? -5 : 3,
    holeDiam: 75,
    holeDistance: 100 + 5 * (index % 7) + longer,
    casingDiam: '108',
    casingLength: 10,
  }))

/**
 * The place in the list decides everything about a design: place 1 becomes sj-2, seven days old
 * and 825 metres long. Its place modulo three also cuts the reports, leaving two, one or none.
 */
function designsOf({ now, large, today }: World, accounts: Site[]) {
  // Many sites share a roadway, so each is kept once by its id. The designs then take the faces in
  // turn, which needs at least one account.
  const faces = [...new Map(accounts.map(({ roadway }) => [roadway.id, roadway])).values()]
  const year = Number(today().slice(0, 4))
  return stands.map(([status, asked], place) => ({
    id: `sj-${place + 1}`,
    status,
    asked,
    daysAgo: 5 + 2 * place,
    face: faces[place % faces.length] as Site['roadway'],
    year: place < THIS_YEAR ? year : year - 1,
    length: 860 - 35 * place,
    holes: large ? 300 : 5,
    reports: ['瞬变电磁物探报告.pdf', '直流电法物探报告.pdf'].slice(place % 3),
    changes: (changes[`sj-${place + 1}`] ?? []).map((change) => ({
      ...change,
      time: `${dayText(Number(now()) - change.daysAgo * DAY)} 09:10:00`,
    })),
  }))
}
type Design = ReturnType<typeof designsOf>[number]

/**
 * Shared by designs and their changes, so both show the same face and rig. The azimuth is simply
 * made from the face's id.
 */
const figuresOf = ({ face }: Design) => ({
  workName: face.name,
  tunnelAzimuth: face.id % 360,
  machineType: 'ZDY-4000S',
  poleLength: '0.75',
  coalLayerName: '3号煤层',
})
/**
 * Some files get the host and others don't, so that whoever reads them meets both forms of
 * address.
 */
const filesOf = ({ face }: Design, host: string) => ({
  documents: [fileOf(`${face.name}探放水设计.pdf`), fileOf('探放水设计汇编.pdf', host)],
  pictures: [fileOf('钻孔布置平面图.png'), fileOf('钻孔布置剖面图.jpg', host), fileOf('综合柱状图.pdf')],
})

/** What engineers plan before a roadway is driven, and how they have changed it since. */
export function designServices(world: World, accounts: Site[], approvals: Approvals): ServiceTable {
  // Made once and kept for all requests; the designs themselves don't change afterwards.
  const designs = designsOf(world, accounts)
  const find = (id: string) => designs.find((design) => design.id === id)
  // Designs and changes are looked up by id in the same approvals, so their ids must not clash;
  // the prefixes sj- and bg- keep them apart.
  for (const design of designs) {
    approvals.begin({ ...design, kind: 'design', by: DRAUGHTSMAN })
    for (const change of design.changes)
      approvals.begin({ ...change, kind: 'designChange', designId: design.id, by: DRAUGHTSMAN, asked: ['王大勇'] })
  }
  // Asked anew for each answer, because the status kept in a design or change is only the first
  // one. With its first statuses, sj-5 is approved but bg-1 is still open, so the design stands as
  // AlterDesign.
  const statusOf = ({ id }: { id: string }) => approvals.of(id)?.status

  /** A design is being changed for as long as somebody has to decide on a change of it. */
  const standOf = (design: Design) =>
    design.changes.some((change) => statusOf(change) === 'Approving') ? 'AlterDesign' : statusOf(design)
  /** The last change that was agreed to holds. */
  const lengthOf = (design: Design) =>
    design.length + (design.changes.find((change) => statusOf(change) === 'Approved')?.longer ?? 0)

  // The length counts one agreed change, not their sum: sj-2 begins at 825 metres, bg-3 is
  // approved with 20, and the record says 845.
  const recordOf = (design: Design, { hostUrl }: Call) => ({
    id: design.id,
    ...figuresOf(design),
    workCode: `GZM-${design.face.id}`,
    status: standOf(design),
    tunnelDistance: lengthOf(design),
    report: design.reports.map((name, place) => fileOf(name, place ? hostUrl('tanshui_host') : '')),
  })
  // Gives the length as this change alone would make it, whatever was decided: the refused bg-2
  // shows 825 + 60 = 885 metres.
  const changeOf = (design: Design, change: Design['changes'][number]) => ({
    id: change.id,
    ...figuresOf(design),
    approvedStatus: statusOf(change),
    tunnelDistance: design.length + change.longer,
    alterTime: change.time,
    flows: approvals.of(change.id)?.flow,
  })

  return {
    'GET /zizavizuv/api/tunneldesign': (call) => {
      // An empty filter lets every design through; otherwise both sides are compared as text. Note
      // that workName and id are both matched against the id of the face, not against its name or
      // the design's id.
      const isAsked = (name: string, value: unknown) => ['', String(value)].includes(call.query(name))
      const found = designs
        .filter(({ year, face }) => isAsked('year', year) && isAsked('workName', face.id) && isAsked('id', face.id))
        .filter((design) => isAsked('status', standOf(design)))
      return pageOf(
        call,
        found.map((design) => recordOf(design, call)),
      )
    },
    'GET /zizavizuv/api/tunneldesign/approving': (call) => {
      // Asks for the kind 'design' alone, so an open change has no part in this list. The answer
      // keeps the order of the designs, not that of the approvals.
      const waiting = approvals.waitingFor(call.user, 'design').map(({ id }) => id)
      return done(designs.filter(({ id }) => waiting.includes(id)).map((design) => recordOf(design, call)))
    },
    'GET /zizavizuv/api/tunneldesign/:id': (call) => {
      const design = find(call.param('id'))
      if (!design) return refuse('没有找到该探水设计')
      const files = filesOf(design, call.hostUrl('tanshui_host'))
      return done({ ...recordOf(design, call), ...files, designs: holesOf(design.holes) })
    },
    'PUT /zizavizuv/api/tunneldesign/approved': approvals.decide(true),
    'PUT /zizavizuv/api/tunneldesign/refused': approvals.decide(false),

    'GET /zizavizuv/api/designAlter/list/:id': ({ param, hostUrl }) => {
      const design = find(param('id'))
      if (!design) return refuse('没有找到该探水设计')
      // Each change comes with its own set of holes, deepened by its metres: the first hole is 120
      // metres deep in bg-3 and 160 in bg-2.
      return done(
        design.changes.map((change) => ({
          designAlter: changeOf(design, change),
          ...filesOf(design, hostUrl('tanshui_host')),
          holes: holesOf(design.holes, change.longer),
        })),
      )
    },
    // For the id of a design it answers with the approval of the design alone.
    'GET /zizavizuv/api/designAlter/detail/:id': ({ param }) => {
      // The id may belong to a change or to a design. Changes are tried first, through all
      // designs, since the request doesn't say which design a change belongs to.
      const id = param('id')
      for (const design of designs) {
        const change = design.changes.find((other) => other.id === id)
        if (change) return done({ designAlter: changeOf(design, change) })
      }
      return find(id) ? done({ designAlter: { id, flows: approvals.of(id)?.flow } }) : refuse('没有找到该记录')
    },
  }
}
