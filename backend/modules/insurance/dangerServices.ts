/*
 * Serves the hidden dangers to two sides, the center and the mines, from one list held in memory.
 * Experts record a danger and look at it again until one of them resolves it; in between its mine
 * can apply with an explanation and photos. Both tables work on the same `dangers`, changed in
 * place, so what one side writes the other reads at once. The list is returned with the tables and
 * therefore must not be replaced by a new array.
 */
import { alarmsOf } from '../../alarms'
import { daysBefore } from '../../clock'
import { conditionOf } from '../../conditions'
import { type Call, numbering, ok, pageOf, refuse, type ServiceTable } from '../../service'
import { areas, type Mine, mines, type Person, serviceFirm, type World } from '../../world'
import {
  byMine,
  type Danger,
  dangersOf,
  firstSight,
  isApplied,
  levels,
  MAJOR,
  riskTypes,
  selectDangers,
} from './dangers'
import type { FileStore } from './files'
import type { Order } from './orders'
import { isIn } from './regions'

/**
 * Both are needed, the firm and the duty. Recording, editing and resolving all depend on this.
 */
const isExpert = ({ org, duty }: Person) => org === serviceFirm.code && duty.includes('专家')
/**
 * The two states are independent: a mine's application makes it 已整改, but the danger stays 未核销
 * until an expert resolves it.
 */
const statesOf = (danger: Danger) => ({
  isResolve: danger.resolved ? '已核销' : '未核销',
  mineIsResolve: isApplied(danger) ? '已整改' : '未整改',
})
const rowOf = (danger: Danger) => ({
  diagnoseId: danger.diagnoseId,
  diagnoseMine: danger.mine.shortName,
  mineSafe: danger.mineSafe,
  ...statesOf(danger),
  createTime: firstSight(danger).diagnosetime,
  srvDiagnoseExpertInfos: danger.seen,
  expertPreDiagnose: danger.expertPreDiagnose,
})

/**
 * Of three dangers with one resolved this gives 3, 1 and "2"; the open ones go out as text.
 */
const countsOf = (dangers: Danger[]) => {
  const resolved = dangers.filter((danger) => danger.resolved).length
  return { resolveTotal: dangers.length, resolveNum: resolved, noResolveNum: String(dangers.length - resolved) }
}
const isInsured = (mine: Mine) => conditionOf(mine).insurance.insured === '已投保'
/**
 * Only the dates count, not the hours: from 23:00 on the 1st to 01:00 on the 3rd is 2 days.
 */
const daysBetween = (from: string, to: string) =>
  Math.round((Date.parse(to.slice(0, 10)) - Date.parse(from.slice(0, 10))) / 86_400_000)

/**
 * `resolved` is the sight that closed the danger, so expert and time stay null until then. On an
 * open danger `state` is "1" for any expert, while `msg` allows editing only to the one who saw it
 * first.
 */
function detailOf(danger: Danger, user: Person) {
  const { mine, resolved, riskType, seen, applications } = danger
  const isOpen = !resolved && isExpert(user)
  return {
    srvExpertDiagnose: {
      ...rowOf(danger),
      riskCode: danger.riskCode,
      diagnoseMineId: mine.code,
      riskType,
      riskTypeList: [riskType],
      expertSuggest: danger.expertSuggest,
      diagnoseExpert: resolved?.expertName ?? null,
      diagnosetime: resolved?.diagnosetime ?? null,
    },
    changeEfficient: resolved && {
      efficient: '高',
      days: `${daysBetween(firstSight(danger).diagnosetime, resolved.diagnosetime)}天`,
    },
    srvDiagnoseExpertInfoCount: String(seen.length),
    srvDiagnoseExpertInfos: seen,
    srvMineResolveInfo: applications.map(({ uuid, applyUserName, applytime }) => ({ uuid, applyUserName, applytime })),
    msg: isOpen && firstSight(danger).expert === user.id ? '可以编辑' : '不可编辑',
    state: isOpen ? '1' : 0,
  }
}

