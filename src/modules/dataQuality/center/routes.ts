import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

// The visit log knows their titles with a blank before them.
export const routes = [
  route('/dataQualityCenter/index', 'dataQualityIndex', ' 数据质量监测首页', screen('AreaQuality')),
  route('/dataQualityCenter/detail', 'dataQualityDetail', ' 数据质量监测明细', screen('MineList')),
  route('/dataQualityCenter/factorRank', 'dataQualityFactorRank', ' 数据质量监测厂家排名', screen('MakerRanking')),
  route('/dataQualityCenter/detailSearch', 'dataQualityDetailSearch', ' 数据质量监测厂家排名', screen('MineSearch')),
]
