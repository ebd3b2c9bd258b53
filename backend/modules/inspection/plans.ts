/*
 * Keeps inspection plans and the schemes that grow out of them in memory and answers the routes
 * that read and change them. A plan is stored as a draft or as waiting; an approver's decision
 * then either sends it back to draft or draws up a scheme for each of its mines. A scheme points
 * at its plan object instead of copying it, so its rows show the plan as it stands, and a recall
 * finds its schemes by identity. The returned functions share this state with the routes.
 */
import { type Call, numbering, ok, page, refuse, type ServiceTable } from '../../service'
import { department, mines, type Person, people, type World } from '../../world'
import { docx } from './docx'
import { isOfGroup } from './office/groups'

interface Plan {
  id: string
  planName: string
  status: number
  startDate: string
  endDate: string
  planType: string
  planMineList: { mineName: string; mineCode: string }[]
  planPersonList: { userId: string; userName: string; userType: string | number }[]
  planItemList: { groupId: string }[]
  remark?: string
  checkType?: string
  createUserName?: string
  createTime?: string
  /** Who decided, and how. */
  decision?: { by: string; result: string; time: string }
}

interface Scheme {
  id: string
  code: string
  /**
   * The plan object itself, not a copy: a recall compares it with === to find the schemes to drop.
   */
  plan: Plan
  mine: Plan['planMineList'][number]
}

/**
 * Also the state of a plan that was turned down or recalled; a turned down one differs by its
 * `decision`.
 */
const DRAFT = 0
const WAITING = 1
const APPROVED = 999

const inspectors = people.filter(isOfGroup)
/**
 * Matches anywhere in the role, so SLENC_ZUZHANG passes; a person without a role is tested as
 * empty text and fails.
 */
const approves = ({ role = '' }: Person) => /ZUZHANG|DUIZHANG/.test(role)
const names = (list: { mineName?: string; userName?: string }[]) =>
  list.map(({ mineName, userName }) => mineName ?? userName).join('、')

