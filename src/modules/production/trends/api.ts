import { path, service } from '@/common/request/service'
import { curveCalls } from '@/components/curve/curveCalls'
import type { TransducerRecord, TrendPoint } from '@/components/sensors/sensors'
import type { Camera } from '@/components/video/cameraStream'
import { hosts } from './module'

const calls = service(hosts.productionTrendsLocation)
/** For calls that fill a part of a screen. The screen itself tells what loads, and what has failed. */
const quiet = { doLoading: false, silent: true }

type Text = string | null
type Figure = string | number | null

/** The team that works a face. */
export interface WorkSurfaceStaff {
  deptName?: Text
  /** How many of it are underground; an empty text where nobody is. */
  num?: Figure
  /** Nobody has entered who works there. */
  noconfigure?: boolean
}

export interface WorkSurfaceSwitch extends Camera {
  extendName?: Text
  extendStatus?: Text
  /** 1 runs, 0 stands still. */
  ssTransducerValue?: Figure
}

export interface WorkSurfaceSensor extends Partial<TransducerRecord> {
  extendName?: Text
  ssTransducerValue?: Figure
  unit?: Text
}

/** A face, a belt or a fan. */
export interface WorkSurfaceRecord {
  workSurfaceName?: Text
  staffList?: WorkSurfaceStaff[] | null
  switchList?: WorkSurfaceSwitch[] | null
  methaneList?: WorkSurfaceSensor[] | null
}

export interface WorkSurfaceStatus {
  ssStatusCode?: Figure
  ssStatusName?: Text
}

export interface WorkSurfaceDetailRecord extends WorkSurfaceRecord {
  csDataTime?: Text
  otherMonitorList?: WorkSurfaceSensor[] | null
  /** "no": what the gas sensors read is not recorded. */
  hasValue?: Text
  /** Hours that the main machine has run. */
  coalInfo?: { durationDay?: Figure; durationMonth?: Figure; durationYear?: Figure; durationTotal?: Figure } | null
}

interface FaceQuery {
  /** 1 to 4, in the order of the tabs. */
  type: number
  workSurfaceName: string
}

export const productionTrendsApi = {
  productionHomePage: (type: number) =>
    calls.get<WorkSurfaceRecord[] | null>(path`/stoneowl-app/workSurface/homepage`, { type }),
  /** Takes its time: the service looks at all machines of the face. */
  workSurfaceStatus: (face: FaceQuery, signal: AbortSignal) =>
    calls.get<WorkSurfaceStatus | null>(path`/stoneowl-app/workSurface/workSurfaceStatus`, face, {
      ...quiet,
      signal,
      timeout: 800_000,
    }),
  workSurfaceDetail: (face: FaceQuery) =>
    calls.get<WorkSurfaceDetailRecord | null>(path`/stoneowl-app/workSurface/detail`, face),
  getTransducerLine: (
    { ssTransducerCode: transducerCode, ssStationCode: stationCode }: WorkSurfaceSensor,
    signal: AbortSignal,
  ) =>
    calls.get<TrendPoint[] | null>(
      path`/stoneowl-app/safety/getTransducerLine`,
      { transducerCode, stationCode },
      { ...quiet, signal },
    ),
  ...curveCalls(calls),
}
