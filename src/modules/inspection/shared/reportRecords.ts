/** What the service adds once a report is submitted, and once an inspector has confirmed it. */
export interface Signed {
  createName?: string | null
  createTime?: string | null
  confirmName?: string | null
  confirmTime?: string | null
}

/** Services send numbers as text too. */
export type Figure = string | number | null

/** A face also has fields that the app doesn't know. They are sent back unchanged. */
export interface Workface {
  workfaceName?: string
  designLength?: Figure
  /** The length driven on the reported day. */
  dayDriveLength?: Figure
  /** The length driven in all, up to the end of the reported day. */
  driveLength?: Figure
  remainLength?: Figure
  coalOutput?: Figure
  startTime?: string
}

/** The names mislead: `pickWFaces` are the heading faces (掘进), `digWfaces` the coal faces (回采). */
export interface DiggingReport extends Signed {
  reportDate: string
  pickWFaces?: Workface[] | null
  digWfaces?: Workface[] | null
}

export interface ElectricityReport extends Signed {
  reportDate: string
  type?: string
  electricityConsumption?: Figure
}

export interface EmploymentReport extends Signed {
  reportDate: string
  contractSignerNumber?: Figure
  peopleEnsuranceNumber?: Figure
  playersNumber?: Figure
  pid?: string
}

/** Somebody underground, as the mine's person-location system knows him. */
export interface LocatedPerson {
  psPersonName?: string
  psMineEntertime?: string
  psPersonPost?: string | null
  psPersonDept?: string | null
}

export interface ShiftReport {
  shiftName?: string
  shiftCode?: string
  /** How many persons the person-location system has counted. */
  operatorPosNum?: Figure
  /** The persons that the person-location system has counted. */
  operatorDetailList?: LocatedPerson[] | null
  /** Whether the person-location system has sent the count. */
  datasource?: string
  lampTakeNum?: Figure
  /** How many persons the mine itself has counted. */
  operatorPosNumHand?: Figure
}

export interface UndergroundReport extends Signed {
  reportDate: string
  peopleInfo?: ShiftReport[] | null
}
