export { default as AlarmManagement } from './forms/AlarmManagement.vue'
export { default as FalseAlarm } from './forms/FalseAlarm.vue'
export { default as MissingReport } from './forms/MissingReport.vue'
export { default as DispatchHome } from './home/DispatchHome.vue'
