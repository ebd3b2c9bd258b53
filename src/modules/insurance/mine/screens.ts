export { default as OrderComments } from './comments/OrderComments.vue'
export { default as ZarovMineHome } from './home/ZarovMineHome.vue'
export { default as MineRectificationSubmit } from './rectification/MineRectificationSubmit.vue'
