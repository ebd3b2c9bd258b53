export { default as EvaluationHome } from './EvaluationHome.vue'
export { default as ScoreTrend } from './ScoreTrend.vue'
