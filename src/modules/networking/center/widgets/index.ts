export { default as AreaWidget } from './AreaWidget.vue'
export { default as MineWidget } from './MineWidget.vue'
