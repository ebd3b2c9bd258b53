export { default as MineInfoDashboard } from './dashboard/MineInfoDashboard.vue'
export { default as SectionScreen } from './sections/SectionScreen.vue'
