export { default as AccountDetail } from './account/AccountDetail.vue'
export { default as ExplorationHome } from './home/ExplorationHome.vue'
export { default as WorkFaces } from './survey/WorkFaces.vue'
