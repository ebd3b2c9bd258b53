export { default as DocPage } from './DocPage.vue'
export { default as ManagerScores } from './ManagerScores.vue'
export { default as StatisticsChart } from './StatisticsChart.vue'
