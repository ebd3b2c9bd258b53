import { askNative } from './shell'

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

export const PermissionUtil = {
  /** Whether the user grants all of these; rejects when he could not be asked. */
  requestPermissions: async (names: string[]) => {
    const permissions = names.map((name) => `android.permission.${name}`)
    const answer = await askNative<{ hasPermission: boolean }>(
      'cordova.plugins.permissions.requestPermissions',
      permissions,
    )
    return answer.hasPermission
  },
}

export const requestCallPermissions = () => PermissionUtil.requestPermissions(CALL_PERMISSIONS)
