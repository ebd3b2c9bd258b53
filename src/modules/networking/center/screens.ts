export { default as NetworkHome } from './home/NetworkHome.vue'
export { default as MineList } from './mines/MineList.vue'
export { default as MineSearch } from './mines/MineSearch.vue'
export { default as NetworkRanking } from './ranking/NetworkRanking.vue'
