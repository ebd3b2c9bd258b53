import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What each list showed when it opened a detail. */
export const useSlenc = moduleStore('Slenc', {
  inspectionPlan: field('SET_INSPECTIONPLAN', notKept),
  inspectionPlanList: field('SET_INSPECTIONPLANLIST', notKept),
  fieldRecordIndex: field('SET_FIELDRECORDINDEX', notKept),
  fieldReviewIndex: field('SET_FIELDREVIEWINDEX', notKept),
  documentManage: field('SET_DOCUMENTMANAGE', notKept),
  documentIndex: field('SET_DOCUMENTINDEX', notKept),
  specialPush: field('SET_SPECIALPUSH', notKept),
})
