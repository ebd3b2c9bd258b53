/** One day's blasting materials, in the three forms in which they are written, corrected and verified. */

export const detonators = { fireDeviceCode: 'minetube', fireDeviceName: '雷管', fireDeviceUnit: '发' }
/**
 * Both the code and the name serve as keys: ofKind finds a material by its code, while item
 * records carry only the name and are matched by that. Changing either here cuts the link to
 * reports already filed.
 */
export const powder = { fireDeviceCode: 'firepowder', fireDeviceName: '火药', fireDeviceUnit: 'kg' }

/**
 * Quantities may be text, numbers or missing, so they go through Number before they are tested or
 * added up.
 */
type Figure = string | number | null | undefined
type Material = Partial<typeof detonators>

/**
 * One shape serves both directions: a taken row fills takeName and the take items, a returned row
 * the other pair.
 */
interface FaceRow {
  workfaceId?: string
  workfaceName?: string
  takeName?: string | null
  returnName?: string | null
  specReportFireDeviceTakeItemVOList?: (Material & { fireDeviceNum?: Figure })[]
  specReportFireDeviceReturnItemVOList?: (Material & { fireDeviceNum?: Figure })[]
}

/**
 * Each part is optional because a day can be filed piece by piece, so readers must cope with a
 * missing or null part.
 */
export interface DayReport {
  specReportFireDeviceTakeVOList?: FaceRow[] | null
  specReportFireDeviceReturnVOList?: FaceRow[] | null
  buyInfos?: (Material & { buyFlag?: Figure; buyNum?: Figure })[] | null
  fireDeviceStockVo?: { currentDayStock?: (Material & { dayStock?: Figure; fireDeviceLocation?: string })[] | null }
  fireDeviceAuditVo?: {
    auditDate?: string
    auditOrgName?: string
    fireAuditDate?: string
    devices?: (Material & { auditNum?: Figure })[]
  }
}

/**
 * One movement of one material by one person. The usageList splits deviceNum over the faces.
 */
interface Entry {
  deviceName?: string
  takerId?: string | null
  operation?: string
  deviceNum?: Figure
  usageList?: { workfaceId?: string; workfaceName?: string; num?: Figure; place?: string }[] | null
}

/**
 * The purchaseList gathers in one row per material what a day report keeps in three places: stock,
 * audit and purchase.
 */
export interface ItemRecord {
  fireDevsInfo?: Entry[] | null
  purchaseList?: {
    fireDeviceType?: string
    capacity?: Figure
    auditNum?: Figure
    purchaseFlag?: Figure
    purchaseNum?: Figure
  }[]
}

/**
 * Names the fields of each direction, so that both conversions can treat taking and returning
 * alike. The order counts, since dayReportOf takes the first as taken and the second as returned;
 * "as const" keeps the field names exact enough to index a report with.
 */
const directions = [
  {
    operation: '领用',
    rows: 'specReportFireDeviceTakeVOList',
    name: 'takeName',
    items: 'specReportFireDeviceTakeItemVOList',
  },
  {
    operation: '归还',
    rows: 'specReportFireDeviceReturnVOList',
    name: 'returnName',
    items: 'specReportFireDeviceReturnItemVOList',
  },
] as const

const ofKind = <Item extends Material>(items: Item[] | null | undefined, { fireDeviceCode }: Material) =>
  items?.find((item) => item.fireDeviceCode === fireDeviceCode)

/**
 * The first stock entry speaks for the whole day. That fits dayReportOf, which writes the same
 * location on each material.
 */
const locationOf = ({ fireDeviceStockVo }: DayReport) =>
  fireDeviceStockVo?.currentDayStock?.[0]?.fireDeviceLocation ?? ''

/** What moved, piece by piece, and what is there of each material. */
export const itemRecordOf = (report: DayReport): ItemRecord => ({
  fireDevsInfo: directions.flatMap(({ operation, rows, name, items }) =>
    (report[rows] ?? []).flatMap(({ workfaceId, workfaceName, ...row }) =>
      (row[items] ?? [])
        .filter(({ fireDeviceNum }) => Number(fireDeviceNum))
        .map(({ fireDeviceName, fireDeviceNum }) => ({
          deviceName: fireDeviceName,
          takerId: row[name],
          operation,
          deviceNum: fireDeviceNum,
          usageList: [{ workfaceId, workfaceName, num: fireDeviceNum, place: locationOf(report) }],
        })),
    ),
  ),
  purchaseList: [powder, detonators].map((material) => ({
    fireDeviceType: material.fireDeviceName,
    capacity: ofKind(report.fireDeviceStockVo?.currentDayStock, material)?.dayStock,
    auditNum: ofKind(report.fireDeviceAuditVo?.devices, material)?.auditNum,
    purchaseFlag: ofKind(report.buyInfos, material)?.buyFlag ?? '0',
    purchaseNum: ofKind(report.buyInfos, material)?.buyNum,
  })),
})

