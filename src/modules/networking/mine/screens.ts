export { default as UploadHome } from './home/UploadHome.vue'
export { default as UploadSearch } from './search/UploadSearch.vue'
