import { readFileSync } from 'node:fs'
import { createServer, type RequestListener, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { relative } from 'node:path'
import { getRequestListener } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { createServer as createViteServer, type Plugin } from 'vite'
import { WebSocketServer } from 'ws'
import { createServices } from './services'
import { sampleSettings } from './settings'
import type { WorldOptions } from './world'

/** What answers the requests for the app itself. */
export type FrontEnd = (server: Server) => Promise<RequestListener>

/** The built app in `folder`, compressed as any web server would send it. */
export const builtApp =
  (folder: string): FrontEnd =>
  async () => {
    const files = new Hono().use(compress()).use(serveStatic({ root: relative(process.cwd(), folder) }))
    return getRequestListener(files.fetch)
  }

/** Lets the page meet the plugins of a phone before the app starts. */
const pretendPhone: Plugin = {
  name: 'pretend-phone',
  transformIndexHtml: () => [
    { tag: 'script', children: readFileSync('backend/phone.js', 'utf8'), injectTo: 'head-prepend' },
  ],
}

/** The app straight from its source; `cacheDir` keeps servers that run side by side apart. */
export const sourceApp =
  (cacheDir: string, reloading: boolean, withPhone = false): FrontEnd =>
  async (server) => {
    const vite = await createViteServer({
      cacheDir,
      plugins: withPhone ? [pretendPhone] : [],
      appType: 'spa',
      server: { middlewareMode: true, hmr: { server }, watch: reloading ? {} : null },
    })
    server.on('close', () => vite.close())
    return vite.middlewares
  }

/** The app and its services behind one address, with services' state of their own. */
export async function serveApp(edition: string, frontEnd: FrontEnd, options?: WorldOptions, port = 0) {
  const services = createServices(options)
  services.app.get('/settings.json', ({ req, json }) => json(sampleSettings(new URL(req.url).origin, edition)))
  // Read at each request, since tests replace `fetch`.
  const answer = getRequestListener((request) => services.app.fetch(request))

  const server = createServer()
  const app = await frontEnd(server)
  server.on('request', (request, response) =>
    /^\/(services\/|settings\.json)/.test(request.url ?? '') ? answer(request, response) : app(request, response),
  )
  const sockets = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, socket, head) => {
    // The source server has a socket of its own on this server.
    if (!request.url?.startsWith('/services/')) return
    const [, host = '', name = ''] = /^\/services\/(\w+)\/socket\/([^/?]+)$/.exec(request.url) ?? []
    const feed = services.world.feeds.get(host)
    if (!feed) return socket.destroy()
    sockets.handleUpgrade(request, socket, head, (listener) => {
      const tell = (message: object) => listener.send(JSON.stringify(message))
      const forget = feed(decodeURIComponent(name), tell, `http://${request.headers.host}/services/${host}`)
      listener.on('close', forget)
    })
  })

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, resolve)
  })
  return {
    services,
    url: `http://localhost:${(server.address() as AddressInfo).port}/`,
    close: () => {
      for (const listener of sockets.clients) listener.terminate()
      server.closeAllConnections()
      server.close()
    },
  }
}
