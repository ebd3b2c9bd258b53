export { default as MineList } from './mines/MineList.vue'
export { default as MineInfo } from './record/MineInfo.vue'
export { default as StatisticsHome } from './statistics/StatisticsHome.vue'
export { default as TypeStatistics } from './statistics/TypeStatistics.vue'
