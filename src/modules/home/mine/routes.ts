/*
 * Binds both tab screens to one dynamic import; the only routes are the legal pages.
 */
import { screens } from '@/common/router/route'
import { legalRoutes } from '@/modules/home/shared/legal/entries'

const screen = screens(() => import('./screens'))

export const homeTab = screen('MinHomeTab')
export const workBenchTab = screen('ToDoList')

export const routes = [...legalRoutes('矿端')]
