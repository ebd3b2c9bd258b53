export { default as OrderList } from './orders/OrderList.vue'
export { default as OrderSearch } from './orders/OrderSearch.vue'
export { default as OrderTabs } from './orders/OrderTabs.vue'
export { default as ServiceStatistics } from './statistics/ServiceStatistics.vue'
