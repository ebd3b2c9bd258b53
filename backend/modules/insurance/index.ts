/*
 * Builds the data of the insurance module once and joins its services into one table for each of
 * two hosts. Experts come first, then orders made from them, then dangers made from the orders.
 * The services get the same arrays and file store, so an order planned through one is seen by the
 * others.
 */
import { conditionOf } from '../../conditions'
import { byLetter } from '../../letters'
import { type ModuleServices, ok } from '../../service'
import { mines } from '../../world'
import { dangerServices } from './dangerServices'
import { orderServices } from './detail'
import { expertServices } from './expertServices'
import { expertsOf } from './experts'
import { fileStore } from './files'
import { listServices } from './lists'
import { ordersOf, otherKinds, serviceKinds } from './orders'
import { policyServices } from './policyServices'
import { insuranceUser, isIn } from './regions'

/** How many mines a large region has. */
const MANY = 2000

const insurance: ModuleServices = (world) => {
  const files = fileStore()
  const experts = expertsOf(world)
  const orders = ordersOf(world, experts)
  const { dangers, center, mine } = dangerServices(orders, files, world)
  // The mine itself travels with the row so that isIn can test its region; it is removed before
  // the answer is sent.
  const mineRows = mines.map((mine) => ({
    mine,
    corp_id: mine.code,
    CORP_NAME_ALIAS: mine.shortName,
    insuranceState: conditionOf(mine).insurance.insured,
  }))
  // Filler for a large world, empty otherwise. Each borrows the first mine, so a region filter
  // keeps or drops all of them together with it. Index 8 gives 宏发9号煤矿.
  const others = Array.from({ length: world.large ? MANY : 0 }, (_, index) => ({
    mine: mines[0] as (typeof mines)[0],
    corp_id: `m${index}`,
    CORP_NAME_ALIAS: `${['永兴', '宏发', '大湾', '石门', '新安', '青龙', '白云'][index % 7]}${index + 1}号煤矿`,
    insuranceState: '已投保',
  }))

  // Kept in variables because the mine host reuses single handlers from both tables.
  const lists = listServices(orders, dangers, world)
  const details = orderServices(orders, dangers, files, world)
  // With equal keys the later spread wins, so the order of the spreads matters if a path is ever
  // served twice. The mine host gets its own danger services plus the order list and the comment,
  // which work on the same orders.
  return {
    azazxbd_host: {
      ...files.services,
      ...lists,
      ...details,
      ...center,
      ...expertServices(experts, orders, dangers, files),
      ...policyServices(world, orders),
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
      'GET /zarov-app/dcmMineInfoRecord/dcmMineInfoRecordListByInitial': ({ query }) =>
        byLetter(
          [...mineRows, ...others].filter(({ mine }) => isIn(mine, query)).map(({ mine: _, ...row }) => row),
          (row) => row.CORP_NAME_ALIAS,
        ),
    },
    azazxbd_mine_host: {
      ...mine,
      'GET /zarov-app/servicePlan/servicePlanPage': lists['GET /zarov-app/servicePlan/servicePlanPage'] as never,
      'POST /zarov-app/serPlanComment/addSerPlanComment': details[
        'POST /zarov-app/serPlanComment/addSerPlanComment'
      ] as never,
    },
  }
}
export default insurance
export { samples } from './samples'
