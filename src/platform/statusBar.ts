import { native } from './shell'

/** Shells offer the plugin by itself or among all others. */
const plugin = (member: string) => native(`StatusBar.${member}`) ?? native(`cordova.plugins.StatusBar.${member}`)

/** The strip above the app, where the phone shows its time. */
export const statusBar = {
  background: (colour: string) => plugin('backgroundColorByHexString')?.(colour),
  darkText: () => plugin('styleDefault')?.(),
  lightText: () => plugin('styleLightContent')?.(),
}
