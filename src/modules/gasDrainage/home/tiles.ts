/** Where the module's home leads. */
export const tiles = [
  { text: '瓦斯概况', icon: 'ditu', code: '/gasCondition/index' },
  { text: '钻孔设计', icon: 'edit', code: '/drillManage/index' },
  { text: '施工措施', icon: 'file', code: '/constructionMeasures/index' },
  { text: '钻孔任务', icon: 'calendar-dian', code: '/drillTask/index' },
  { text: '钻孔验收', icon: 'seal', code: '/holeCheck/index' },
  { text: '钻孔施工记录', icon: 'digging', code: '/constructionRecord/index' },
  { text: '巡检管理', icon: 'qxzs_qd', code: '/patrolManage/index' },
  { text: '钻孔台账', icon: 'book', code: '/drillAccount/index' },
  { text: '防治目标', icon: 'target', code: '/jobPlan/index' },
  { text: '测定日报', icon: 'chart', code: '/dailyPaper/index' },
  { text: '消息中心', icon: 'bell', code: '/messageCenter/index' },
]
