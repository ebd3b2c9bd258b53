export { default as MineSearch } from './mines/MineSearch.vue'
export { default as AccidentRecords } from './records/AccidentRecords.vue'
