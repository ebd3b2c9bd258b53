/*
 * Joins the office's parts into one table of services and one of samples, all working on the same
 * office.
 */
import type { Samples, ServiceTable } from '../../../service'
import * as attendance from './attendance'
import * as dayReport from './dayReport'
import * as dayReportPdf from './dayReportPdf'
import * as leaderReport from './leaderReport'
import * as leaveServices from './leaveServices'
import type { Office } from './office'
import * as overviews from './overviews'
import * as personnel from './personnel'
import * as reportStatistics from './reportStatistics'
import * as signing from './signing'

/**
 * The order counts: where two parts use the same key, Object.assign keeps the later one. overviews
 * stands apart because only its services are taken, not samples.
 */
const parts = [signing, attendance, leaveServices, dayReport, dayReportPdf, leaderReport, personnel, reportStatistics]

export const officeServices = (office: Office): ServiceTable =>
  Object.assign({}, ...[overviews, ...parts].map(({ services }) => services(office)))

export const officeSamples: Samples = Object.assign({}, ...parts.map(({ samples }) => samples))
