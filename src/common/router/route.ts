import type { Component } from 'vue'
import type { RouteRecordRaw } from 'vue-router'
import { failure } from '@/common/failure'
import type { ScreenLoader } from '../config/module'
import { loadingHere } from '../loadingHere'
import { toast } from '../toast'

declare module 'vue-router' {
  interface RouteMeta {
    /** The page's title as the visit log names it. */
    page?: string
    /** Opens without a session. */
    anon?: boolean
    /** Leaving the screen sends a page visit. */
    log?: boolean
    /** The screen keeps its state while the user goes deeper. No route sets it yet. */
    keepAlive?: boolean
    /** The page frame, "default" unless said otherwise. */
    layout?: 'default' | 'pure'
    /** Set at registration. */
    moduleKey?: string
  }
}

/** Code that arrives when it is first needed. Where the network loses it, the user's tap would lead nowhere unsaid. */
export async function loadCode<Code>(load: () => Promise<Code>) {
  try {
    return await load()
  } catch (cause) {
    const error = failure('页面加载失败，请检查网络后重试', cause)
    toast.fail(error)
    throw error
  }
}

/** A slow network would else leave a tap without any sign. */
const SIGN_AFTER = 333

async function withSign<Code>(code: Promise<Code>) {
  let close = () => {}
  const timer = setTimeout(() => {
    close = loadingHere()
  }, SIGN_AFTER)
  try {
    return await code
  } finally {
    clearTimeout(timer)
    close()
  }
}

/** Names the screens of one chunk; they arrive together when the first of them opens. */
export function screens<Screens extends Record<string, Component>>(load: () => Promise<Screens>) {
  return (name: keyof Screens): ScreenLoader =>
    () =>
      withSign(loadCode(load)).then((loaded) => loaded[name] as Component)
}

type Exceptions = Pick<NonNullable<RouteRecordRaw['meta']>, 'anon' | 'log' | 'keepAlive' | 'layout'>

/** One row of a route table. Visits are logged and a session is needed unless the row says otherwise. */
export const route = (
  path: string,
  name: string,
  page: string,
  component: ScreenLoader,
  exceptions: Exceptions = {},
): RouteRecordRaw => ({ path, name, component, meta: { page, log: true, ...exceptions } })

/** One screen may serve several routes, each of which tells it what to show. */
export const withProps = (props: object, row: RouteRecordRaw) => ({ ...row, props }) as RouteRecordRaw
