/*
 * Describes, as plain data, two forms of an on-site record: the grouped fields of the record, and
 * the flat list for one hidden danger. Both are functions that build new descriptions at each
 * call. The second reads its dictionaries at that moment, so they must be loaded before it is
 * called, and its caller supplies the upload and the base path of the files. Entries of type
 * FULL_SLOT have a `prop` but no label. Long texts spread one shared set of limits, and the remark
 * sets its own after the spread, since an earlier value would be overwritten.
 */
import type { FieldGroup, FormField } from '@/components/form/fields'
import { centerInspection } from '../module'

/** No field is required here: `problemOf` checks the record as a whole. */
const long = { type: 'TEXTAREA', required: false, maxLength: 125, placeholder: '请输入（最多输入125个字）' } as const

/** Fields that come from the mine or the service are read only. */
export const fieldRecordConfig = (): FieldGroup[] => [
  { prop: 'group1', children: [{ prop: 'onsiteCode', label: '文书编号', readonly: true }] },
  {
    prop: 'group2',
    children: [
      { prop: 'planMineList', type: 'FULL_SLOT' },
      { prop: 'address', label: '地址', readonly: true },
      { prop: 'corporationName', label: '法定代表人', readonly: true },
      { prop: 'duty', label: '职务' },
      { prop: 'phone', label: '联系电话', readonly: true },
      { prop: 'startDate', label: '开始时间', type: 'DATETIME' },
      { prop: 'endDate', label: '结束时间', type: 'DATETIME' },
    ],
  },
  {
    prop: 'group3',
    children: [
      { prop: 'checkOrgName', label: '检查单位', readonly: true },
      { prop: 'planPersonList', type: 'FULL_SLOT' },
      { prop: 'examinePlace', label: '检查场所', ...long },
    ],
  },
  { prop: 'group4', children: [{ prop: 'planItemList', type: 'FULL_SLOT' }] },
  {
    prop: 'group5',
    children: [
      { prop: 'opinion', label: '处理意见', ...long },
      { prop: 'recorderName', label: '记录人', readonly: true },
      { prop: 'principalName', label: '现场负责人', readonly: true },
      // The remark of a scheme, which it starts with, can have this length.
      { prop: 'remark', label: '备注', ...long, maxLength: 255, placeholder: '请输入（最多输入255个字）' },
    ],
  },
]

/**
 * The values are strings, so a stored grade must be text to match one.
 * `planItemUtil.handlePlanItemList` sees to that: a stored 0 becomes '0'.
 */
const grades = [
  { id: '0', value: '0', text: '一般', label: '一般' },
  { id: '1', value: '1', text: '重大', label: '重大' },
]

/** One hidden danger of a check item. */
export const editInsConfig = (upload: FormField['upload'], fileBasePath: string): FormField[] => [
  { prop: 'hiddenTrouble', label: '隐患等级', type: 'RADIO', required: false, dictData: grades },
  { prop: 'question', label: '隐患描述', ...long },
  { prop: 'questionSite', label: '隐患地点', ...long },
  {
    prop: 'itemDomain',
    label: '隐患专业',
    type: 'TAB_SELECT',
    required: false,
    dictData: centerInspection.getDict('隐患专业'),
  },
  {
    prop: 'itemType',
    label: '隐患类型',
    type: 'TAB_SELECT',
    required: false,
    dictData: centerInspection.getDict('隐患类型'),
  },
  { prop: 'discoverer', type: 'FULL_SLOT' },
  {
    prop: 'files',
    label: '照片和视频',
    type: 'UPLOAD',
    required: false,
    uploadLimit: 3,
    audio: false,
    file: false,
    fileBasePath,
    upload,
  },
]
