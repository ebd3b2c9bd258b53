import type { RouteLocationNormalized } from 'vue-router'

/** What the shared services know of the signed-in user. */
export interface Session {
  readonly accessToken: string
  /** Whether it comes from an earlier run of the app, and its user has yet to unlock it. */
  readonly isLocked?: boolean
  /** Empty while nobody is signed in. */
  readonly userId: string
  readonly mineCode: string
  readonly mineName: string
  readonly userModules: readonly string[]
  logout: (toLogin: boolean) => Promise<unknown>
}

/** Where page visits are reported; without it they are not. */
export interface VisitLog {
  saveRouterLog: (visit: { from: RouteLocationNormalized }) => Promise<unknown>
  SET_ENTER_PAGE_TIME: (time: string) => void
}

/** What a logout has cut short, which is no failure: nobody is told of it. */
export class LoggedOut extends Error {
  constructor() {
    super('登录已退出')
  }
}

/** Whether the error comes from a logout, even if a screen has given it words of its own. */
export const isLoggedOut = (error: unknown): boolean =>
  error instanceof LoggedOut || (error instanceof Error && isLoggedOut(error.cause))

const connected: { session?: Session; visitLog?: VisitLog } = {}

/** Start-up hands over what lives in modules, so that nothing shared has to know a module. */
export function connect(parts: { session?: Session; visitLog?: VisitLog }) {
  Object.assign(connected, parts)
}

export const currentSession = () => connected.session
export const currentVisitLog = () => connected.visitLog
