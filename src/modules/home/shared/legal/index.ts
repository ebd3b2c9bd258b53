export { default as PrivacyPolicy } from './PrivacyPolicy.vue'
export { default as UserAgreement } from './UserAgreement.vue'
