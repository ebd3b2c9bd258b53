export { default as YearWidget } from './YearWidget.vue'
