export { default as DangerWidget } from './DangerWidget.vue'
