/*
 * Holds the module's handle and host key, apart from its routes.
 */
import { moduleHandle } from '@/common/config/module'

export const runReport = moduleHandle('运行报告', 'RUNREPORT')

export const hosts = { runReportHost: 'run_report_host' }
