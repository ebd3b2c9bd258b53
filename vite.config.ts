import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { VantResolver } from 'unplugin-vue-components/resolvers'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  base: './',
  // A screen writes `<van-cell>` or `<vx-icon>`, and each tag becomes an import of just that component. The types of the
  // tags stand in src/components/tags.d.ts.
  plugins: [vue(), components({ dirs: ['src/components'], dts: false, resolvers: [VantResolver()] })],
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  build: { target: 'chrome87', reportCompressedSize: false },
  test: {
    environment: 'happy-dom',
    include: ['src/**/*.test.ts', 'backend/**/*.test.ts'],
    restoreMocks: true,
    silent: 'passed-only',
    // The UI kit imports its styles, which only the bundler can read.
    server: { deps: { inline: ['vant'] } },
  },
})
