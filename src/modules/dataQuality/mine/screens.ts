export { default as QualityFilter } from './filter/QualityFilter.vue'
export { default as QualityHome } from './home/QualityHome.vue'
export { default as QualityRecords } from './records/QualityRecords.vue'
