import type { WorkSurfaceDetailRecord } from '../api'
import { kindAt } from '../faceKinds'

/** A face of which the service knows nothing yet: its usual machines, all in an unknown state, and no reading. */
export function unknownFace(kind: number): WorkSurfaceDetailRecord {
  const readings = [{ extendName: 'T1' }]
  const { unnamed, machines } = kindAt(kind)
  return {
    staffList: [{ deptName: unnamed, noconfigure: true }],
    switchList: machines.map((extendName) => ({ extendName })),
    methaneList: readings,
    otherMonitorList: readings,
  }
}
