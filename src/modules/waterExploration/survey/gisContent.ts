import type { SiteEntry } from '../gisApi'

declare global {
  interface Window {
    /** The site that the picker chose, until the map has shown it or is left. */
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
