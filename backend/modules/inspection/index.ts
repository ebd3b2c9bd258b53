import { daysBefore, dayText } from '../../clock'
import {
  type Call,
  type ModuleServices,
  numbering,
  ok,
  page,
  refuse,
  type Samples,
  type ServiceTable,
} from '../../service'
import { areas, authority, department, mines, type Person, people } from '../../world'
import { docx } from './docx'
import { officeSamples, officeServices } from './office'
import { isOfGroup } from './office/groups'
import { createOffice, type Office } from './office/office'
import { createInspections } from './records'
import { createSpecialReports } from './specialReports'
import { BLASTING, DIGGING, ELECTRICITY, EMPLOYMENT, reportNames, UNDERGROUND } from './specialReports/items'

const checkTypes = [
  {
    value: 'CHECKUP_WRXZJC',
    label: '五人小组',
    children: [
      {
        value: '101',
        label: '安全管理',
        children: [
          { value: '1011', label: '矿领导带班下井记录是否齐全' },
          { value: '1012', label: '特种作业人员是否持证上岗' },
          { value: '1013AUTO', label: '安全监控系统是否正常运行', specialTag: '/Syn/SLENApi/LoadHistoryAlarms' },
        ],
      },
      {
        value: '102',
        label: '一通三防',
        children: [
          { value: '1021', label: '采掘工作面风量是否满足要求' },
          { value: '1022', label: '瓦斯检查制度是否落实' },
          { value: '1023', label: '综合防尘设施是否完好' },
        ],
      },
      {
        value: '103',
        label: '机电运输',
        children: [
          { value: '1031', label: '井下电气设备有无失爆' },
          { value: '1032', label: '提升运输保护装置是否齐全可靠' },
        ],
      },
    ],
  },
  {
    value: 'CHECKUP_ZXJC',
    label: '专项检查',
    children: [{ value: '201', label: '防治水', children: [{ value: '2011', label: '是否执行探放水规定' }] }],
  },
]

const dictionaries = [
  ['文书类型', '1', '现场处理措施决定书'],
  ['文书类型', '2', '责令限期整改指令书'],
  ['文书类型', '3', '现场检查方案'],
  ['文书类型', '4', '现场检查记录'],
  ['文书类型', '5', '整改复查意见书'],
  ['法律条规', '1', '《煤矿安全规程》第一百三十五条'],
  ['法律条规', '2', '《煤矿安全规程》第四百八十一条'],
  ['隐患类型', '1', '安全管理'],
  ['隐患类型', '2', '现场作业'],
  ['隐患专业', '1', '通风'],
  ['隐患专业', '2', '机电'],
  ['请假类型', '1', '事假'],
  ['请假类型', '2', '病假'],
  ['请假类型', '3', '外出'],
  ['请假类型', '4', '内部办公'],
  ['在职状态', '1', '在职'],
  ['在职状态', '0', '离职'],
  ['性别', '1', '男'],
  ['性别', '2', '女'],
  ...Object.entries(reportNames).map(([code, name]) => ['专项推送内容', code, name]),
].map(([groupName, dictKey, dictValue]) => ({ groupName, dictKey, dictValue }))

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
  plan: Plan
  mine: Plan['planMineList'][number]
}

const DRAFT = 0
const WAITING = 1
const APPROVED = 999

const inspectors = people.filter(isOfGroup)
const approves = ({ role = '' }: Person) => /ZUZHANG|DUIZHANG/.test(role)
const names = (list: { mineName?: string; userName?: string }[]) =>
  list.map(({ mineName, userName }) => mineName ?? userName).join('、')