/** The hidden dangers that experts find, from their record to the sight that they are gone. */
export function dangerServices(orders: Order[], { addressOf, upload }: FileStore, world: World) {
  const { dangers, found } = dangersOf(orders, world)
  const nextApplication = numbering()
  // Callers may give either the id or the risk code.
  const find = (id: string) => dangers.find(({ diagnoseId, riskCode }) => [diagnoseId, riskCode].includes(id))
  const sightOf = ({ id, name }: Person) => ({ expert: id, expertName: name, diagnosetime: world.time() })
  /** Experts may name others than those that were there before. */
  const typesNow = () => [...new Set([...riskTypes, ...dangers.map(({ riskType }) => riskType)])]
  const list = (call: Call) =>
    pageOf(
      call,
      selectDangers(dangers, call.query)
        .sort((one, other) => firstSight(other).diagnosetime.localeCompare(firstSight(one).diagnosetime))
        .map(rowOf),
    )

  /** Each content is a danger of its own. */
  function write({ body, user }: Call, place?: Danger) {
    const mine = mines.find(({ code }) => code === body.diagnoseMineId)
    // The contents arrive as JSON text within the body. A missing list counts as empty and is
    // refused below, before anything has changed.
    const contents = JSON.parse(body.contentList ?? '[]') as { content: string; suggest: string }[]
    if (!mine || !contents.length || !isExpert(user)) return refuse('无法保存')
    contents.forEach(({ content, suggest }, index) => {
      // When editing, the first content goes to the danger at `place` and any further one becomes
      // a new danger: two contents change one and add one.
      const danger = (!index && place) || found(mine, sightOf(user), 0)
      // Only these fields are overwritten, so an edited danger keeps its id, its sights and its
      // applications.
      Object.assign(danger, {
        mine,
        riskType: body.riskType,
        mineSafe: body.mineSafe,
        expertPreDiagnose: content,
        expertSuggest: suggest,
      })
      if (danger !== place) dangers.unshift(danger)
    })
    return ok()
  }

  const counted = (query: Call['query']) => {
    // "0" keeps the mines with an open danger, "1" those with a resolved one, and any other value
    // keeps them all.
    const kinds: Record<string, (danger: Danger) => unknown> = {
      0: ({ resolved }) => !resolved,
      1: ({ resolved }) => resolved,
    }
    const isOfKind = kinds[query('isService')] ?? (() => true)
    // The kind chooses mines, not dangers: with "0", a mine with two resolved dangers and an open
    // one is still counted as 3, 2 and "1".
    return byMine(selectDangers(dangers, query))
      .filter(({ own }) => own.some(isOfKind))
      .sort((one, other) => other.own.length - one.own.length)
      .map(({ mine, own }) => ({ corp_id: mine.code, corp_name: mine.shortName, ...countsOf(own) }))
  }

  function report(call: Call) {
    // The ids choose the dangers; sTime and eTime are only sent back as they were asked.
    const body = call.body as unknown as { ids: string[]; type: string }
    const typeOf: Record<string, string> = { new: '新增隐患', major: '重大隐患', resolve: '核销隐患' }
    return pageOf(
      call,
      byMine(dangers.filter(({ diagnoseId }) => body.ids.includes(diagnoseId))).map(({ mine, own }) => ({
        mineId: mine.code,
        mineName: mine.shortName,
        type: typeOf[body.type],
        typeVal: body.type === 'major' ? MAJOR : '',
        count: own.length,
        sTime: call.query('sTime'),
        eTime: call.query('eTime'),
      })),
    )
  }

  function statistics({ query }: Call) {
    // selectDangers asks for provList and cityList, which this address calls proCode and cityCode;
    // other names pass unchanged.
    const ownNames: Record<string, string> = { provList: 'proCode', cityList: 'cityCode' }
    const asked = selectDangers(dangers, (name) => query(ownNames[name] ?? name))
    // One count for each area, in the order of `areas`, so that the numbers line up with
    // regionNameList.
    const inArea = (own: Danger[]) => areas.map(({ id }) => own.filter(({ mine }) => mine.area === id).length)
    const resolved = asked.filter((danger) => danger.resolved)
    const open = asked.filter((danger) => !danger.resolved)
    return {
      regionNameList: areas.map(({ text }) => text),
      resolvedListByArea: inArea(resolved),
      unsolvedListByArea: inArea(open),
      resolvedTotalCount: resolved.length,
      unsolvedTotalCount: String(open.length),
      countAreaTypeList: typesNow().map((riskType) => {
        // A type without dangers in the selection still gets its row, with zeros.
        const own = asked.filter((danger) => danger.riskType === riskType)
        return { riskType, countSum: own.length, riskCountByArea: inArea(own) }
      }),
    }
  }

  /** Since so many days before today, today's own left out. */
  const alarmsSince = (mine: Mine, days: number) =>
    alarmsOf(world).filter(
      ({ mine: own, start }) => own === mine && start < world.today() && start >= daysBefore(world.today(), days),
    ).length
  const center: ServiceTable = {
    'GET /zarov-app/srvExpertDiagnose/getDictList': () => ({ riskLevelList: levels, riskTypeList: typesNow() }),
    'GET /zarov-app/riskHiddenDanger/riskHiddenDangerList': (call) =>
      pageOf(
        call,
        mines
          .filter((mine) => isIn(mine, call.query))
          .map((mine) => ({
            corp_id: mine.code,
            corp_name: mine.shortName,
            expertDiagnoseCount: selectDangers(dangers, (name) =>
              name === 'diagnoseMineId' ? mine.code : call.query(name),
            ).length,
            onlineRiskTestCount: isInsured(mine) ? 1 : 0,
            dataRealTimeMonitorCount: String(alarmsSince(mine, 1)),
          })),
      ),
    'GET /zarov-app/riskHiddenDanger/riskHiddenDangerDetialByMineId': ({ query }) => {
      const mine = mines.find(({ code }) => code === query('diagnoseMineId')) as Mine
      return {
        dataRealTimeMonitor: { corpName: mine.shortName, hisCount: alarmsSince(mine, 90), count: alarmsSince(mine, 1) },
        expertDiagnoseList: [countsOf(dangers.filter((danger) => danger.mine === mine))],
        mineStatusName: conditionOf(mine).producing ? '正常生产矿井' : '停产矿井',
        // The service pads this one.
        insurance_state: isInsured(mine) ? '已投保 ' : '未投保',
        onlineRiskTest: [
          { risk_score: isInsured(mine) ? 82 : null, rise_level_name: isInsured(mine) ? '中风险' : null },
        ],
      }
    },
    'GET /zarov-app/riskHiddenDanger/getRiskHiddenDangerCountByCondition': (call) => pageOf(call, counted(call.query)),
    'POST /zarov-app/srvExpertDiagnose/listDiagnose': report,
    'GET /zarov-app/srvExpertDiagnose/getRiskListByCondition': list,
    'GET /zarov-app/srvExpertDiagnose/getExpertDiagnoseDetailById': ({ query, user }) => {
      const danger = find(query('id'))
      return danger ? detailOf(danger, user) : refuse('找不到该隐患')
    },
    'GET /zarov-app/riskStatistics/getRiskStatistics': statistics,
    'POST /zarov-app/srvExpertDiagnose/addSrvExpertDiagnose': (call) => write(call),
    'PUT /zarov-app/srvExpertDiagnose/editSrvExpertDiagnose': (call) => {
      const danger = find(call.body.diagnoseId ?? '')
      // An unknown id gets the same refusal as a danger that is already resolved.
      return danger && !danger.resolved ? write(call, danger) : refuse('该隐患已核销')
    },
    'POST /zarov-app/srvDiagnoseExpertInfo/isCheckCancel': ({ query, user }) => {
      const danger = find(query('expertDiagnoseId'))
      if (!danger || danger.resolved || !isExpert(user)) return refuse('该隐患已核销')
      // The query name is spelled this way. "1" closes the danger with this expert's sight, which
      // is not added to `seen`; any other value records one more look and leaves it open.
      if (query('isCanel') === '1') danger.resolved = sightOf(user)
      else danger.seen.push(sightOf(user))
      return ok()
    },
    'GET /zarov-app/srvExpertDiagnose/getMineResolveDetail': (call) => {
      // The id is that of an application, not of a danger, so the applications of all dangers are
      // searched.
      const application = dangers
        .flatMap(({ applications }) => applications)
        .find(({ uuid }) => uuid === call.query('id'))
      if (!application) return refuse('找不到该申请')
      // The first photo is the signature and the rest are proofs: three photos give one signature
      // and two proofs.
      const [sign = '', ...proves] = application.applyPhotos.map((reference) => addressOf(call, reference))
      return ok({ changeExplain: application.changeExplain, sign: [sign], proves })
    },
  }
  const mine: ServiceTable = {
    'GET /zarov-app/srvExpertDiagnose/getRiskListByCondition': list,
    'POST /zarov-app/srvExpertDiagnose/minePhotoUpload': upload,
    'PUT /zarov-app/srvExpertDiagnose/editMineResolveRisk': (call) => {
      const body = call.body as unknown as { diagnoseId: string; changeExplain: string; applyPhotos: string[] }
      const danger = find(body.diagnoseId)
      // A mine can apply only for its own open danger, and not while an application stands. Each
      // of these cases gets the same answer.
      if (!danger || isApplied(danger) || danger.resolved || danger.mine.code !== call.user.org)
        return refuse('该隐患已提交整改申请')
      // Applying leaves `resolved` alone, since closing the danger is up to an expert.
      danger.applications.push({
        uuid: `sq-${nextApplication()}`,
        applyUserName: call.user.name,
        applytime: world.time(),
        changeExplain: body.changeExplain,
        applyPhotos: body.applyPhotos,
      })
      return ok()
    },
  }
  return { dangers, center, mine }
}
