export { default as ReportHome } from './lists/ReportHome.vue'
export { default as ReportList } from './lists/ReportList.vue'
export { default as ElectricityReport } from './monthly/ElectricityReport.vue'
export { default as EmploymentReport } from './monthly/EmploymentReport.vue'
