export { default as RegionVideo } from './home/RegionVideo.vue'
export { default as MineList } from './mines/MineList.vue'
