export { default as ExplorationHome } from './home/ExplorationHome.vue'
export { default as WorkFaces } from './survey/WorkFaces.vue'
