import { byLetter } from '../../letters'
import { type ModuleServices, ok, pageOf } from '../../service'
import { mines } from '../../world'
import { orderServices } from './detail'
import { expertsOf } from './experts'
import { listServices } from './lists'
import { ordersOf, otherKinds, serviceKinds } from './orders'
import { insuranceUser, isIn } from './regions'

/** How many mines a large region has. */
const MANY = 2000

const insurance: ModuleServices = (world) => {
  const experts = expertsOf(world)
  const orders = ordersOf(world, experts)
  const professions = ['采矿', '通风', '机电', '地质测量', '安全'].map((label, index) => ({ value: index + 1, label }))
  const mineRows = mines.map((mine, index) => ({
    mine,
    corp_id: mine.code,
    CORP_NAME_ALIAS: mine.shortName,
    insuranceState: index % 4 === 3 ? '未投保' : '已投保',
  }))
  const others = Array.from({ length: world.large ? MANY : 0 }, (_, index) => ({
    mine: mines[0] as (typeof mines)[0],
    corp_id: `m${index}`,
    CORP_NAME_ALIAS: `${['永兴', '宏发', '大湾', '石门', '新安', '青龙', '白云'][index % 7]}${index + 1}号煤矿`,
    insuranceState: '已投保',
  }))

  const lists = listServices(orders, world)
  const details = orderServices(orders, world)
  return {
    azazxbd_host: {
      ...lists,
      ...details,
      'GET /zarov-app/weChatAuthorize/getUserInfoNew': ({ user }) =>
        ok(
          insuranceUser(
            user,
            mines.find(({ code }) => code === user.org),
          ),
        ),
      'GET /zarov-app/serviceList/getDictList': () => ({
        comZovDictList: [
          ...serviceKinds.map(({ typeCode, typeName }) => ({ dictCode: typeCode, dictName: typeName })),
          ...otherKinds,
        ],
      }),
      'GET /zarov-app/comZovDict/getSelectList': () => ({ expert_diagnose_type: professions }),
      'GET /zarov-app/infExpert/infExpertListOrderByInitial': () => byLetter(experts, ({ expert_name }) => expert_name),
      'GET /zarov-app/dcmMineInfoRecord/dcmMineInfoRecordListByInitial': ({ query }) =>
        byLetter(
          [...mineRows, ...others].filter(({ mine }) => isIn(mine, query)).map(({ mine: _, ...row }) => row),
          (row) => row.CORP_NAME_ALIAS,
        ),
    },
    azazxbd_mine_host: {
      'GET /zarov-app/servicePlan/servicePlanPage': lists['GET /zarov-app/servicePlan/servicePlanPage'] as never,
      'GET /zarov-app/srvExpertDiagnose/getRiskListByCondition': (call) =>
        pageOf(
          call,
          Array.from({ length: 3 }, (_, index) => ({ uuid: `yh-${call.query('diagnoseMineId')}-${index + 1}` })),
        ),
      'POST /zarov-app/serPlanComment/addSerPlanComment': details[
        'POST /zarov-app/serPlanComment/addSerPlanComment'
      ] as never,
    },
  }
}
export default insurance
export { samples } from './samples'
