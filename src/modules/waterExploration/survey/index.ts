export { default as SurveyMap } from './SurveyMap.vue'
