export { default as IndexWidget } from './IndexWidget.vue'
export { default as MineWidget } from './MineWidget.vue'