const inspection: ModuleServices = (world) => {
  const now = world.time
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
  let schemes: Scheme[] = []
  let bookCode: unknown = { bookType: '4', bookName: '应急检记', areaCode: '安川', initialYear: '2026', teamCode: '03' }

  /** An approved plan gets a scheme for each of its mines. */
  function decide(plan: Plan, passed: boolean, by: string) {
    plan.status = passed ? APPROVED : DRAFT
    plan.decision = { by, result: passed ? '通过' : '不通过', time: now() }
    if (!passed) return
    const drawnUp = plan.planMineList.map((mine) => {
      const id = nextId()
      return { id, plan, mine, code: `（安川）应急检方〔${day.slice(0, 4)}〕03${id.padStart(3, '0')}号` }
    })
    schemes = [...drawnUp, ...schemes]
  }
  const [first] = plans
  if (first) decide(first, true, '林晓梅')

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
  const withPlan = (id: string, run: (plan: Plan) => unknown) => {
    const plan = plans.find((other) => other.id === id)
    return plan ? run(plan) : refuse('计划不存在')
  }
  const store = (status: number) => (call: Call) => {
    const sent = call.body as unknown as Plan
    if (!sent.planMineList?.length) return refuse('计划缺少被检查单位')
    const plan = { ...sent, id: sent.id ?? nextId(), status, createUserName: call.user.name, createTime: now() }
    plans = [plan, ...plans.filter(({ id }) => id !== plan.id)]
    return ok()
  }
  const organisations = {
    id: authority.id,
    name: authority.city,
    children: areas.map(({ id, text }) => ({ id, name: text })),
  }

  const records = createInspections({
    now,
    scheme: (id) => schemes.map(schemeRow).find((scheme) => scheme.id === id),
    past: (...asked) => office.past(...asked),
  })

  const reports = createSpecialReports(world)
  const office: Office = createOffice(world, records, reports.road)
  for (const task of ['WRIT', 'DANGER', 'DANGER_DONE'] as const)
    world.waiting.set(task, ({ org }) => records.tasksAt(org)[task])

  const dictionaryServices: ServiceTable = {
    'GET /vx-slen-c/slenDictSimple/getAllDictData': () => ok(dictionaries),
    'GET /vx-slen-c/slenCheckItemTemplete/getCheckItemList': () => ok(checkTypes),
  }

  return {
    slenc_mine_host: { ...records.mine, ...dictionaryServices },
    spec_report_host: reports.mine,
    slenc_host: {
      ...dictionaryServices,
      ...records.inspector,
      ...reports.inspector,
      ...officeServices(office),
      'GET /vx-slen-c/slenMonitoringProcess/getOrgTreeMine': () => ok([organisations]),
      'GET /vx-slen-c/slenMonitoringProcess/getOrgTrees': () =>
        ok([{ ...organisations, children: [{ id: department.id, name: department.name }] }]),
      'GET /vx-slen-c/slenMonitoringProcess/getMines': ({ query }) =>
        ok(
          mines
            .filter(({ area }) => [area, authority.id].includes(query('orgID')))
            .map(({ code, name }) => ({ code, name })),
        ),

      'GET /vx-slen-c/slenCheckUpPlan/queryslenCheckUpPlanPage': (call) => page(call, plans.map(rowOf)),
      'GET /vx-slen-c/slenCheckUpPlan/checkUpPlanApprovalPage': (call) => {
        const waiting = call.query('type') === '1'
        const own = plans.filter(({ status, decision }) => (waiting ? status === WAITING : Boolean(decision)))
        return page(call, approves(call.user) ? own.map(rowOf) : [])
      },
      'GET /vx-slen-c/slenCheckUpPlan/agree': ({ query, user }) =>
        withPlan(query('relevanceId'), (plan) => {
          if (!approves(user) || plan.status !== WAITING) return refuse('该计划不在您的审批中')
          decide(plan, query('type') === 'true', user.name)
          return ok()
        }),
      'GET /vx-slen-c/slenCheckUpPlan/recallSlenCheckUpPlan/': ({ query }) =>
        withPlan(query('id'), (plan) => {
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
      'GET /vx-slen-c/slenMonitoringProcess/getApprovalTree': ({ query }) => {
        const leaveSteps = office.leaves.stepsOf(query('relevanceId'))
        if (leaveSteps) return ok(leaveSteps)
        return withPlan(query('relevanceId'), ({ createUserName, createTime, decision }) =>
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
        )
      },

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
      'GET /vx-slen-c/slenHandlingDecision/getUserInfoOfDept': () =>
        ok(
          inspectors.map(({ id, name, role }) => ({
            userId: id,
            realname: name,
            isLeader: role === 'SLENC_ZUZHANG' ? '0' : '1',
          })),
        ),
      'GET /vx-slen-c/slenHandlingDecision/getHomePageCount': ({ user }) =>
        ok([
          { busiType: 'P_BTN_PLAN_APPROVE', num: plans.filter(({ status }) => status === WAITING).length },
          ...records.counts(),
          ...reports.counts(),
          ...office.counts(user),
        ]),
      'GET /vx-slen-c/slenClockIn/selectClockCount': ({ user }) => ok(office.daysSigned(user)),
      'GET /vx-slen-c/slenBookCode/getSlenBookCode': () => ok(bookCode),
      'POST /vx-slen-c/slenBookCode/saveSlenBookCode': ({ body }) => {
        bookCode = body
        return ok()
      },
    },
  }
}

export default inspection

const daysAgo = (days: number) => daysBefore(dayText(Date.now()), days)
const verified = (id: string, code: string) => ({
  query: { id, status: '2', mineName: mines[0]?.name ?? '', pushItmeName: reportNames[code] ?? '' },
})
/** A refused report, which the mine writes anew. */
const refused = { status: '3', type: '1' }

export const samples: Samples = {
  ...officeSamples,
  '/slenc/inspectionPlan/approvalDetails': { query: { id: '1', status: '999', type: '2' } },
  '/slenc/inspectionPlan/plan': { query: { id: '4' } },
  '/slenc/fieldRecord/detail': { query: { id: '507' } },
  '/slenc/fieldRecord/addIns': { query: { id: '507' } },
  '/slenc/fieldRecord/notification': { query: { id: '507', type: '1' } },
  '/slenc/fieldRecord/instruction': { query: { id: '511', type: '2' } },
  '/slenc/fieldReview/proposal': { query: { id: '511', type: '1' } },
  '/slenc/fieldReview/hiddenDetail': { query: { id: '508' } },
  '/slenc/document/detail': { query: { id: '507' } },
  '/slenc/specialPush/digging': verified('702', DIGGING),
  '/slenc/specialPush/firer': verified('715', BLASTING),
  '/slenc/specialPush/firerInfo': { query: { id: '715' } },
  '/slenc/specialPush/user': verified('727', EMPLOYMENT),
  '/slenc/specialPush/electricity': verified('739', ELECTRICITY),
  '/slenc/specialPush/person': verified('751', UNDERGROUND),
  '/wbjc/detail': { query: { id: '507' } },
  '/wbjc/fieldRecord': { query: { id: '507', confirmStatus: '1', permission: 'true' } },
  '/wbjc/notification': { query: { id: '511', confirmStatus: '1', permission: 'true' } },
  '/wbjc/instruction': { query: { id: '511', confirmStatus: '1', permission: 'true' } },
  '/wbjc/proposal': { query: { id: '506' } },
  '/specReportFireDevice/edit': {
    query: { id: '716', status: '3', reportDate: daysAgo(4), jumpType: 'editpage', permission: 'true' },
  },
  '/specReportFireDevice/detail': { query: { id: '715', status: '2' } },
  '/specReportFireDevice/put': { query: { id: '716' } },
  '/specReportDig/put': { query: { id: '703', reportDate: daysAgo(3) } },
  '/specReportDig/detail': { query: { id: '702', status: '2' } },
  '/specReportEmploy/edit': { query: { id: '728', ...refused } },
  '/specReportElecConsume/edit': { query: { id: '740', ...refused } },
  '/downholePerson/edit': { query: { id: '752', ...refused } },
}
