import { field, local, moduleStore } from '@/common/store/moduleStore'
import { centerHome } from './module'

/** The product whose block heads the home, by its place in the session's list. */
export const useCenterHome = moduleStore('CenterHome', {
  homeActive: field('SET_HOME_ACTIVE', 0, local(centerHome, 'homeActive')),
})

/** The area last chosen on the one-picture tab, for the rest of the run. */
export const useOnePic = moduleStore('OnePic', {
  logicOrgId: field('SET_LOGIC_ORG_ID', ''),
  logicOrgCode: field('SET_LOGIC_ORG_CODE', ''),
})
