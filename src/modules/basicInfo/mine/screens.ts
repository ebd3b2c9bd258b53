export { default as MineBasicInfo } from './MineBasicInfo.vue'
