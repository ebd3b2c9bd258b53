export { default as MineDocList } from './MineDocList.vue'
