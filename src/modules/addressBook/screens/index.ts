export { default as AddressBookTab } from './AddressBookTab.vue'
export { default as AddressDetail } from './AddressDetail.vue'
