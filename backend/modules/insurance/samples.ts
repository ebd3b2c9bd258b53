import type { Samples } from '../../service'
import { mines } from '../../world'

const [mine] = mines
const year = new Date().getFullYear()

export const samples: Samples = {
  '/zarov/orderList/detail': { query: { id: 'dd-6' } },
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
  '/zarov/PolicyInfo/detail': { query: { id: `bd-${year}-${mine?.code}` } },
  '/zarov/CoInsuranceDetail/detail': { query: { data: '{"insureCompanyCode":"B02"}' } },
  '/zarov/ClaimsList/detail': { query: { id: 'lp-1' } },
}
