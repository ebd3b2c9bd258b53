/*
 * Declares the module's handle and its API host for `index.ts` to register.
 */
import { moduleHandle } from '@/common/config/module'

export const specialReports = moduleHandle('专项汇报', 'SPEC_REPORT')

export const hosts = { specialReport: 'spec_report_host' }
