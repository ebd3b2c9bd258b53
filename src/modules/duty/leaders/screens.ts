export { default as ChooseLeaders } from './ChooseLeaders.vue'
export { default as ShiftLeaders } from './ShiftLeaders.vue'
