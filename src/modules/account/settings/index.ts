export { default as AboutUs } from './AboutUs.vue'
export { default as SafetyCenter } from './SafetyCenter.vue'
export { default as Share } from './Share.vue'
