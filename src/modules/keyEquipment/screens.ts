export { default as AlarmList } from './overview/AlarmList.vue'
export { default as MineOverview } from './overview/MineOverview.vue'
export { default as OnlineState } from './overview/OnlineState.vue'
