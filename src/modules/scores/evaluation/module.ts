/*
 * Gives the evaluation module's handle and the host key its calls use.
 */
import { moduleHandle } from '@/common/config/module'

export const comprehensiveEvaluation = moduleHandle('综合评价', 'COMPREHENSIVE_EVALUATION_JAVA')

export const hosts = { comprehensiveEvaluationLocation: 'data_comprehensiveEvaluation_host_java' }
