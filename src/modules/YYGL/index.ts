import { defineModule } from '@/common/config/module'
import { ANDROID_ACTIVITY_CONST, hosts, YYGL } from './module'

/** The users' channel to the operator, and the app's usage log. */
export default defineModule(YYGL, {
  apiHostConfig: hosts,
  constantData: { ANDROID_ACTIVITY_CONST },
})
