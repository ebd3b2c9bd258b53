import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What each list showed when it opened a detail. */
export const useSlenc = moduleStore(
  'Slenc',
  {
    inspectionPlan: field('SET_INSPECTIONPLAN', notKept),
    inspectionPlanList: field('SET_INSPECTIONPLANLIST', notKept),
    fieldRecordIndex: field('SET_FIELDRECORDINDEX', notKept),
    fieldReviewIndex: field('SET_FIELDREVIEWINDEX', notKept),
    documentManage: field('SET_DOCUMENTMANAGE', notKept),
    documentIndex: field('SET_DOCUMENTINDEX', notKept),
    specialPush: field('SET_SPECIALPUSH', notKept),
  },
  (store) => {
    const setters = {
      inspectionPlan: store.SET_INSPECTIONPLAN,
      inspectionPlanList: store.SET_INSPECTIONPLANLIST,
      fieldRecordIndex: store.SET_FIELDRECORDINDEX,
      fieldReviewIndex: store.SET_FIELDREVIEWINDEX,
      documentManage: store.SET_DOCUMENTMANAGE,
      documentIndex: store.SET_DOCUMENTINDEX,
      specialPush: store.SET_SPECIALPUSH,
    }
    return {
      /** After a change these lists load afresh: they would show what was. */
      forget(...lists: (keyof typeof setters)[]) {
        for (const list of lists) setters[list](notKept)
      },
    }
  },
)
