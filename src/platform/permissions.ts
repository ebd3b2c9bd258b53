import { askNative, native } from './shell'

/** What the video-call component needs of an Android phone. */
const CALL_PERMISSIONS = [
  'READ_EXTERNAL_STORAGE',
  'WRITE_EXTERNAL_STORAGE',
  'CAMERA',
  'RECORD_AUDIO',
  'READ_PHONE_STATE',
  'CALL_PHONE',
  'PROCESS_OUTGOING_CALLS',
]

const PLUGIN = 'cordova.plugins.permissions'
const fullName = (name: string) => `android.permission.${name}`

async function askPlugin(action: string, asked: string | string[]) {
  const { hasPermission } = await askNative<{ hasPermission: boolean }>(`${PLUGIN}.${action}`, asked)
  return hasPermission
}

/** Each answers whether the permission is granted, and rejects when that could not be found out. */
export const PermissionUtil = {
  /** Outside the shell there is nobody to ask: a browser asks its user by itself. */
  isPermissionReady: () => Boolean(native(`${PLUGIN}.checkPermission`)),
  checkPermission: (name: string) => askPlugin('checkPermission', fullName(name)),
  requestPermission: (name: string) => askPlugin('requestPermission', fullName(name)),
  /** All of these at once. */
  requestPermissions: (names: string[]) => askPlugin('requestPermissions', names.map(fullName)),
}

/** The phone's own settings, where the user can grant what he has refused. */
export const NativeSettingsUtil = {
  open: (page: 'location') => askNative('cordova.plugins.settings.open', page),
}

export const requestCallPermissions = () => PermissionUtil.requestPermissions(CALL_PERMISSIONS)
