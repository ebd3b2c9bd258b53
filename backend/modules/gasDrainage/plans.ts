/*
 * Lists the drainage plans of the faces and gives the detail of a plan or of its change. Both
 * details show the same plan; the kind decides which approval state is read from the shared
 * decisions.
 */
import type { Call, ServiceTable } from '../../service'
import { found, pageOf } from './answers'
import type { Decisions, Kind } from './approvals'
import type { Face } from './faces'

/** What each face is to reach within half a year, and what that was before it was changed. */
export function planServices(faces: Face[], { waits, flowOf, statusOf, dayBefore }: Decisions): ServiceTable {
  // Start and end shift together, so a plan spans 180 days: the first began 30 days ago and ends
  // in 150, as negative days lie ahead. Six holes give a boreholeNum of 240.
  const planOf = ({ id, name, holes }: Face, index: number) => ({
    id,
    workName: name,
    startTime: dayBefore(30 + index),
    endTime: dayBefore(index - 150),
    boreholeNum: 40 * holes.length,
    extractionCapacity: '12.5',
    holeMeasureTimes: 24,
  })
  // Worked out once, so lists and details show the same dates.
  const plans = faces.map(planOf)

  const detail = (kind: Kind) => (call: Call) => {
    const plan = plans.find(({ id }) => id === call.param('id'))
    // The alters lead up to the present plan: 200 and 220 holes before 240, with 14000 and 15400
    // before 16800.
    return found(
      plan && {
        ...plan,
        approveStatus: statusOf(kind, plan.id),
        constructionTimeLength: 180,
        advanceDepth: '16800',
        drillingDepth: 1920,
        coalWashingQuantity: 36,
        vacancyRate: 95.5,
        initialHoleNum: 12,
        pumpingTimes: 180,
        airMeasureTimes: '180',
        flows: flowOf(kind, plan.id),
        alters: [
          { startTime: dayBefore(60), endTime: dayBefore(-90), boreholeNum: 200, advanceDepth: 14000 },
          { startTime: dayBefore(45), endTime: dayBefore(-120), boreholeNum: '220', advanceDepth: 15400 },
        ],
        agreed: !waits(kind, plan.id, call.user),
      },
    )
  }
  return {
    'GET /mkwszc/api/taskPlan': (call) => pageOf(call, plans),
    'GET /mkwszc/api/taskPlan/:id': detail('plan'),
    'GET /mkwszc/api/taskPlan/altering/:id': detail('planChange'),
  }
}
