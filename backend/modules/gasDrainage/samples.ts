/*
 * Gives the gas drainage screens the query each of them opens with, so that a detail or message
 * screen has a record to ask for.
 */
import { fileOf } from '../../files'
import type { Samples } from '../../service'

/**
 * Routes below share these two objects, so changing one in place would change it for every route
 * that names it.
 */
const [first, hole] = [{ query: { id: '1' } }, { query: { id: '1001' } }]

export const samples: Samples = {
  '/drillManage/details': first,
  '/constructionMeasures/details': first,
  '/drillTask/details': first,
  '/jobPlan/details': first,
  '/patrolManage/details': first,
  '/drillAccount/details': { query: { id: '1', workName: '3105运输顺槽' } },
  '/constructionRecord/details': { query: { id: '1001', drillSite: '1#', workName: '3105运输顺槽' } },
  '/holeCheck/details': hole,
  '/ts/holeCheckMessage': hole,
  '/ts/constrAlertMessage': first,
  '/ts/constrMessage': first,
  '/ts/drillMessage': first,
  '/ts/drillAlertMessage': first,
  '/ts/taskPlanMessage': first,
  '/ts/taskPlanAlterMessage': first,
  '/pdfView/index': { query: { pdfUrl: fileOf('瓦斯抽采设计.pdf').fileUrl } },
}
