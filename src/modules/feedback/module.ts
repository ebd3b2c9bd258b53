import { moduleHandle } from '@/common/config/module'

export const feedback = moduleHandle('运营管理', 'YYGL')

export const hosts = { bsop: 'bsop_host' }

/** The activities of the video-call component whose use is logged. */
export const ANDROID_ACTIVITY_CONST = {
  CALL_OUT: 'com.huawei.opensdk.ec_sdk_demo.ui.call.CallOutActivity',
  LOGIN: 'com.huawei.opensdk.ec_sdk_demo.ui.call.LoginActivity',
  LOGOUT: 'com.huawei.opensdk.ec_sdk_demo.ui.call.LogoutActivity',
}
