/*
 * Describes three lists: licences, drawings and monitoring subsystems. Licences and drawings carry
 * pictures, which are filed under the type chosen in the same form. That is why both use
 * picturesNeed as their `after` check, which turns down pictures as long as the type is empty. The
 * heads show the name of the type, while the forms edit its code.
 */
import { textOf } from '@/common/utils/textOf'
import type { UploadedFile } from '@/components/form/fields'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { FieldConfig } from '../form/fields'
import { factsOf, type ListTable } from '../records/table'

/** Pictures need the type of their paper: the service finds them by it. */
const picturesNeed = (type: string, label: string, pictures: string) => (record: MineRecord) =>
  (record[pictures] as UploadedFile[] | undefined)?.length && !textOf(record[type]) ? `请选择${label}` : ''

/**
 * Kept apart from the upload field so that factsOf gets only the plain fields; the form adds the
 * upload behind them.
 */
const licence: FieldConfig[] = [
  { prop: 'csLicenseTypeCode', label: '证照类型', type: 'DICT', dictKey: 'LICENSE_TYPE' },
  { prop: 'csLicenseCode', label: '证照编号' },
  { prop: 'csAwardMechanism', label: '颁证机构' },
  { prop: 'csAwardDate', label: '颁证时间', type: 'DATETIME' },
  { prop: 'csEffectiveDate', label: '生效时间', type: 'DATETIME' },
  { prop: 'csFailureDate', label: '失效时间', type: 'DATETIME' },
  { prop: 'csRevocationDate', label: '注销时间', type: 'DATETIME' },
]

/**
 * One picture and no type gives '请选择证照类型'. Without pictures the type may stay empty.
 */
export const IdAndLicenseInfo: ListTable = {
  kind: 'coalLicense',
  title: '证照信息',
  add: '添加证照信息',
  after: picturesNeed('csLicenseTypeCode', '证照类型', 'uploadFiles'),
  groups: [
    {
      children: [
        ...licence,
        {
          prop: 'uploadFiles',
          label: '上传证件',
          type: 'UPLOAD',
          pictures: {
            group: 'LICENSE_TYPE',
            groupName: '证照类型',
            // Takes the record as an argument, because the type can still change in the form
            // before the pictures are sent.
            categoryOf: (record) => [record.csLicenseTypeCode, record.csLicenseTypeName],
            sentAs: 'uploadFiles',
          },
        },
      ],
    },
  ],
  head: [['csLicenseTypeName', '证照类型']],
  facts: factsOf(licence),
}

/** The start of a drawing's file name, cut to a length that a file name may have. */
const describe = (record: MineRecord) =>
  textOf(record.csDrawingSummary || record.csDrawingTypeName || '图纸').slice(0, 70)

/**
 * csDrawingUpdatetime is shown among the facts but has no field in the form, so users cannot edit
 * it.
 */
export const MineBluePrint: ListTable = {
  kind: 'coalDrawing',
  title: '煤矿图纸',
  add: '添加煤矿图纸',
  after: picturesNeed('csDrawingTypeCode', '图纸类型', 'businessUploadFiles'),
  groups: [
    {
      children: [
        { prop: 'csDrawingSummary', label: '图纸说明' },
        { prop: 'csDrawingTypeCode', label: '图纸类型', type: 'DICT', dictKey: 'PAPER_TYPE' },
        {
          prop: 'businessUploadFiles',
          label: '上传图纸',
          type: 'UPLOAD',
          pictures: {
            group: 'PAPER_TYPE',
            groupName: '图纸类型',
            categoryOf: (record) => [record.csDrawingTypeCode, record.csDrawingTypeName],
            sentAs: 'businessUploadFiles',
            // Places count from 0 and names from 1: the first picture of a drawing without summary
            // and type name becomes '图纸_1.png' if it ends in png. Only the description is cut, so
            // number and ending survive a long summary.
            fileName: (record, place, ending) => `${describe(record)}_${place + 1}.${ending}`,
          },
        },
      ],
    },
  ],
  head: [['csDrawingTypeName', '煤矿图纸类型名称']],
  facts: [
    ['csDrawingSummary', '图纸说明'],
    ['csDrawingTypeName', '煤矿图纸类型名称'],
    ['csDrawingUpdatetime', '图纸更新时间'],
  ],
}

const system: FieldConfig[] = [
  { prop: 'csSubsystemName', label: '子系统名称' },
  { prop: 'csSubsystemTypeCode', label: '子系统类型', type: 'DICT', dictKey: 'SAFETY_SYSTEM_TYPE' },
  { prop: 'csSubsystemModel', label: '子系统型号' },
  { prop: 'csSubsystemManufacturer', label: '子系统厂家' },
]

/**
 * The type is the one DICT field and already stands in the head by its name, so the facts keep the
 * name, model and manufacturer.
 */
export const InfoAndMonitorSystem: ListTable = {
  kind: 'coalSubsystem',
  title: '信息及监控系统',
  add: '添加信息及监控系统',
  groups: [{ children: system }],
  head: [['csSubsystemTypeName', '子系统类型']],
  facts: factsOf(system.filter(({ type }) => type !== 'DICT')),
}
