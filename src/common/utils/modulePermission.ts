import type { Directive } from 'vue'
import { currentSession } from '../session'

/** What the user centre lets the signed-in user open. */
export const ModulePermissionUtil = {
  hasModule: (moduleKey: string) => currentSession()?.userModules.includes(moduleKey) ?? false,
  hasModules: (moduleKeys: readonly string[] = []) => moduleKeys.every(ModulePermissionUtil.hasModule),
}

/**
 * Hidden, not taken out: the view goes on patching around its elements, and one that is gone from the page makes the
 * next insertion beside it fail.
 */
export const shownWhen = (allowed: boolean, element: HTMLElement) => {
  element.hidden = !allowed
}

/** Shows its element only to users of the module; decided once, when the element appears. */
export const vHasModule: Directive<HTMLElement, string | undefined> = {
  mounted: (element, { value }) => shownWhen(Boolean(value) && ModulePermissionUtil.hasModule(value ?? ''), element),
}

/** Shows its element only to users who have all of these modules; decided once, when the element appears. */
export const vHasModules: Directive<HTMLElement, string[] | undefined> = {
  mounted: (element, { value }) => shownWhen(Boolean(value?.length) && ModulePermissionUtil.hasModules(value), element),
}
