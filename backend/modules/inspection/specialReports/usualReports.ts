import { conditionOf } from '../../../conditions'
import { nameOf } from '../../../staff'
import { crewsOf, drivenBy, employeesOf, shiftsOf, type Workface, workfacesOf } from '../../../underground'
import { areas, type Mine, type World } from '../../../world'
import { type DayReport, detonators, powder } from './materials'

/** The type of a heading; a coal face is "2". */
const HEADING = '1'
export const byType = <Face extends { workfaceType?: string }>(faces: Face[]) => ({
  headings: faces.filter(({ workfaceType }) => workfaceType === HEADING),
  coalFaces: faces.filter(({ workfaceType }) => workfaceType !== HEADING),
})

/** A work face as reports tell of it; services send lengths as text. */
export const faceOf = ({ code, name, heading, length, begun }: Workface) => ({
  workfaceId: code,
  workfaceName: name,
  workfaceType: heading ? HEADING : '2',
  designLength: length,
  startTime: begun,
})

const diggingOf = (world: World, mine: Mine, day: string) => {
  const faces = workfacesOf(world, mine).filter(({ atWork }) => atWork)
  const { headings, coalFaces } = byType(
    faces.map((face) => {
      const driven = drivenBy(face, day)
      return {
        ...faceOf(face),
        dayDriveLength: face.advance.toFixed(2),
        driveLength: driven.toFixed(2),
        remainLength: (face.length - driven).toFixed(2),
        coalOutput: face.output,
      }
    }),
  )
  return { pickWFaces: headings, digWfaces: coalFaces }
}

/** How many detonators and how much powder a face takes a day, and brings back. */
const TAKEN = [40, 18]
const RETURNED = [4, 1.5]
/** New materials come as often as these days have passed. */
const SUPPLY = 5

const both = (quantities: number[], field: string, more?: object) =>
  [detonators, powder].map((material, index) => ({ ...material, [field]: String(quantities[index]), ...more }))

/** What the county allows a mine in a month. */
export const auditOf = (world: World, mine: Mine, month: string) => {
  const faces = workfacesOf(world, mine).filter(({ heading, atWork }) => heading && atWork)
  return {
    auditDate: `${month}-01`,
    auditOrgName: `${areas.find(({ id }) => id === mine.area)?.text}应急管理局`,
    fireAuditDate: month,
    devices: both(
      TAKEN.map((quantity) => 31 * faces.length * quantity),
      'auditNum',
    ),
  }
}

/** Only headings are blasted. Every day's stock is that of the day before, less what was used, plus what was bought. */
function blastingOf(world: World, mine: Mine, day: string): DayReport {
  const faces = workfacesOf(world, mine).filter(({ heading, atWork }) => heading && atWork)
  const used = TAKEN.map((quantity, index) => faces.length * (quantity - (RETURNED[index] ?? 0)))
  const sinceSupply = (Date.parse(day) / 86_400_000) % SUPPLY
  const rows = (name: string, items: string, quantities: number[]) =>
    faces.map(({ code, name: workfaceName }, index) => ({
      workfaceId: code,
      workfaceName,
      [name]: nameOf(index + 5),
      reportDate: day,
      [items]: both(quantities, 'fireDeviceNum'),
    }))
  return {
    specReportFireDeviceTakeVOList: rows('takeName', 'specReportFireDeviceTakeItemVOList', TAKEN),
    specReportFireDeviceReturnVOList: rows('returnName', 'specReportFireDeviceReturnItemVOList', RETURNED),
    buyInfos: both(
      used.map((quantity) => (sinceSupply ? 0 : SUPPLY * quantity)),
      'buyNum',
      { buyFlag: sinceSupply ? '0' : '1' },
    ),
    fireDeviceStockVo: {
      currentDayStock: both(
        used.map((quantity) => quantity * (2 * SUPPLY - sinceSupply)),
        'dayStock',
        { fireDeviceLocation: '地面爆炸物品库' },
      ),
    },
    fireDeviceAuditVo: auditOf(world, mine, day.slice(0, 7)),
  }
}

/** The shifts of a day, as the person-location service sends them. */
export const locatedShifts = (world: World, mine: Mine, day: string) =>
  shiftsOf(world, mine, day).map(({ code, name, persons }) => ({
    psClassCode: code,
    psClassName: name,
    personNum: persons.length,
    psTHistoryResultList: persons.map((person) => ({
      psPersonName: person.name,
      psMineEntertime: person.entered,
      psPersonPost: person.post,
      psPersonDept: person.team,
    })),
  }))

/** A mine whose system sends nothing has only its own count. */
function undergroundOf(world: World, mine: Mine, day: string) {
  const located = locatedShifts(world, mine, day)
  return {
    peopleInfo: crewsOf(world, mine).map(({ name, size }, place) => ({
      shiftName: name,
      shiftCode: String(place),
      operatorPosNum: located[place]?.personNum ?? null,
      operatorDetailList: located[place]?.psTHistoryResultList ?? null,
      datasource: countedBy(located[place]?.personNum),
      lampTakeNum: String(size),
      operatorPosNumHand: String(size),
    })),
  }
}

/** Tells inspectors whether there are persons behind a count. */
export const countedBy = (located: unknown) => (Number(located) ? '系统自动获取' : '人工填报')

const employmentOf = (_: World, mine: Mine) => {
  const staff = employeesOf(mine)
  return { contractSignerNumber: staff, peopleEnsuranceNumber: staff, playersNumber: staff - 2 }
}

const electricityOf = (_: World, mine: Mine, month: string) => ({
  type: '工用',
  electricityConsumption: (6500.5 * conditionOf(mine).underground + 1250 * Number(month.slice(5))).toFixed(2),
})

/** What a mine reports of a day or month on which nothing was out of the ordinary, by the kind of report. */
export const usualReports: Record<string, (world: World, mine: Mine, period: string) => object> = {
  1: diggingOf,
  2: blastingOf,
  3: employmentOf,
  4: electricityOf,
  5: undergroundOf,
}
