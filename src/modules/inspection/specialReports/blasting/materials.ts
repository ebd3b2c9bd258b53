import { cutDecimals } from '@/common/utils/cutDecimals'
import type { FieldGroup, FormField } from '@/components/form/fields'
import type { MaterialPurchase } from '../api'

/** In a list of both kinds, detonators come first. */
export const detonators = {
  held: 'detonatorNum',
  type: 'DIGIT',
  material: { fireDeviceCode: 'minetube', fireDeviceName: '雷管', fireDeviceUnit: '发' },
} as const
export const powder = {
  held: 'fireDeviceNum',
  type: 'NUMBER',
  material: { fireDeviceCode: 'firepowder', fireDeviceName: '火药', fireDeviceUnit: 'kg' },
} as const
export const kinds = [detonators, powder]

/** Quantities as they were typed. "0" is a quantity, an empty text means that there is none. */
export type Quantities = Record<(typeof kinds)[number]['held'], string>

export const quantityFields = (what: string): FormField[] =>
  kinds.map(({ held, type, material: { fireDeviceName, fireDeviceUnit } }) => ({
    prop: held,
    type,
    label: `${fireDeviceName}${what}（${fireDeviceUnit}）`,
    formatter: cutDecimals,
  }))

export const yesOrNo = [
  { id: '1', value: '1', text: '是', label: '是' },
  { id: '0', value: '0', text: '否', label: '否' },
]

/** A form for each kind: whether some was bought, and then how much. */
export const purchaseForms = (buyInfos: MaterialPurchase[], readonly?: boolean): FieldGroup[][] =>
  kinds.map(({ type, material: { fireDeviceCode, fireDeviceName, fireDeviceUnit } }, index) => [
    {
      prop: fireDeviceCode,
      label: fireDeviceName,
      children: [
        { prop: 'buyFlag', label: '是否新增购买', type: readonly ? 'TAB_SELECT' : 'RADIO', dictData: yesOrNo },
        {
          prop: 'buyNum',
          type,
          label: `购买量（${fireDeviceUnit}）`,
          formatter: cutDecimals,
          hidden: buyInfos[index]?.buyFlag !== '1',
        },
      ],
    },
  ])

const faceFields = (verb: string, name: string): FormField[] => [
  { prop: 'workfaceName', label: '工作面', readonly: true },
  { prop: name, label: `${verb}人姓名` },
  ...quantityFields(`${verb}量`),
]

/** What goes out to the work faces, and what comes back. */
export const faceParts = [
  {
    title: '领用',
    icon: 'taken',
    rows: 'usageList',
    name: 'takeName',
    fields: faceFields('领用', 'takeName'),
    list: 'specReportFireDeviceTakeVOList',
    items: 'specReportFireDeviceTakeItemVOList',
  },
  {
    title: '归还',
    icon: 'returned',
    rows: 'returnList',
    name: 'returnName',
    fields: faceFields('归还', 'returnName'),
    list: 'specReportFireDeviceReturnVOList',
    items: 'specReportFireDeviceReturnItemVOList',
  },
] as const
export type FacePart = (typeof faceParts)[number]
