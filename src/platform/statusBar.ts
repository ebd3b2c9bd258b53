import { native } from './shell'

/** The strip above the app, where the phone shows its time. */
export const statusBar = {
  background: (colour: string) => native('StatusBar.backgroundColorByHexString')?.(colour),
  darkText: () => native('StatusBar.styleDefault')?.(),
  lightText: () => native('StatusBar.styleLightContent')?.(),
}
