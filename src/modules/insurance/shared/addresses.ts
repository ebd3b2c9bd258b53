import { path } from '@/common/request/service'

// Authorities and mines each have a service of their own, with the same lists at the same addresses.
export const ORDERS = path`/zarov-app/servicePlan/servicePlanPage`
export const DANGERS = path`/zarov-app/srvExpertDiagnose/getRiskListByCondition`
