import { textOf } from '@/common/utils/textOf'
import { missingIn } from '@/components/form/fields'
import { REPORT_STATUS } from '@/modules/inspection/shared/reports'
import type { BlastingReport, Material, MaterialAudit, MaterialPurchase, MaterialStock } from '../api'
import { detonators, type FacePart, faceParts, kinds, powder, type Quantities } from './materials'

/** The form of a day. What it doesn't know of a stored report travels back with the rest. */
export interface Written {
  reportDate: string
  usageList: FaceRow[]
  returnList: FaceRow[]
  buyInfos: MaterialPurchase[]
  stock: Quantities & { fireDeviceLocation: string; currentDayStock?: MaterialStock[] | null }
  audit: Quantities & MaterialAudit
  /** The version that its writer knows to be stored: any other that stands there by now is somebody else's. */
  known: string
  /** The days for which it went out. */
  sent?: string[]
}

/** A day's report as its form opens. */
export interface DayRecord {
  opened: Written
  /** The stock of the day before. */
  lastDayStock?: Quantities
  /** As the service has it; a new report has none. */
  stored?: { id: string }
  readonly?: boolean
}

export interface FaceRow extends Quantities {
  workfaceId: string
  workfaceName: string
  takeName?: string
  returnName?: string
}

const isOf =
  ({ material }: (typeof kinds)[number]) =>
  ({ fireDeviceCode, fireDeviceName }: Material) =>
    fireDeviceCode === material.fireDeviceCode || fireDeviceName === material.fireDeviceName

/** Services don't always send detonators first. */
export function quantitiesIn<Field extends string>(
  entries: (Material & { [field in Field]?: unknown })[] | null | undefined,
  field: Field,
): Quantities {
  const quantityOf = (kind: (typeof kinds)[number]) => textOf(entries?.find(isOf(kind))?.[field])
  return { detonatorNum: quantityOf(detonators), fireDeviceNum: quantityOf(powder) }
}

const rowsOf = (report: BlastingReport, { list, items, name }: FacePart) =>
  (report[list] ?? []).map((row): FaceRow => {
    const sent = row[items] ?? []
    if (!kinds.every((kind) => sent.some(isOf(kind)))) throw new Error('加载失败')
    const { workfaceId, workfaceName } = row
    return {
      workfaceId: textOf(workfaceId),
      workfaceName: textOf(workfaceName),
      [name]: textOf(row[name]),
      ...quantitiesIn(sent, 'fireDeviceNum'),
    }
  })

export const lastDayStockOf = (report: BlastingReport | null) =>
  quantitiesIn(report?.fireDeviceStockVo?.lastDayStock, 'dayStock')

/** A day without a report has its last stock all the same. */
export const isWritten = (report: BlastingReport) =>
  [report.specReportFireDeviceTakeVOList, report.specReportFireDeviceReturnVOList, report.buyInfos].some(
    (list) => list?.length,
  )

export const isSubmitted = ({ status }: BlastingReport) =>
  [REPORT_STATUS.submitted, REPORT_STATUS.confirmed].includes(Number(status))

/** All that a report says, without what services add to it. */
export const versionOf = ({ reportDate, usageList, returnList, buyInfos, stock, audit }: Omit<Written, 'known'>) =>
  JSON.stringify([
    reportDate,
    usageList,
    returnList,
    buyInfos.map(({ buyFlag, buyNum }) => [buyFlag, buyNum]),
    [stock, audit].map((part) => kinds.map(({ held }) => part[held])),
    [stock.fireDeviceLocation, audit.auditDate, audit.auditOrgName, audit.fireAuditDate],
  ])

/** What is stored of a day, ready to be changed. */
export function writtenOf(report: BlastingReport, reportDate = '', auditDate = ''): Written {
  const { buyInfos, fireDeviceStockVo, fireDeviceAuditVo } = report
  // Rows that were lost on the way would be overwritten by none.
  if (isWritten(report) && report.specReportFireDeviceTakeVOList === undefined) throw new Error('加载失败')

  const [taken, returned] = faceParts
  const currentDayStock = fireDeviceStockVo?.currentDayStock
  const audit = fireDeviceAuditVo ?? { auditDate }
  const written = {
    reportDate,
    usageList: rowsOf(report, taken),
    returnList: rowsOf(report, returned),
    buyInfos: kinds.map((kind) => {
      const bought = buyInfos?.find(isOf(kind))
      return { ...kind.material, ...bought, buyFlag: textOf(bought?.buyFlag) || '0', buyNum: textOf(bought?.buyNum) }
    }),
    stock: {
      currentDayStock,
      ...quantitiesIn(currentDayStock, 'dayStock'),
      fireDeviceLocation: textOf(currentDayStock?.find(isOf(detonators))?.fireDeviceLocation),
    },
    audit: {
      ...audit,
      auditDate: textOf(audit.auditDate),
      auditOrgName: textOf(audit.auditOrgName),
      fireAuditDate: textOf(audit.fireAuditDate),
      ...quantitiesIn(audit.devices, 'auditNum'),
    },
  }
  return { ...written, known: versionOf(written) }
}

const sentRows = (written: Written, { rows, items }: FacePart) =>
  written[rows].map(({ detonatorNum, fireDeviceNum, ...row }) => ({
    ...row,
    reportDate: written.reportDate,
    [items]: [
      { ...detonators.material, fireDeviceNum: detonatorNum },
      { ...powder.material, fireDeviceNum },
    ],
  }))

/** One entry for each kind, with whatever the service had in it. */
const entriesOf = (quantities: Quantities, field: string, stored: Material[] | null | undefined, more?: object) =>
  kinds.map((kind) => ({
    ...stored?.find(isOf(kind)),
    fireDeviceCode: kind.material.fireDeviceCode,
    [field]: quantities[kind.held],
    ...more,
  }))

export function reportOf(written: Written, status: number) {
  const { reportDate, buyInfos, stock } = written
  const { detonatorNum, fireDeviceNum, ...audit } = written.audit
  const [taken, returned] = faceParts
  return {
    reportDate: reportDate || undefined,
    status,
    [taken.list]: sentRows(written, taken),
    [returned.list]: sentRows(written, returned),
    // The form keeps the name of each choice beside it.
    buyInfos: buyInfos.map((bought) => ({ ...bought, buyFlagName: undefined })),
    fireDeviceStockVo: {
      currentDayStock: entriesOf(stock, 'dayStock', stock.currentDayStock, {
        fireDeviceLocation: stock.fireDeviceLocation,
      }),
    },
    fireDeviceAuditVo: { ...audit, devices: entriesOf(written.audit, 'auditNum', audit.devices) },
  }
}

/** The first of both lists that has a gap in its rows. */
export const incompletePart = (written: Written) =>
  faceParts.find(({ rows, fields }) => written[rows].some((row) => missingIn(fields, row)))

const isThere = ({ detonatorNum, fireDeviceNum }: Quantities) => Boolean(detonatorNum || fireDeviceNum)

/** An audit can be filed alone, and then needs no day. */
export const isAuditOnly = ({ usageList, returnList, buyInfos, stock, audit }: Written) =>
  !usageList.length &&
  !returnList.length &&
  !isThere(stock) &&
  !buyInfos.every(({ buyFlag }) => buyFlag === '1') &&
  isThere(audit)
