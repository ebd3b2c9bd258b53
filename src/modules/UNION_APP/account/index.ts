export { default as SafetyCenter } from './SafetyCenter.vue'
