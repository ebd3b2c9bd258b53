import type { Figure } from '../api'

const reportOf = (template: string, rest: string) => `/CSLE_REPORT/GetReport?type=mkwszc/${template}.cpt&${rest}`

/** What was measured on a day. */
export const dailyReports = [
  { name: '钻孔报表', template: 'MKWSZC_HoleMeasurementReport' },
  { name: '抽采报表', template: 'MKWSZC_ExtractionMeasurementReport' },
  { name: '风排报表', template: 'MKWSZC_WindMeasurementReport' },
]

export const dailyReport = (template: string, day: string, workId?: Figure) =>
  reportOf(template, `time=${day}&editer=${encodeURIComponent(workId ?? '')}`)

/** The report on which a hole was accepted. */
export const acceptanceReport = (holeId?: Figure) =>
  reportOf('MKWSZC_TaskHoleAcceptanceReport', `id=${encodeURIComponent(holeId ?? '')}`)
