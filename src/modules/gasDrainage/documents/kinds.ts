/** The documents of a design or a measure, in the order in which they are shown; no others are. */
export const documentKinds = [
  ['DZBG', '地质报告'],
  ['CCSJ', '瓦斯抽采设计'],
  ['WSYC', '瓦斯涌出量预测报告'],
  ['MCBZ', '煤尘爆炸性报告'],
  ['MCZR', '煤的自燃性报告'],
  ['HDXT', '巷道系统文件'],
  ['SGCS', '施工技术措施'],
] as const

/** The one kind that is drawn; all others are written. */
export const PICTURES = 'HDXT'
