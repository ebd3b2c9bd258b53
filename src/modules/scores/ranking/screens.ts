export { default as UsedRank } from './UsedRank.vue'
