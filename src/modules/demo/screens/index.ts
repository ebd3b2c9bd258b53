export { default as DemoDict } from './DemoDict.vue'
export { default as DemoIndex } from './DemoIndex.vue'
export { default as DemoStorage } from './DemoStorage.vue'
