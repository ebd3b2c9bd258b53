export { default as GasOverview } from './GasOverview.vue'
