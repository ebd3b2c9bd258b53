export { default as MineWidget } from './MineWidget.vue'
