/*
 * Describes the fields of a form for a plan, in the order of the list.
 */
import type { FormField } from '@/components/form/fields'
import { centerInspection } from '../module'

/**
 * The values are the texts 'true' and 'false', not booleans, so a plain truth test would take both
 * for yes.
 */
export const yesOrNo = [
  { id: 'true', value: 'true', text: '是', label: '是' },
  { id: 'false', value: 'false', text: '否', label: '否' },
]

/**
 * Being a function, it calls getDict whenever the fields are built, not once when the module is
 * imported.
 */
export const planAddConfig = (): FormField[] => [
  { prop: 'planName', label: '检查名称' },
  {
    prop: 'planType',
    label: '检查类型',
    type: 'TAB_SELECT',
    dictData: centerInspection.getDict('CHECK_DATA'),
    ignoreChildren: true,
  },
  { prop: 'planMineList', type: 'FULL_SLOT' },
  { prop: 'startDate', label: '开始时间', type: 'DATETIME' },
  { prop: 'endDate', label: '结束时间', type: 'DATETIME' },
  { prop: 'checkOrgName', label: '检查单位', readonly: true },
  { prop: 'planPersonList', type: 'FULL_SLOT' },
  { prop: 'planItemList', type: 'FULL_SLOT' },
  {
    prop: 'remark',
    label: '备注',
    type: 'TEXTAREA',
    required: false,
    maxLength: 255,
    placeholder: '请输入（最多输入255个字）',
  },
  { prop: 'checkType', label: '检查方式' },
  { prop: 'sendToMine', label: '是否通知煤矿', type: 'RADIO', dictData: yesOrNo },
]
