/*
 * Gives a mine's staff the services to see what is asked of them, fill in the forms and file or
 * withdraw reports. Reading is limited to items of the user's own mine. The plain reports are
 * filed through one helper that passes them to the road, with the period and pid taken from the
 * body, while blasting materials bring their own services, which share the same road and reader.
 * The form for faces starts from the previous digging report, so what was filed for one day feeds
 * the next.
 */
import { daysBefore } from '../../../clock'
import { type Call, ok, page, refuse, type ServiceTable } from '../../../service'
import { drivenBy, workfacesOf } from '../../../underground'
import { mines, type World } from '../../../world'
import { blastingServices } from './blasting'
import { DIGGING, ELECTRICITY, EMPLOYMENT, mayReport, reportNames, UNDERGROUND } from './items'
import { reader, readings } from './readings'
import { isReported, isToWrite, type Road } from './road'
import { byType, countedBy, faceOf, locatedShifts } from './usualReports'

/**
 * The driven length can be text or a number, as it comes from an earlier report or from a form.
 */
interface Face {
  workfaceId?: string
  workfaceType?: string
  driveLength?: string | number
}

interface Shift {
  operatorPosNum?: string | number | null
}

/** What a mine's staff ask for and file. */
export function mineServices(world: World, road: Road): ServiceTable {
  const read = reader(road, ({ mine }, user) => mine.code === user.org)

  // A caller may reshape the report, but the period and pid are read from the body as sent.
  const file = (call: Call, code: string, report: object = call.body) => {
    const { reportDate: period, pid } = call.body
    return road.answer(call.user, { code, period, pid, report })
  }

  /** The faces at work as they stand when a day begins. */
  function facesOn({ user }: Call, day: string) {
    const mine = mines.find(({ code }) => code === user.org)
    // Both lists are searched together by face code below, so it doesn't matter in which of them a
    // face was filed.
    const last = road.lastBefore(user, DIGGING, day) as { pickWFaces?: Face[]; digWfaces?: Face[] } | undefined
    const known = [...(last?.pickWFaces ?? []), ...(last?.digWfaces ?? [])]
    // A length the mine reported goes before the computed one. A face missing from the last report
    // gets the length driven up to the day before, as text with two decimals, so 120.5 becomes
    // "120.50". The day's own figures stay null for the mine to fill in.
    return (mine ? workfacesOf(world, mine) : [])
      .filter(({ atWork }) => atWork)
      .map((face) => ({
        ...faceOf(face),
        dayDriveLength: null,
        driveLength:
          known.find(({ workfaceId }) => workfaceId === face.code)?.driveLength ??
          drivenBy(face, daysBefore(day, 1)).toFixed(2),
        remainLength: null,
        coalOutput: null,
      }))
  }

  return {
    ...readings(read),
    ...blastingServices(world, road, read),

    'GET /vx-slen-c/slenSpecialPushItem/getPushItemCountByType': ({ user }) =>
      ok(
        Object.entries(reportNames).map(([pushItmeCode, pushItmeName]) => ({
          pushItmeCode,
          pushItmeName,
          // 1 if any report is still to write, and not their number.
          typeCount: Number(road.ownItems(user, pushItmeCode).some(isToWrite)),
        })),
      ),
    'GET /vx-slen-c/slenSpecialPushItem/pushItemListPage': (call) =>
      page(
        call,
        road.ownItems(call.user, call.query('type')).map(({ id, period, status, signature }) => {
          // Only createName gets another name on the way out; the other parts of the signature
          // keep theirs.
          const { createName, ...rest } = signature
          return { pushId: id, reportDate: period, status, createUser: createName, ...rest }
        }),
      ),
    'GET /vx-slen-c/mineRoleOperationAuth/getOperationAuth': ({ user }) => ok(mayReport(user)),
    'GET /vx-slen-c/slenSpecialPushItem/reportExistJudge': ({ user, query }) =>
      ok(
        road
          .ownItems(user, query('pushItmeCode'))
          .some((item) => item.period === query('reportDate') && isReported(item)),
      ),
    'PUT /vx-slen-c/slenSpecialPushItem/withdraw': ({ user, query }) => road.withdraw(user, query('id')),

    'GET /vx-slen-c/specReportDigWorkfaceInfo/getWorkfacesInfo': (call) => {
      // Without a time in the query the faces are those of today.
      const { headings, coalFaces } = byType(facesOn(call, call.query('time') || world.today()))
      return ok({ csDesignList: headings, csWorkFaceList: coalFaces })
    },
    'POST /vx-slen-c/specReportDigWorkface': (call) => {
      const { specReportDigWorkfaces: faces = [], ...report } = call.body as { specReportDigWorkfaces?: Face[] }
      // One face without a type refuses the whole report, before byType has to sort the faces by
      // it.
      if (faces.some(({ workfaceType }) => !workfaceType)) return refuse('工作面缺少类型')
      const { headings, coalFaces } = byType(faces)
      // The headings go into pickWFaces and the coal faces into digWfaces, whatever the names
      // suggest. Readers of a filed report must keep to the same pairing.
      return file(call, DIGGING, { ...report, pickWFaces: headings, digWfaces: coalFaces })
    },

    'POST /vx-slen-c/specReportEmploy/add': (call) => file(call, EMPLOYMENT),
    'POST /vx-slen-c/specReportElecConsume/add': (call) => file(call, ELECTRICITY),

    'GET /stoneowl-app/psTInfoClass/getClassInfoDetail': ({ user, query }) => {
      const mine = mines.find(({ code }) => code === user.org)
      const shifts = mine ? locatedShifts(world, mine, query('date')) : []
      // A day without shifts, or a user without a mine, is answered with null and not with an
      // empty list.
      return ok(shifts.length ? shifts : null)
    },
    'POST /vx-slen-c/specReportUndermineOperator/add': (call) => {
      const { peopleInfo = [] } = call.body as unknown as { peopleInfo?: Shift[] }
      // The datasource is worked out from each shift's operatorPosNum and set after the spread, so
      // a value sent by the form is overridden.
      return file(call, UNDERGROUND, {
        peopleInfo: peopleInfo.map((shift) => ({ ...shift, datasource: countedBy(shift.operatorPosNum) })),
      })
    },
  }
}
