export { default as AlarmEntry } from './areas/AlarmEntry.vue'
export { default as AreaPage } from './areas/AreaPage.vue'
export { default as RegionResults } from './search/RegionResults.vue'
export { default as RegionSearch } from './search/RegionSearch.vue'
