import { afterAll, vi } from 'vitest'
import type { Component } from 'vue'
import type { RouteRecordRaw } from 'vue-router'
import { appConfig } from '@/common/config/appConfig'
import { type EditionKey, runAs } from '@/common/config/editions'
import { applySettings } from '@/common/config/settings'
import { constantRepo } from '@/common/constant/constantRepo'
import { client } from '@/common/request/request'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { install } from '@/start/start'
import { createServices, type Services } from '../../backend/services'
import { sampleSettings } from '../../backend/settings'
import { PASSWORD, phoneOf } from '../../backend/world'

// A message that still fades would outlive the test file's page.
afterAll(toast.forget)

/**
 * The app after its start, without screens, with services of its own. Call it once in a test file: registered modules
 * stay.
 */
export async function startForTest(edition: EditionKey = 'mine') {
  const services = createServices()
  client.defaults.adapter = 'fetch'
  client.defaults.env = { fetch: async (request: Request) => services.app.fetch(request) } as typeof client.defaults.env
  applySettings(sampleSettings('http://services.test', edition))
  runAs(edition)
  await appConfig.loadConfig(true)
  install()
  await constantRepo.complete()
  return services
}

/**
 * Keeps every route but loads only the given screens, by path. Loading the others could take longer than a test waits.
 */
export function keepScreens(screens: Record<string, Component> = {}) {
  for (const { path, name, meta } of router.getRoutes())
    router.addRoute({ path, name, meta, component: screens[path] ?? { render: () => null } } as RouteRecordRaw)
}

/** Replaces the answer at `path` until the test ends. The returned spy sees every request. */
export function answer({ app }: Services, path: string, body: unknown, status = 200) {
  const usual = app.fetch
  return vi
    .spyOn(app, 'fetch')
    .mockImplementation((request, ...rest) =>
      request.url.includes(path) ? Response.json(body, { status }) : usual(request, ...rest),
    )
}

/** Holds back the answers to requests whose address contains `part`, until the returned function is called. */
export function holdAnswers({ app }: Services, part: string) {
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  const usual = app.fetch
  vi.spyOn(app, 'fetch').mockImplementation(async (request, ...rest) => {
    if (request.url.includes(part)) await released
    return usual(request, ...rest)
  })
  return release
}

/** The next request to `path` takes effect at the service, but its answer gets lost. */
export function loseAnswer({ app }: Services, path: string) {
  const usual = app.fetch
  const spy = vi.spyOn(app, 'fetch').mockImplementation(async (request, ...rest) => {
    const answer = await usual(request, ...rest)
    if (!request.url.includes(path)) return answer
    spy.mockRestore()
    return new Response(null, { status: 504 })
  })
}

export { phoneOf }

export const signInForTest = (name = '陈永福') =>
  useAuthorization().loginUnionByPwd({ mobile: phoneOf(name), password: PASSWORD, validateCode: '', randomStr: '1' })
