import { settings } from '@/common/config/settings'
import { dataOf } from '@/common/request/unwrap'
import type { FormField } from '@/components/form/fields'
import { useAuthorization } from '@/modules/account/store'
import { needDictionaries } from '../dictionaries'
import { centerInspection } from '../module'
import { slencOnsiteApi, type Writ } from '../recordApi'

/** What differs between the two writs that can be made from a record. */
interface WritKind {
  title: string
  handType: 1 | 2
  fields: () => FormField[]
  /** Why the writ can't be saved yet. Empty if it can. */
  problem: (writ: Writ) => string
  /** Why the writ can't be generated yet, although it can be saved. */
  missing: (writ: Writ) => string
}

const decided = { prop: 'decisions', label: '处理决定', type: 'TEXTAREA', required: false } as const
const bodies: FormField[] = [
  { prop: 'reviewOrg1', label: '行政复议机构1' },
  { prop: 'reviewOrg2', label: '行政复议机构2' },
  { prop: 'litigationOrg', label: '行政诉讼机构' },
  { prop: 'checkOrgName', label: '检查单位', readonly: true },
  { prop: 'personList', type: 'FULL_SLOT' },
  { prop: 'corporationName', label: '单位负责人' },
  { prop: 'confirmTime', label: '确认时间', readonly: true },
  { prop: 'reexamineName', label: '复查机构', readonly: true },
]

export const writKindsOfRecord: Record<'1' | '2', WritKind> = {
  '1': {
    title: '现场处理措施决定书',
    handType: 1,
    fields: () => [
      { prop: 'handCode', label: '文书编号', readonly: true },
      { prop: 'mineName', label: '被检查单位', readonly: true },
      { prop: 'startDate', label: '开始时间', type: 'DATETIME' },
      { prop: 'endDate', label: '结束时间', type: 'DATETIME' },
      { prop: 'legal', label: '法律依据', type: 'TAB_SELECT', dictData: centerInspection.getDict('法律条规') },
      { prop: 'hiddenAcindent', label: '违法行为和事故隐患', type: 'TEXTAREA' },
      { ...decided, maxLength: 255, placeholder: '请输入（最多输入255个字）' },
      ...bodies,
    ],
    problem: ({ startDate, endDate }) =>
      startDate && endDate && endDate < startDate ? '开始时间应在结束时间之前' : '',
    missing: ({ legal }) => (legal ? '' : '请选择法律依据'),
  },
  '2': {
    title: '责令限期整改指令书',
    handType: 2,
    fields: () => [
      { prop: 'handCode', label: '文书编号', readonly: true },
      { prop: 'mineName', label: '被检查单位', readonly: true },
      { prop: 'accidentList', type: 'FULL_SLOT' },
      decided,
      { prop: 'rectificationPeriod', label: '整改期限', type: 'DATETIME', minDate: new Date() },
      ...bodies,
    ],
    problem: () => '',
    missing: ({ rectificationPeriod }) => (rectificationPeriod ? '' : '请填写整改期限'),
  },
}

/** The service keeps the two reconsideration bodies as one text. */
function withBodies(writ: Writ, defaults: string[]): Writ {
  const [reviewOrg1 = '', reviewOrg2 = ''] = writ.reviewOrg ? writ.reviewOrg.split(',') : defaults
  return { ...writ, reviewOrg1, reviewOrg2, legal: writ.legalList?.[0]?.accidentId ?? writ.legal }
}

/** A new writ of a record names the bodies of the deployment unless the service names others. */
export async function prepareWrit(id: string, handType: number): Promise<Writ> {
  await needDictionaries('法律条规')
  const writ = await dataOf(slencOnsiteApi.getSlenHdById({ id, handType }), '获取详情失败')
  return {
    ...withBodies(writ, settings.defaultReviewOrgs),
    litigationOrg: writ.litigationOrg || settings.defaultLitigationOrg,
    reexamineName: useAuthorization().userInfo.userDTO?.deptName,
  }
}

export async function storedWrit(id: string): Promise<Writ> {
  await needDictionaries('法律条规')
  const writ = await dataOf(slencOnsiteApi.reexamineInfo(id), '获取详情失败')
  // Without its id the writ could not be downloaded, and would be stored as a new one.
  return withBodies({ ...writ, id: writ.id ?? id }, [])
}

/** The fields that the user can edit and whose values have changed. */
export function changesIn(fields: FormField[], before: Writ, now: Writ): Partial<Writ> {
  const held = (writ: Writ, { prop }: FormField) => writ[prop as keyof Writ] ?? ''
  const changed = fields.filter(
    (field) => !field.readonly && field.type !== 'FULL_SLOT' && held(before, field) !== held(now, field),
  )
  return Object.fromEntries(changed.map((field) => [field.prop, held(now, field)]))
}

export const isGenerated = ({ status }: Writ) => Number(status) > 0

/** The writ as the service takes it. A decision also has its legal basis as a list. */
export function writOf(writ: Writ, handType: WritKind['handType']): Writ {
  const { reviewOrg1 = '', reviewOrg2 = '' } = writ
  const sent = { ...writ, handType, reviewOrg: `${reviewOrg1},${reviewOrg2}` }
  if (handType === 2) return sent
  const { legalListName, ...decision } = sent
  return { ...decision, legalList: [{ accidentId: writ.legal ?? '' }] }
}
