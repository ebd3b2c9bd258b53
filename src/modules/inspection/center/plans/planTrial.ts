import { ask } from '@/common/dialog'
import { unwrap } from '@/common/request/unwrap'
import type { Trial } from '@/components/form/storeOnce'
import { readPage } from '@/components/lists/pagedList'
import { useAuthorization } from '@/modules/account/store'
import { ALL_ROWS, type Plan, slencPlanApi } from '../api'
import { loadPlan, type PlanDraft, planOf, sendings } from './planDraft'

/** The plans that the user sees, whoever made them. */
export async function planIds(failed: string) {
  const { rows } = await readPage(slencPlanApi.planList(ALL_ROWS), failed)
  return rows.map(({ id }) => id)
}

const isReported = ({ status }: Plan) => Number(status) > 0

/** The plans that an earlier try may have stored: by the same inspector, and for a mine that the plan was sent for. */
async function newPlansLike({ sentMines = [], others = [] }: PlanDraft, failed: string) {
  const ids = (await planIds(failed)).filter((id) => !others.includes(id))
  const plans = await Promise.all(ids.map((id) => loadPlan(id, failed)))
  const { realname } = useAuthorization().userInfo.userDTO ?? {}
  const isFor = (plan: Plan) => plan.planMineList.some(({ mineCode }) => sentMines.includes(mineCode))
  return plans.filter((plan) => plan.createUserName === realname && isFor(plan))
}

/** How to store a plan that may be there already. */
export function planTrial(draft: PlanDraft, action: keyof typeof sendings): Trial<string> {
  const { failed } = sendings[action]
  const { id } = draft.form
  let left: Plan[] = []
  return {
    // `newPlansLike` leaves out the plans that were there before.
    hasOwnKey: true,
    async look() {
      // A saved one can be saved again for as long as it isn't reported.
      left = id ? [await loadPlan(id, failed)].filter(isReported) : await newPlansLike(draft, failed)
      return left.map((plan) => plan.id ?? '')
    },
    async send(stored) {
      const isFixed = left.some((plan) => plan.id === stored && isReported(plan))
      if (isFixed) await giveUpChanges()
      else await unwrap(slencPlanApi[action]({ ...planOf(draft), id: stored ?? id }), failed)
      return stored
    },
  }
}

/** A reported plan can't be changed. */
async function giveUpChanges() {
  const givesUp = await ask({
    title: '计划已经上报',
    message: '先前填写的计划已经上报，不能再修改。离开后，现在填写的内容不会保留。',
    confirm: '查看计划列表',
    cancel: '继续填写',
  })
  if (!givesUp) throw new Error('计划已经上报，修改前请先撤回')
}
