import type { SiteEntry } from '../gisApi'

declare global {
  interface Window {
    /** The site that was chosen in the picker, until the map has shown it or was left. */
    gisContent?: SiteEntry
  }
}

export const chooseSite = (site: SiteEntry) => {
  window.gisContent = site
}
export const chosenSite = () => window.gisContent
export const forgetSite = () => {
  delete window.gisContent
}
