export { default as OutputHome } from './OutputHome.vue'
