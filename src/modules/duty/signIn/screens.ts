export { default as PlaceChoice } from '@/components/signIn/PlaceChoice.vue'
export { default as SignInForm } from './SignInForm.vue'
export { default as SignInHome } from './SignInHome.vue'
export { default as SignInRecords } from './SignInRecords.vue'
