export { default as AreaQuality } from './home/AreaQuality.vue'
export { default as MakerRanking } from './makers/MakerRanking.vue'
export { default as MineList } from './mines/MineList.vue'
export { default as MineSearch } from './mines/MineSearch.vue'
