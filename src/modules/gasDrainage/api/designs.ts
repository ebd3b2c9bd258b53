import { path } from '@/common/request/service'
import type { ApprovalDecisionBody, ApprovalFlows, Decidable } from './approvals'
import { type Figure, type GasFile, get, type Id, type PageCall, type Paged, post, type Text } from './calls'

/** A roadway or work face below which gas is drained; in metres and degrees. */
export interface Tunnel {
  workName?: Text
  tunnelHeight?: Figure
  tunnelWidth?: Figure
  tunnelAzimuth?: Figure
}

export interface DesignedHole {
  holeNo?: Figure
  holeAddress?: Text
  holeAzimuth?: Figure
  holeObliquity?: Figure
  /** In millimetres. */
  aperture?: Figure
  holeDistance?: Figure
  openHeight?: Figure
  holeSpace?: Figure
}

/** Holes that are drilled and sealed in one way. */
export interface HoleType {
  holeType?: Text
  machineType?: Text
  poleSpecification?: Text
  sealType?: Text
  sealingLength?: Figure
  pipeLength?: Figure
  /** Pictures of how the holes lie. */
  files?: GasFile[] | null
  /** In designs alone; a measure has `type`. */
  remark?: Text
  /** In measures alone. */
  type?: Text
  parameterDetails?: DesignedHole[] | null
}

export interface DesignFile extends GasFile {
  /** Which kind of document it is. */
  fileKey?: Text
  fileName?: Text
}

/** How the holes of a roadway are to be drilled: a design, or the technical measure for it. */
export interface TunnelDesign extends Tunnel, Decidable {
  holeParameters?: HoleType[] | null
  flows?: ApprovalFlows | null
  files?: DesignFile[] | null
}

export interface TunnelRow extends Tunnel {
  id: Id
}

/** The design that a measure's change is about lies inside it. */
export interface MeasureChange extends Decidable {
  workName?: Text
  tunnelDesignOutputDto?: TunnelDesign | null
  files?: DesignFile[] | null
}

export const designCalls = {
  getDrillManagerList: (page: PageCall) => get<Paged<TunnelRow>>(path`/mkwszc/api/tunnelDesign`, page),
  getDrillHoleDetails: (id: Id) => get<TunnelDesign>(path`/mkwszc/api/tunnelDesign/${id}`),
  getTunnelDesignApproved: (body: ApprovalDecisionBody) => post(path`/mkwszc/api/tunnelDesign/approved`, body),
  getTunnelDesignRefuse: (body: ApprovalDecisionBody) => post(path`/mkwszc/api/tunnelDesign/refuse`, body),

  getDesignAltering: (id: Id) => get<TunnelDesign>(path`/mkwszc/api/design/altering/${id}`),
  getdesignalteringapprove: (body: ApprovalDecisionBody) => post(path`/mkwszc/api/design/altering/approved`, body),
  /** Unlike all others, it takes the decision in its query. */
  getDesignAlteringRefuse: (body: ApprovalDecisionBody) => get(path`/mkwszc/api/design/altering/refuse`, body),

  // The service has measures under `TunnelConstruction`, and their changes under `tunnelConstruction`.
  getConstructionList: (page: PageCall) => get<Paged<TunnelRow>>(path`/mkwszc/api/TunnelConstruction`, page),
  getConstructionDetail: (id: Id) => get<TunnelDesign>(path`/mkwszc/api/TunnelConstruction/${id}`),
  getTunnelConstructionApproved: (body: ApprovalDecisionBody) =>
    post(path`/mkwszc/api/TunnelConstruction/approved`, body),
  getTunnelConstructionRefuse: (body: ApprovalDecisionBody) => post(path`/mkwszc/api/TunnelConstruction/refuse`, body),

  URL_MEASURE_ALERT_DETIALS: (id: Id) => get<MeasureChange>(path`/mkwszc/api/tunnelConstruction/altering/${id}`),
  URL_MEASURE_APPROVAL_ALERT_PASS: (body: ApprovalDecisionBody) =>
    post(path`/mkwszc/api/tunnelConstruction/altering/approved`, body),
  URL_MEASURE_APPROVAL_ALERT_REFUSE: (body: ApprovalDecisionBody) =>
    post(path`/mkwszc/api/tunnelConstruction/altering/refuse`, body),
}
