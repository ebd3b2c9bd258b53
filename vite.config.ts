import { cpSync, existsSync, readdirSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { VantResolver } from 'unplugin-vue-components/resolvers'
import components from 'unplugin-vue-components/vite'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { trustOwnScript } from './scripts/pagePolicy.ts'

const kit = fileURLToPath(new URL('./node_modules/vant/es', import.meta.url))
const kitStyles = readdirSync(kit)
  .filter((control) => existsSync(`${kit}/${control}/style/index.mjs`))
  .map((control) => `vant/es/${control}/style/index`)

/** A web view always has XMLHttpRequest: the client's other way to send would only make every start heavier. */
const withoutFetchAdapter: Plugin = {
  name: 'without-fetch-adapter',
  apply: 'build',
  load: (id) => (id.endsWith('axios/lib/adapters/fetch.js') ? 'export const getFetch = () => undefined' : undefined),
}

/** What documents leave to their viewer: without these, Chinese text, symbols or scans stay blank. */
const pdfFolders = ['cmaps', 'standard_fonts', 'wasm']
const pdfFiles: Plugin = {
  name: 'pdf-files',
  configureServer({ middlewares }) {
    const asked = new RegExp(`^/static/(?=(${pdfFolders.join('|')})/)`)
    middlewares.use((request, _, next) => {
      request.url = request.url?.replace(asked, '/node_modules/pdfjs-dist/')
      next()
    })
  },
  writeBundle({ dir }) {
    for (const folder of pdfFolders)
      cpSync(`node_modules/pdfjs-dist/${folder}`, `${dir}/static/${folder}`, { recursive: true })
  },
}

export default defineConfig({
  base: './',
  // A screen writes `<van-cell>` or `<vx-icon>`, and each tag becomes an import of just that component. The types of the
  // tags stand in src/components/tags.d.ts.
  plugins: [
    vue(),
    components({ dirs: ['src/components'], dts: false, resolvers: [VantResolver()] }),
    withoutFetchAdapter,
    pdfFiles,
    trustOwnScript,
  ],
  resolve: {
    alias: {
      '@': fileURLToPath(new URL('./src', import.meta.url)),
      // The original can't draw inside a module.
      'heatmap.js': '@mars3d/heatmap.js',
    },
  },
  // Found one by one as screens open, each of these would reload the page under the user's hands.
  optimizeDeps: {
    include: [
      'vant/es',
      ...kitStyles,
      '@lucide/vue',
      'dompurify',
      'leaflet',
      'echarts/core',
      'echarts/charts',
      'echarts/components',
      'echarts/renderers',
      'three',
      'three/addons/controls/TrackballControls.js',
      'hls.js',
      'pdfjs-dist/legacy/build/pdf.mjs',
      'pdfjs-dist/legacy/build/pdf.worker.mjs',
      'core-js/stable/array/at',
      'core-js/stable/array/find-last',
      'core-js/stable/structured-clone',
      'core-js/stable/typed-array/at',
    ],
  },
  build: {
    target: 'chrome87',
    reportCompressedSize: false,
    // All code of the first screen comes in one piece: a phone's network pays more for a request than for bytes.
    rolldownOptions: { output: { codeSplitting: { groups: [{ name: 'start', tags: ['$initial'] }] } } },
  },
  test: {
    environment: 'happy-dom',
    include: ['src/**/*.test.ts', 'backend/**/*.test.ts'],
    restoreMocks: true,
    silent: 'passed-only',
    setupFiles: ['src/testing/setup.ts'],
    // A mine's phone lives by Beijing's clock, whose day begins while a server elsewhere still has the day before.
    env: { TZ: 'Asia/Shanghai' },
    testTimeout: 20_000,
    // A busy machine may take seconds for what a test waits for.
    expect: { poll: { timeout: 10_000 } },
    hookTimeout: 60_000,
    // The UI kit imports its styles, which only the bundler can read.
    server: { deps: { inline: ['vant'] } },
  },
})
