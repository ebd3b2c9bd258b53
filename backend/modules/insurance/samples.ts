/*
 * Gives screens the queries, records and state they need to open with data. Its fixed ids have to
 * match those that the generators make from list positions, so a change to the numbering there
 * must be repeated here.
 */
import { dayText } from '../../clock'
import type { Samples } from '../../service'
import { createWorld, mines } from '../../world'
import { accidentDetail, accidentsOf } from './accidents'

const [mine] = mines
/**
 * Worked out in a world of its own, only to supply a person and a mine name for the location
 * screen.
 */
const [accident] = accidentsOf(createWorld()).map((accident) => accidentDetail(accident))
/**
 * Policy ids contain the year, so this one follows the clock.
 */
const year = dayText(Date.now()).slice(0, 4)

/**
 * Order dd-6 has index 5: it is finished, has a comment with 4 points, and is the last one given
 * to the first expert. Claim lp-1 is the first in the list and still unpaid.
 */
export const samples: Samples = {
  '/zarov/orderList/detail': { query: { id: 'dd-6' } },
  '/zarov_mine/orderList/orderComments': {
    record: { uuid: 'dd-6', servicePlanThirds: [{ thirdCode: 'e3', thirdPartyOrg: '贾军' }] },
  },
  '/zarov/RiskDiagnosis/detail': { query: { id: mine?.code ?? '' } },
  '/zarov/MineDiagnose/index': { query: { corp_id: mine?.code ?? '', corp_name: mine?.shortName ?? '' } },
  '/zarov/MineDiagnose/detail': { query: { id: 'yh-20' } },
  '/zarov/MineDiagnose/MineRectificationDetail': { query: { id: 'zg-yh-20' } },
  '/zarov/MineDiagnose/MineRectificationSubmit': { query: { diagnoseId: 'YH1', id: 'yh-1' } },
  '/zarov/ExpertDiagnose/report': {
    state: [['ZAROV', 'SET_REPORT_STATICS', { ids: '["yh-1","yh-2"]', type: 'new', code: '4' }]],
  },
  '/zarov/ExpertFile/detail': { query: { id: 'e3' } },
  '/zarov/AccidentInfo/detail': { query: { id: 'sg-1' } },
  '/zarov/AccidentInfo/PersonnelLocation': {
    record: { item: accident?.person[0], mineName: accident?.shiguMineName },
  },
  '/zarov/PolicyInfo/detail': { query: { id: `bd-${year}-${mine?.code}` } },
  '/zarov/CoInsuranceDetail/detail': { query: { data: '{"insureCompanyCode":"B02"}' } },
  '/zarov/ClaimsList/detail': { query: { id: 'lp-1' } },
}
