import { path } from '@/common/request/service'
import { type Figure, get, type Id, type PageCall, type Paged, type Text } from './calls'

/** What one shift has to drill. */
export interface DrillTask {
  workName?: Text
  constructionUnit?: Text
  className?: Text
  constructionDate?: Text
  constructionCaptain?: Text
  workers?: { userName?: Text }[] | null
  holeType?: Text
  machineType?: Text
  remark?: Text
  holeParameters?: TaskHole[] | null
}
export interface TaskHole {
  holeNo?: Figure
  drillSite?: Text
  holePosition?: Figure
  holeObliquity?: Figure
  holeAzimuth?: Figure
  holeDistance?: Figure
  aperture?: Figure
  poleSpecification?: Text
  /** How high above the floor the hole begins. */
  bottom?: Figure
  holeSpace?: Figure
  midline?: Figure
  sealType?: Text
  pipeLength?: Figure
  sealLength?: Figure
  processStage?: Text
}

export interface HoleEntry {
  id: Id
  holeNo?: Figure
}

/** The holes that were drilled at one work face, by drill site. */
export interface WorkFaceHoles {
  workName?: Text
  drillSites?: { drillSite?: Text; taskholes?: HoleEntry[] | null }[] | null
}

/** What the crew reported of a hole, rod by rod. */
export interface ConstructionRecord {
  holeNo?: Figure
  holeObliquity?: Figure
  holeAzimuth?: Figure
  constructionCaptain?: Text
  startDrillTime?: Text
  detailOutputDtoList?: DrilledRod[] | null
}
export interface DrilledRod {
  poleNumber?: Figure
  /** In seconds. */
  timeLength?: Figure
  rockColorValue?: Text
  rockTypeValue?: Text
}

/** The holes of a work face, as the ledger counts them. */
export interface LedgerRow {
  id: Id
  workName?: Text
  taskHoleNumber?: Figure
  constructionUnit?: Text
  achievedTaskHoleNumber?: Figure
  checkedTaskHoleNumber?: Figure
}
export interface LedgerHole {
  id?: Id | null
  drillSite?: Text
  holeNo?: Figure
  workStageValue?: Text
  holeDistance?: Figure
  /** Who answers for its design. */
  designUserName?: Text
  constructionUnit?: Text
  /** Who drilled it. */
  constructionCaptain?: Text
  acceptanceUserName?: Text
  videoUrl?: Text
}

export interface Patrol {
  id: Id
  workName?: Text
  inspectionUnit?: Text
  startTime?: Text
  endTime?: Text
}
export interface PatrolledSite {
  drillSite?: Text
  holes?: PatrolledHole[] | null
}
export interface PatrolledHole {
  holeNo?: Figure
  /** "Normal", or else the patrol has found something. */
  result?: Text
  abnormalMsg?: Text
}

export const drillingCalls = {
  getDrillTaskList: (page: PageCall) => get<Paged<DrillTask & { id: Id }>>(path`/mkwszc/api/drilling/task`, page),
  getDrillTaskDetail: (id: Id) => get<DrillTask>(path`/mkwszc/api/drilling/task/${id}`),

  getTaskHoleConstruction: (page: PageCall) => get<Paged<WorkFaceHoles>>(path`/mkwszc/api/taskhole/construction`, page),
  getTaskHoleConstructionDetail: (id: Id) => get<ConstructionRecord>(path`/mkwszc/api/taskhole/construction/${id}`),

  getTaskHoleAccountList: (page: PageCall) => get<Paged<LedgerRow>>(path`/mkwszc/api/taskHoleAccount`, page),
  getTaskHoleAccountDetail: (id: Id) => get<LedgerHole[]>(path`/mkwszc/api/taskHoleAccount/${id}`),

  getInspectionAll: (query: PageCall & { status: 'Inspecting' | 'InspectionOver' }) =>
    get<Paged<Patrol>>(path`/mkwszc/api/inspection/all`, query),
  getInspectionAllDetail: (id: Id) => get<PatrolledSite[]>(path`/mkwszc/api/inspection/holeDetail/${id}`),
}
