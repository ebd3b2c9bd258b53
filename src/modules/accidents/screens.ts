export { default as MineSearch } from './mines/MineSearch.vue'
export { default as AccidentOverview } from './overview/AccidentOverview.vue'
export { default as AccidentRecords } from './records/AccidentRecords.vue'
