/*
 * Describes the forms of a personnel file as data: the personal fields, the fields of a job and
 * the certificate photos. The personal fields depend on the draft, which decides what is read-only
 * and how the certificate number is typed. Dictionaries supply the options, and the validators for
 * phone and identity number come from `./identity`.
 */
import type { FieldGroup, FormField } from '@/components/form/fields'
import { fileBase } from '../../files'
import { centerInspection } from '../../module'
import { uploadTo } from './api'
import type { Draft } from './draft'
import { isCard, isMobile } from './identity'

const { getDict } = centerInspection

/**
 * Settings shared by both picture fields, which are optional and have video, audio and other files
 * turned off. They are spread last into the portrait field, so a key added here would override one
 * written there; `uploadLimit: 1` stays because it isn't set here.
 */
const pictures = (kind: Parameters<typeof uploadTo>[0]): Partial<FormField> => ({
  type: 'UPLOAD',
  required: false,
  video: false,
  audio: false,
  file: false,
  fileBasePath: fileBase(),
  upload: uploadTo(kind),
})

/** Phone and identity number can be filled in only for a new file. */
export function personalFields({ uuid, certificateNumber }: Draft): FieldGroup[] {
  const isNew = !uuid
  const regions = getDict('Region_DATA')
  // Refuses a region that equals a top-level entry of the dictionary. If 0 is such an entry, `0`
  // fails and `0,53,5391` passes. Values are compared as text, so a numeric one matches too.
  const isBelowCountry = (region: string) => regions.every(({ value }) => String(value) !== region)
  return [
    {
      prop: 'person',
      label: '个人信息',
      children: [
        { prop: 'expertName', label: '姓名' },
        { prop: 'sex', label: '性别', type: 'TAB_SELECT', dictData: getDict('性别') },
        { prop: 'postState', label: '在职状态', type: 'TAB_SELECT', dictData: getDict('在职状态') },
        {
          prop: 'cityAll',
          label: '户籍所在地',
          type: 'TAB_SELECT',
          dictData: regions,
          fullValue: true,
          rules: { validator: isBelowCountry, message: '请选择户籍所在地' },
        },
        {
          prop: 'expertPhone',
          label: '手机号码',
          readonly: !isNew,
          rules: { validator: isMobile, message: '手机号码长度不为11位' },
        },
        { prop: 'insureOrgName', label: '工作单位', readonly: true },
        { prop: 'expertEdu', label: '学历', type: 'TAB_SELECT', dictData: getDict('expert_edu') },
        { prop: 'expertType', label: '专业类型', type: 'TAB_SELECT', dictData: getDict('profession_type') },
        { prop: 'expertTitle', label: '职称', type: 'TAB_SELECT', dictData: getDict('expert_title') },
        {
          prop: 'expertIdCard',
          label: '身份证号',
          readonly: !isNew,
          rules: { validator: isCard, message: '身份证格式错误' },
        },
        // A field for digits would drop the letters of a stored number.
        { prop: 'certificateNumber', label: '证件号码', type: /\D/.test(certificateNumber ?? '') ? 'INPUT' : 'DIGIT' },
        { prop: 'wechatPhoneNum', label: '微信手机号' },
        { prop: 'maxPost', label: '最高职位' },
        { prop: 'photo', label: '头像', uploadLimit: 1, ...pictures('portrait') },
      ],
    },
  ]
}

export const jobFields: FormField[] = [
  { prop: 'workDateStart', label: '入职时间', type: 'DATE' },
  { prop: 'workDateEnd', label: '离职时间', type: 'DATE' },
  { prop: 'position', label: '职位' },
  { prop: 'companyName', label: '公司名称' },
  { prop: 'department', label: '部门' },
  { prop: 'workTasks', label: '主要工作内容', type: 'TEXTAREA' },
]

/**
 * A function, unlike `jobFields`, so that `fileBase()` and `uploadTo` run when it is called and
 * not when this module loads.
 */
export const certificateFields = (): FormField[] => [
  { prop: 'titlePhotos', label: '职称证书', ...pictures('certificate') },
]
