/*
 * Turns each kind of mine report into titled blocks of lines that a screen can show without
 * knowing the report's shape. A caller picks a loader from `readings` by report code and passes an
 * id. Most loaders come from `reading`, which joins a request, a failure text and a function that
 * writes the lines. Digging has its own loader, because its service answers with the bare record.
 * A loader either returns parts or rejects with a reason, so there is no empty result to handle.
 */
import { unwrap } from '@/common/request/unwrap'
import { shortText } from '@/common/utils/shortFigure'
import { bareRecord } from '@/modules/inspection/shared/bareRecord'
import type { LocatedPerson, ShiftReport, Signed } from '@/modules/inspection/shared/reportRecords'
import type { ReportCode } from '@/modules/inspection/shared/reports'
import { faceKinds, faceRows, facesOf, totalsOf } from '@/modules/inspection/shared/workfaces'
import { type BlastingReport, type MaterialPart, slencSpecialPushApi } from './api'

/** One line of a report. If it is a count of persons, it can lead to them. */
export type Line = [title: string, value: unknown, persons?: LocatedPerson[]]
/**
 * One block of a report. A part with a title and no lines serves as a heading for the parts after
 * it.
 */
export interface Part {
  title?: string
  lines: Line[]
}

/** Loads a mine's report and puts it into lines. */
type Reading = (id: string) => Promise<Part[]>

/** If the service refuses, the app shows `failure`. If the request fails, it shows the reason. */
function reading<Report>(
  ask: (id: string) => Parameters<typeof unwrap<Report | null>>[0],
  failure: string,
  write: (report: Report) => Part[],
): Reading {
  return async (id) => {
    const report = await unwrap(ask(id), failure, { ownText: true, ownReason: true })
    // An answer can succeed and still hold no report: with code 0 and null data it ends here,
    // before `write` would read fields of null.
    if (!report) throw new Error('煤矿尚未汇报')
    return write(report)
  }
}

const signed = ({ createName, createTime }: Signed): Part => ({
  lines: [
    ['汇报人', createName],
    ['汇报时间', createTime],
  ],
})

/**
 * Starts from a copy of `faceKinds`, because `reverse` works in place and would flip the shared
 * list for its other users.
 */
async function digging(id: string): Promise<Part[]> {
  const report = await bareRecord(slencSpecialPushApi.getDiggingDetail(id), '加载采掘详情失败')
  if (!report) throw new Error('加载采掘详情失败')
  const faces = facesOf(report)
  // Inspectors read the coal faces first.
  const kinds = [...faceKinds].reverse()
  // Each kind keeps its heading and count even without faces. Two faces of one kind and none of
  // the other give six parts: the date, a heading, two faces, a heading and the totals.
  return [
    { lines: [['数据日期', report.createTime]] },
    ...kinds.flatMap(({ list, title, verb }): Part[] => [
      { title, lines: [['总计', `${faces[list].length}个`]] },
      ...faces[list].map(
        (face): Part => ({
          lines: [['工作面名称', face.workfaceName], ['开工时间', face.startTime], ...faceRows(face, verb)],
        }),
      ),
    ]),
    { lines: totalsOf(faces) },
  ]
}

/**
 * `part` is the key in the blasting report, and the order here is the order on the screen.
 */
const materials = [
  { part: 'fire', name: '火药', unit: 'kg' },
  { part: 'tube', name: '雷管', unit: '发' },
] as const

/**
 * A material that the report lacks still gets its name as a heading, with nothing below it. The
 * unit goes into the titles, since the values are shown bare.
 */
function materialParts(material: MaterialPart | null | undefined, name: string, unit: string): Part[] {
  // `purchase` may be null, one record or a list: null becomes `[[]]` and flattens to nothing, one
  // record becomes a list of one, and a list keeps its entries.
  const { fireDevsInfo, purchase } = material ?? {}
  return [
    { title: `火工品名称：${name}`, lines: [] },
    ...(fireDevsInfo ?? []).map(
      ({ takerId, deviceNum, operation, workfaceName }): Part => ({
        lines: [
          ['姓名', takerId],
          [`数量（${unit}）`, shortText(deviceNum)],
          ['类别', operation],
          ['工作面', workfaceName],
        ],
      }),
    ),
    ...[purchase ?? []].flat().map(
      ({ capacity, auditNum, purchaseNum }): Part => ({
        lines: [
          [`库存容量（${unit}）`, capacity],
          [`本月县（区）局审核量（${unit}）`, auditNum],
          [`购买量（${unit}）`, purchaseNum],
        ],
      }),
    ),
  ]
}

const blasting = (report: BlastingReport): Part[] => [
  { lines: [['日期', report.reportDate]] },
  { title: '火工品领销明细', lines: [] },
  ...materials.flatMap(({ part, name, unit }) => materialParts(report[part], name, unit)),
  { lines: [['火工库或者发放位置', report.fireBaseLocation]] },
  signed(report),
]

/**
 * Compared exactly: with another `datasource`, or none, a shift shows a dash instead of the count.
 */
const LOCATED = '系统自动获取'

/**
 * For a located shift the persons are at least an empty list, so that line has its third element
 * even if the details are missing.
 */
const shift = ({ shiftName, lampTakeNum, datasource, ...counts }: ShiftReport): Part => ({
  lines: [
    ['班次', shiftName],
    ['领用头灯', lampTakeNum],
    datasource === LOCATED
      ? ['人员定位系统联网井下人数', counts.operatorPosNum, counts.operatorDetailList ?? []]
      : ['人员定位系统联网井下人数', '-'],
    ['井下作业人数', counts.operatorPosNumHand],
  ],
})

/**
 * The `Record` type makes the compiler demand a loader for each report code.
 */
export const readings: Record<ReportCode, Reading> = {
  1: digging,
  2: reading(slencSpecialPushApi.getFirerDetail, '加载火工品领销详情失败', blasting),
  3: reading(slencSpecialPushApi.getWorkerDetail, '加载用工详情失败', (report) => [
    {
      lines: [
        ['日期', report.reportDate],
        ['合同签订人数', report.contractSignerNumber],
        ['缴纳保险人数', report.peopleEnsuranceNumber],
        ['工资合法人数', report.playersNumber],
      ],
    },
  ]),
  4: reading(slencSpecialPushApi.getElectricityDetail, '加载用电详情失败', (report) => [
    {
      lines: [
        ['日期', report.reportDate],
        ['用电量', shortText(report.electricityConsumption)],
        ['类别', report.type],
      ],
    },
  ]),
  5: reading(slencSpecialPushApi.getPersonDetail, '加载井下人员详情失败', (report) => [
    { lines: [['日期', report.reportDate]] },
    ...(report.peopleInfo ?? []).map(shift),
    signed(report),
  ]),
}
