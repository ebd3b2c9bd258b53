import { askNative, native } from './shell'

export interface Callee {
  name: string
  department: string
  bindNumber: string
  account: string
}

/** The video-call component of the native shell. */
export const WeLinkUtil = {
  /** Whether the component is installed and can be used. */
  isReady: () => Boolean(native('cordova.plugins.WeLink.isReady')?.()),

  init: (account: string, password: string) =>
    askNative<void>('cordova.plugins.WeLink.init', account, password, 'notshow', '', '', ''),

  /** Resolves when the call starts. */
  call: ({ name, department, bindNumber, account }: Callee, kind: 'video' | 'audio') =>
    askNative<void>('cordova.plugins.WeLink.call', name, department, bindNumber, kind, account),

  logout: () => native('cordova.plugins.WeLink.logout')?.(),
}
