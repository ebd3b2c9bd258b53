import { textOf } from '@/common/utils/textOf'
import { missingIn } from '@/components/form/fields'
import { REPORT_STATUS } from '@/modules/inspection/shared/reports'
import type { BlastingReport, Material, MaterialAudit, MaterialPurchase, MaterialStock } from '../api'
import { detonators, type FacePart, faceParts, kinds, powder, type Quantities } from './materials'

/** The form of a day. It also keeps what the app doesn't know of a stored report, and sends it back. */
export interface Written {
  reportDate: string
  usageList: FaceRow[]
  returnList: FaceRow[]
  buyInfos: MaterialPurchase[]
  stock: Quantities & { fireDeviceLocation: string; currentDayStock?: MaterialStock[] | null }
  audit: Quantities & MaterialAudit
  /** The stored version that the writer has seen. If another one is stored now, somebody else has changed it. */
  known: string
  /** The days that the report was sent for, also with tries that failed. */
  sent?: string[]
}

/** A day's report as its form opens. */
export interface DayRecord {
  opened: Written
  /** The stock of the day before. */
  lastDayStock?: Quantities
  /** The report as the service has it. Not set for a new one. */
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

/** Finds each kind by its code or name, since its place in the list may differ. */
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

/** Whether the day has a report. The service also sends the last stock for a day without one. */
export const isWritten = (report: BlastingReport) =>
  [report.specReportFireDeviceTakeVOList, report.specReportFireDeviceReturnVOList, report.buyInfos].some(
    (list) => list?.length,
  )

export const isSubmitted = ({ status }: BlastingReport) =>
  [REPORT_STATUS.submitted, REPORT_STATUS.confirmed].includes(Number(status))

/** All that somebody writes in a report, as one text to compare. What services add is left out. */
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
  // If the rows are missing from the answer, saving would delete them.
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

/** One entry for each kind. It keeps the other fields that the service has in it. */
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

/** An audit can be sent alone. Then the report needs no day. */
export const isAuditOnly = ({ usageList, returnList, buyInfos, stock, audit }: Written) =>
  !usageList.length &&
  !returnList.length &&
  !isThere(stock) &&
  !buyInfos.every(({ buyFlag }) => buyFlag === '1') &&
  isThere(audit)
