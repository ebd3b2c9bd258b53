import { field, local, moduleStore } from '@/common/store/moduleStore'
import { centerHome } from './module'

export const useCenterHome = moduleStore('CenterHome', {
  /** The chosen product, by its place in the list of the user's products. */
  homeActive: field('SET_HOME_ACTIVE', 0, local(centerHome, 'homeActive')),
})

/** The area that was last chosen on the tab "一张图". */
export const useOnePic = moduleStore('OnePic', {
  logicOrgId: field('SET_LOGIC_ORG_ID', ''),
  logicOrgCode: field('SET_LOGIC_ORG_CODE', ''),
})

/** What the co-governance overview showed when it opened a list. */
export const useCoGovernanceSystem = moduleStore('coGovernanceSystem', {
  isLive: field('SET_ISLIVE', false),
  keepQuery: field('SET_KEEPQUERY', {} as object),
})
