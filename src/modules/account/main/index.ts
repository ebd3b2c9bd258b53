export { default as Main } from './Main.vue'
export { default as UserInfoTab } from './UserInfoTab.vue'
