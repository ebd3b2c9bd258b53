/*
 * Maps the addresses of the rescue module to its screens. The lists of plans and of experts serve
 * two addresses each: the plain list, and the result of a search, which also gets the `found`
 * prop.
 */
import { route, screens, withProps } from '@/common/router/route'

/**
 * The import sits in a function, so that it can wait until `screens` calls it.
 */
const screen = screens(() => import('./screens'))
/** What a search has found. */
const found = { found: true }

export const rescueRoutes = [
  route('/rescue/index', 'rescueIndex', '应急救援主页', screen('RescueHome')),
  route('/rescue/mineList', 'rescueMineList', '应急救援预案', screen('PlanList')),
  route('/rescue/mineListSearch', 'rescueMineListSearch', '应急救援预案筛选', screen('PlanSearch')),
  withProps(found, route('/rescue/mineListResult', 'rescueMineListResult', '应急救援预案筛选结果', screen('PlanList'))),
  route('/rescue/specialist', 'rescueSpecialist', '应急救援专家信息', screen('ExpertList')),
  route('/rescue/specialistSearch', 'rescueSpecialistSearch', '应急救援专家信息筛选', screen('ExpertSearch')),
  withProps(
    found,
    route('/rescue/specialistResult', 'rescueSpecialistResult', '应急救援专家信息筛选结果', screen('ExpertList')),
  ),
  route('/rescue/teamList', 'rescueTeamListSearch', '应急救援队伍信息', screen('TeamList')),
  route('/rescue/teamDetail', 'rescueTeamDetailSearch', '应急救援队伍装备明细', screen('TeamDetail')),
]
