/** What happens to a sensor, by the name of its tab. */
export const eventKinds = [
  {
    name: '1',
    title: '近期异常',
    detail: '近期异常详情',
    isGuide: false,
    startTitle: '开始时间：',
    endTitle: '结束时间：',
  },
  {
    name: '2',
    title: '标校',
    detail: '标校详情',
    isGuide: true,
    startTitle: '报警开始时间：',
    endTitle: '报警结束时间：',
  },
]
export type EventKind = (typeof eventKinds)[number]
