import { gasApi } from '../api'

/** What a mine's engineers draw up for a roadway. */
export const kinds = {
  design: {
    title: '钻孔设计',
    path: '/drillManage/details',
    list: gasApi.getDrillManagerList,
    load: gasApi.getDrillHoleDetails,
    /** The field with the time of a step of its approval. */
    time: 'approvedTime',
    withoutFiles: '暂无数据',
  },
  measure: {
    title: '施工措施',
    path: '/constructionMeasures/details',
    list: gasApi.getConstructionList,
    load: gasApi.getConstructionDetail,
    time: 'time',
    withoutFiles: '',
  },
} as const
