import type { RouteRecordRaw } from 'vue-router'
import { AppInfoRepo, isEdition } from '../config/editions'
import { constantRepo } from './constantRepo'

/**
 * The registered routes with every path once. The center's and the mine's modules may declare the same path, such as
 * the legal texts: the running edition's bundle wins. Any other repetition is a mistake in the modules.
 */
export function settledRoutes(): RouteRecordRaw[] {
  const home = (isEdition('center') ? AppInfoRepo.center : AppInfoRepo.mine).packageName
  const isHome = ({ meta }: RouteRecordRaw) =>
    constantRepo.MODULE.get(meta?.moduleKey ?? '')?.moduleGroup.packageName === home

  const byPath = new Map<string, RouteRecordRaw>()
  for (const route of constantRepo.ROUTER_CONFIG) {
    const known = byPath.get(route.path)
    if (known && isHome(known) === isHome(route)) throw new Error(`路由路径重复：${route.path}`)
    if (!known || isHome(route)) byPath.set(route.path, route)
  }
  return withoutRepeatedNames([...byPath.values()])
}

/** The router keeps the last of two routes with one name and drops the other; the first is the one that is meant. */
function withoutRepeatedNames(routes: RouteRecordRaw[]) {
  const names = new Set<unknown>()
  return routes.map((route) => {
    if (!names.has(route.name)) {
      names.add(route.name)
      return route
    }
    return { ...route, name: undefined } as RouteRecordRaw
  })
}