/** The plans of inspections, and the schemes that follow from them. */
export function createPlans(world: World) {
  const now = world.time
  // Taken once, so the sample dates and the year in scheme codes come from the moment of this
  // call, while `now()` is asked again for each time stamp.
  const day = world.today()
  const nextId = numbering()

  const samplePlan = (planName: string, status: number, mine: number, creator: string): Plan => ({
    id: nextId(),
    planName,
    status,
    startDate: `${day} 00:00:00`,
    endDate: `${day} 23:59:59`,
    planType: 'CHECKUP_WRXZJC',
    planMineList: mines.slice(mine, mine + 1).map(({ name, code }) => ({ mineName: name, mineCode: code })),
    planPersonList: inspectors.map(({ id, name, role }) => ({
      userId: id,
      userName: name,
      userType: role === 'SLENC_ZUZHANG' ? '0' : '1',
    })),
    planItemList: ['1011', '1012', '1021', '1031'].map((groupId) => ({ groupId })),
    remark: '重点检查采掘工作面',
    checkType: '现场检查',
    createUserName: creator,
    createTime: `${day} 08:12:00`,
  })
  let plans = [
    samplePlan('宏远煤矿安全执法检查', WAITING, 0, '何志强'),
    samplePlan('新源煤矿安全执法检查', DRAFT, 2, '何志强'),
    samplePlan('红岩煤矿安全执法检查', WAITING, 4, '唐雪'),
  ]
  // Must be declared before the first call of `decide`, which assigns it.
  let schemes: Scheme[] = []

  /** An approved plan gets a scheme for each of its mines. */
  function decide(plan: Plan, passed: boolean, by: string) {
    // A refused plan becomes a draft again but keeps its decision, which is how the approver's
    // list of decided plans still finds it.
    plan.status = passed ? APPROVED : DRAFT
    plan.decision = { by, result: passed ? '通过' : '不通过', time: now() }
    if (!passed) return
    const drawnUp = plan.planMineList.map((mine) => {
      const id = nextId()
      // The id is padded to three digits: id 7 gives 03007号, and an id of four digits is kept
      // whole.
      return { id, plan, mine, code: `（安川）应急检方〔${day.slice(0, 4)}〕03${id.padStart(3, '0')}号` }
    })
    schemes = [...drawnUp, ...schemes]
  }
  const [first] = plans
  // Runs a sample through the normal approval, so that there is a scheme to show from the start.
  if (first) decide(first, true, '林晓梅')

  // Takes the two lists out of the plan and puts joined names in their place; the other fields
  // pass through.
  const rowOf = ({ planMineList, planPersonList, ...plan }: Plan) => ({
    ...plan,
    mines: names(planMineList),
    members: names(planPersonList),
  })
  const schemeRow = ({ id, code, plan, mine }: Scheme) => ({
    id,
    projectCode: code,
    planName: plan.planName,
    ...mine,
    nameList: names(plan.planPersonList),
    createTime: plan.createTime,
  })
  // Looks the plan up and hands it to `run`, whose answer is returned; an unknown id is refused
  // here, so the callers need no check.
  const withPlan = (id: string, run: (plan: Plan) => unknown) => {
    const plan = plans.find((other) => other.id === id)
    return plan ? run(plan) : refuse('计划不存在')
  }
  // The status is fixed when the route table is built, and the call brings the plan.
  const store = (status: number) => (call: Call) => {
    const sent = call.body as unknown as Plan
    if (!sent.planMineList?.length) return refuse('计划缺少被检查单位')
    // Name and time stand after the spread, so they replace whatever the client sent for them.
    const plan = { ...sent, id: sent.id ?? nextId(), status, createUserName: call.user.name, createTime: now() }
    // A plan sent with a known id replaces the stored one and moves to the front.
    plans = [plan, ...plans.filter(({ id }) => id !== plan.id)]
    return ok()
  }

  const services: ServiceTable = {
    'GET /vx-slen-c/slenCheckUpPlan/queryslenCheckUpPlanPage': (call) => page(call, plans.map(rowOf)),
    'GET /vx-slen-c/slenCheckUpPlan/checkUpPlanApprovalPage': (call) => {
      const waiting = call.query('type') === '1'
      // Type 1 asks for waiting plans; other values get those with a decision, whichever way it
      // went.
      const own = plans.filter(({ status, decision }) => (waiting ? status === WAITING : Boolean(decision)))
      return page(call, approves(call.user) ? own.map(rowOf) : [])
    },
    'GET /vx-slen-c/slenCheckUpPlan/agree': ({ query, user }) =>
      withPlan(query('relevanceId'), (plan) => {
        // The check on the status keeps a second approval from drawing up the same schemes again.
        if (!approves(user) || plan.status !== WAITING) return refuse('该计划不在您的审批中')
        // Just the text "true" approves; another value turns the plan down.
        decide(plan, query('type') === 'true', user.name)
        return ok()
      }),
    'GET /vx-slen-c/slenCheckUpPlan/recallSlenCheckUpPlan/': ({ query }) =>
      withPlan(query('id'), (plan) => {
        // Recalling an approved plan withdraws its schemes too, and clearing the decision takes it
        // off the list of decided plans.
        schemes = schemes.filter((scheme) => scheme.plan !== plan)
        Object.assign(plan, { status: DRAFT, decision: undefined })
        return ok()
      }),
    'GET /vx-slen-c/slenCheckUpPlan/:id': ({ param }) =>
      withPlan(param('id'), (plan) => ok({ sendToMine: true, checkOrgName: department.name, ...plan })),
    'DELETE /vx-slen-c/slenCheckUpPlan/:id': ({ param }) =>
      withPlan(param('id'), (plan) => {
        plans = plans.filter((other) => other !== plan)
        return ok()
      }),
    'POST /vx-slen-c/slenCheckUpPlan/addSlenCheckUpPlan': store(DRAFT),
    'POST /vx-slen-c/slenCheckUpPlan/submitSlenCheckUpPlan': store(WAITING),
    'GET /vx-slen-c/slenCheckUpProject/slenCheckUpProjectPage': (call) => page(call, schemes.map(schemeRow)),
    'GET /vx-slen-c/slenCheckUpProject/slenCheckUpProjectRelation': (call) => page(call, schemes.map(schemeRow)),
    'GET /vx-slen-c/slenCheckUpProject/slenCheckUpProjectDeptPage': () => ok(schemes.map(schemeRow)),
    'GET /vx-slen-c/slenCheckUpProject/:id': ({ param }) => {
      const scheme = schemes.find(({ id }) => id === param('id'))
      if (!scheme) return refuse('方案不存在')
      const { planPersonList, planItemList, planType, startDate, endDate, remark, checkType } = scheme.plan
      return ok({
        ...schemeRow(scheme),
        startDate,
        endDate,
        remark,
        checkType,
        checkOrgId: department.id,
        checkOrgName: department.name,
        projectType: planType,
        slenCheckUpProjectPersonList: planPersonList,
        slenCheckUpProjectItemList: planItemList,
      })
    },
    'GET /vx-slen-c/freemarker/checkProject': ({ query }) => {
      const scheme = schemes.find(({ id }) => id === query('id'))
      if (!scheme) return refuse('方案不存在')
      return docx([
        '现场检查方案',
        scheme.code,
        `被检查单位：${scheme.mine.mineName}`,
        `计划名称：${scheme.plan.planName}`,
      ])
    },
  }
  return {
    services,
    // Searches the finished rows, so the caller gets flat fields and not the plan object;
    // undefined if no scheme has the id.
    schemeOf: (id: string) => schemes.map(schemeRow).find((scheme) => scheme.id === id),
    /** How many plans wait for an approval. */
    waiting: () => plans.filter(({ status }) => status === WAITING).length,
    // Gives two steps in any case. Before a decision the second has its title, while person,
    // result and date are undefined.
    approvalOf: (id: string) =>
      withPlan(id, ({ createUserName, createTime, decision }) =>
        ok([
          {
            linkName: '提交计划',
            relevantPersonName: createUserName,
            approvalResult: '已提交',
            updateDate: createTime,
          },
          {
            linkName: '组长审批',
            relevantPersonName: decision?.by,
            approvalResult: decision?.result,
            updateDate: decision?.time,
          },
        ]),
      ),
  }
}