/** The first entry whose faces don't add up to its quantity: nobody could tell which of them holds. */
export const contradictionIn = ({ fireDevsInfo }: ItemRecord) =>
  fireDevsInfo?.find(
    ({ usageList, deviceNum }) =>
      usageList?.length &&
      Math.abs(usageList.reduce((sum, { num }) => sum + Number(num ?? 0), 0) - Number(deviceNum ?? 0)) > 0.001,
  )

/** A corrected record becomes the day's report again; what it doesn't speak of stays as it was `before`. */
export function dayReportOf({ fireDevsInfo, purchaseList }: ItemRecord, before: DayReport): DayReport {
  // These are the materials a rebuilt report has rows for. An entry under another name matches
  // neither, and its quantity would be lost as two zeros.
  const materials = [detonators, powder]
  const entries = fireDevsInfo ?? []
  const blockOf = ({ fireDeviceName }: Material) =>
    purchaseList?.find(({ fireDeviceType }) => fireDeviceType === fireDeviceName)
  // The first usage that names a place decides for the whole day; without one the earlier location
  // is kept.
  const place = entries.flatMap(({ usageList }) => usageList ?? []).find((usage) => usage.place)?.place
  // Gives one row per face and not one per entry. An entry of 30 雷管 split 10 and 20 over two faces
  // becomes two rows, with 10 and 20 detonators and "0" powder in each. An entry without faces
  // becomes one row with its full quantity and no face. The zeros do no harm on the way back,
  // because itemRecordOf leaves out items whose number is zero.
  const rowsOf = ({ operation, name, items }: (typeof directions)[number]) =>
    entries
      .filter((entry) => entry.operation === operation)
      .flatMap(({ usageList, deviceNum, deviceName, takerId }) =>
        (usageList?.length ? usageList : [{ num: deviceNum }]).map(({ num, ...face }) => ({
          ...face,
          [name]: takerId,
          [items]: materials.map((material) => ({
            ...material,
            fireDeviceNum: material.fireDeviceName === deviceName ? num : '0',
          })),
        })),
      )
  const [taken, returned] = directions
  // The old report is spread first, so the parts named after it win. Inside the audit the same
  // order keeps its dates and organisation and replaces only the devices.
  return {
    ...before,
    [taken.rows]: rowsOf(taken),
    [returned.rows]: rowsOf(returned),
    buyInfos: materials.map((material) => ({
      ...material,
      buyFlag: blockOf(material)?.purchaseFlag,
      buyNum: blockOf(material)?.purchaseNum,
    })),
    fireDeviceStockVo: {
      currentDayStock: materials.map((material) => ({
        ...material,
        dayStock: blockOf(material)?.capacity,
        fireDeviceLocation: place ?? locationOf(before),
      })),
    },
    fireDeviceAuditVo: {
      ...before.fireDeviceAuditVo,
      devices: materials.map((material) => ({ ...material, auditNum: blockOf(material)?.auditNum })),
    },
  }
}

/** The report as an inspector reads it, material by material. */
export function verifiedOf(report: DayReport) {
  // Goes through the item record, which already has one entry per face and material. Each
  // usageList made there holds exactly one usage, so taking the name of its first face loses
  // nothing.
  const { fireDevsInfo, purchaseList } = itemRecordOf(report)
  const partOf = ({ fireDeviceName }: Material) => ({
    fireDevsInfo: fireDevsInfo
      ?.filter(({ deviceName }) => deviceName === fireDeviceName)
      .map(({ usageList, ...entry }) => ({ ...entry, workfaceName: usageList?.[0]?.workfaceName })),
    purchase: purchaseList?.find(({ fireDeviceType }) => fireDeviceType === fireDeviceName),
  })
  return { fire: partOf(powder), tube: partOf(detonators), fireBaseLocation: locationOf(report) }
}

/** The powder that went to each face. */
export const usesOf = (report: DayReport) =>
  (report.specReportFireDeviceTakeVOList ?? []).map(({ workfaceName, specReportFireDeviceTakeItemVOList: items }) => ({
    workfaceName,
    num: ofKind(items, powder)?.fireDeviceNum,
    place: locationOf(report),
  }))
