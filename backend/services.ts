/*
 * Gathers the service tables of the modules into one Hono app. The modules are imported once, on
 * loading; each call of `createServices` then makes a new world, lets the modules build their
 * tables on it and merges tables that share a host code. Every address becomes a route that checks
 * the session, turns the request into a `Call` and sends the handler's answer. A request that no
 * route takes is noted and refused.
 */
import { readdirSync } from 'node:fs'
import { type Context, Hono } from 'hono'
import { type Call, type ModuleServices, refuse, type Samples, type ServiceTable } from './service'
import { createWorld, type Person, type WorldOptions } from './world'

/** What a file or folder in `modules/` offers. */
interface Field {
  default: ModuleServices
  samples?: Samples
}

const fields: Field[] = await Promise.all(
  readdirSync('backend/modules').map((entry) => {
    // "leave.ts" splits into a name and an extension and is imported as a file; "leave" has no
    // second part, so it counts as a folder with an `index.ts`.
    const [name, isFile] = entry.split('.')
    return isFile ? import(`./modules/${name}.ts`) : import(`./modules/${name}/index.ts`)
  }),
)

/** What each screen needs in its address to show something real. */
export const samples: Samples = Object.assign({}, ...fields.map((field) => field.samples))

function join(table: ServiceTable, more: ServiceTable) {
  // Modules may share a host code but not an address. Merging would silently let the later one
  // win, so the start fails instead.
  const twice = Object.keys(more).find((address) => address in table)
  if (twice) throw new Error(`两处提供同一服务：${twice}`)
  return { ...table, ...more }
}

/** "/leave/page" has to be found before "/leave/:id", which would take "page" for an id. */
const exactFirst = ([one]: [string, unknown], [other]: [string, unknown]) =>
  Number(one.includes('/:')) - Number(other.includes('/:'))

/** All services below "/services/HOST_CODE", with state of their own. */
export function createServices(options?: WorldOptions) {
  const world = createWorld(options)
  const app = new Hono()
  const unknownRequests: string[] = []
  const hosts: Record<string, ServiceTable> = {}
  for (const { default: servicesOf } of fields) {
    for (const [hostCode, table] of Object.entries(servicesOf(world)))
      hosts[hostCode] = join(hosts[hostCode] ?? {}, table)
  }

  async function readCall(context: Context, user?: Person): Promise<Call> {
    const { req } = context
    const asForm = req.header('content-type')?.includes('form')
    // A body that is empty or can't be parsed becomes `{}`, so a handler meets missing fields and
    // not an exception.
    const body = req.method === 'GET' ? {} : await (asForm ? req.parseBody() : req.json()).catch(() => ({}))
    return {
      user: user as Person,
      param: (name) => req.param(name) ?? '',
      query: (name) => req.query(name) ?? '',
      queries: (name) => req.queries(name) ?? [],
      body: body as Record<string, string>,
      header: (name) => req.header(name) ?? '',
      hostUrl: (hostCode) => `${new URL(req.url).origin}/services/${hostCode}`,
      hostCodes: Object.keys(hosts),
    }
  }

  for (const [hostCode, table] of Object.entries(hosts)) {
    for (const [address, entry] of Object.entries(table).sort(exactFirst)) {
      const [method = '', path] = address.split(' ')
      app.on(method, `/services/${hostCode}${path}`, async (context) => {
        const user = world.tokens.get(context.req.header('authorization')?.replace('Bearer ', '') ?? '')
        // An anonymous entry also runs without a session, and then `call.user` is undefined in
        // spite of its type.
        const anonymous = 'anon' in entry
        if (!anonymous && !user) return context.json(refuse('未登录'), 401)
        const answer = await (anonymous ? entry.anon : entry)(await readCall(context, user))
        return answer instanceof Response ? answer : context.json(answer as object)
      })
    }
  }

  // Has to be registered after the routes above, since Hono tries handlers in that order and this
  // one matches them all.
  app.all('/services/*', ({ req, json }) => {
    const request = `${req.method} ${new URL(req.url).pathname}`
    unknownRequests.push(request)
    console.error(`\u001b[31m没有此服务：${request}\u001b[0m`)
    return json(refuse('没有此服务'), 404)
  })

  return { app, world, unknownRequests }
}

export type Services = ReturnType<typeof createServices>
