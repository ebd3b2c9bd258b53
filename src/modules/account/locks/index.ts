export { default as AuthenticationPage } from './AuthenticationPage.vue'
export { default as GestureSetting } from './GestureSetting.vue'
