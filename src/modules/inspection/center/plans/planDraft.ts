import { dataOf, unwrap } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { dayOf } from '@/common/utils/days'
import { momentOf } from '@/common/utils/momentOf'
import { useAuthorization } from '@/modules/account/store'
import { type CheckGroup, planItemUtil } from '@/modules/inspection/shared/checkItems'
import { type Mine, type Officer, type Plan, type PlanItem, slencDeptUserApi, slencPlanApi } from '../api'
import { needDictionaries } from '../dictionaries'
import { centerInspection } from '../module'

/** A plan in its editor: the fields of the form, and what is chosen on other screens. */
export interface PlanDraft {
  form: Plan
  mines: Mine[]
  officers: Officer[]
  groups: CheckGroup[]
  /** Stored items that the dictionary no longer has. They are sent back unchanged, unless the check type is changed. */
  unknownItems: PlanItem[]
  unknownType?: string
  /** The plans that were there before a new one was sent. */
  others?: string[]
  /** The mines that the plan was sent for, also with tries that failed. */
  sentMines?: string[]
}

const FIVE_PERSON_GROUP = 'CHECKUP_WRXZJC'

async function newPlan(tellFailure: (error: unknown) => void): Promise<PlanDraft> {
  const today = dayOf(Date.now())
  // Without the officers the form still opens: the user can choose them himself.
  const officers = await unwrap(slencDeptUserApi.userInfoDept(), '获取部门人员信息失败').catch(tellFailure)
  const form: Plan = {
    planName: '安全执法检查',
    planType: FIVE_PERSON_GROUP,
    planTypeName: '五人小组',
    checkType: '现场检查',
    checkCycle: '1',
    checkCycleName: '一次性',
    startDate: `${today} 00:00:00`,
    endDate: `${today} 23:59:59`,
    checkOrgName: useAuthorization().userInfo.userDTO?.deptName ?? '',
    remark: '',
    sendToMine: 'true',
    planMineList: [],
    planPersonList: [],
    planItemList: [],
  }
  return { form, officers: officers ?? [], mines: [], groups: [], unknownItems: [] }
}

/** A stored plan, with a list where the service has nothing to list. */
export async function loadPlan(id: string, failed: string): Promise<Plan> {
  await needDictionaries('CHECK_DATA')
  const { planMineList, planPersonList, planItemList, ...plan } = await dataOf(slencPlanApi.detail(id), failed)
  return {
    ...plan,
    id: plan.id ?? id,
    planMineList: planMineList ?? [],
    planPersonList: planPersonList ?? [],
    planItemList: planItemList ?? [],
  }
}

export async function loadDraft(id: string, tellFailure: (error: unknown) => void = toast.fail): Promise<PlanDraft> {
  await needDictionaries('CHECK_DATA')
  if (!id) return newPlan(tellFailure)
  const plan = await loadPlan(id, '获取检查计划详情失败')
  const dictionary = centerInspection.getDict(plan.planType)
  return {
    form: { ...plan, sendToMine: String(plan.sendToMine ?? '') },
    mines: plan.planMineList.map(({ mineName, mineCode }) => ({ name: mineName, code: mineCode })),
    officers: plan.planPersonList.map(({ userId, userName, userType }) => ({
      userId,
      realname: userName,
      isLeader: userType,
    })),
    groups: planItemUtil.renderValueToDictStyleData(
      plan.planItemList.map(({ groupId }) => groupId),
      dictionary,
    ),
    unknownItems: planItemUtil.itemsUnknownTo(dictionary, plan.planItemList),
    unknownType: plan.planType,
  }
}

/** The two ways to send a plan, in the words that users know. */
export const sendings = {
  save: { noMine: '请选择被检查单位', failed: '保存失败' },
  submit: { noMine: '请选择被选择单位', failed: '提交失败' },
}

/** Why the plan can't be sent yet. Empty if it can. */
export function problemOf({ form, mines, officers, groups }: PlanDraft, sending: keyof typeof sendings) {
  if (!mines.length) return sendings[sending].noMine
  const items = planItemUtil.flatPlanItemList(groups)
  if (!items.length) return '请选择检查项'
  // Those who approve or inspect see only the items of the plan's own check type.
  if (planItemUtil.itemsUnknownTo(centerInspection.getDict(form.planType), items).length)
    return '检查项与检查类型不符，请重新选择'
  if (officers.length < 2) return '请选行政执法人员并且至少选择2个行政执法人员'
  return momentOf(form.endDate) > momentOf(form.startDate) ? '' : '开始时间不能大于等于结束时间'
}

const LEADER = 0
const MEMBER = 1
const isLeader = (mark: Officer['isLeader']) => String(mark ?? '') !== '' && Number(mark) === 0

/** The plan as the service takes it. */
export function planOf({ form, mines, officers, groups, unknownItems, unknownType }: PlanDraft): Plan {
  // The form adds the name of each choice. The plan has a field only for that of its type.
  const { sendToMineName, ...plan } = form as Plan & { sendToMineName?: string }
  return {
    ...plan,
    planMineList: mines.map(({ name, code }) => ({ mineName: name, mineCode: code })),
    planPersonList: officers.map((officer) => ({
      userId: officer.userId,
      userName: officer.realname,
      userType: isLeader(officer.isLeader) ? LEADER : MEMBER,
    })),
    planItemList: [
      ...groups.flatMap(({ label: groupName, selected }) =>
        selected.map(({ id, label }) => ({
          groupId: String(id),
          itemContent: label,
          groupName,
          itemName: form.planTypeName,
        })),
      ),
      ...(form.planType === unknownType ? unknownItems : []),
    ],
  }
}
