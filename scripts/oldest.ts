import { execFileSync, spawnSync } from 'node:child_process'
import { chmodSync, cpSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { brotliDecompressSync } from 'node:zlib'

/**
 * Runs browser tests in the oldest web view that the app is made for: every screen of both editions, or those named.
 * The browser and the last test runner that it understands are fetched once, into a folder that git doesn't see.
 */
const FOLDER = '.oldest'
const BROWSER = resolve(FOLDER, 'browser/run')

const START = `#!/bin/sh
here=$(dirname "$0")
export LD_LIBRARY_PATH="$here/lib"
exec "$here/chromium" --no-sandbox --disable-dev-shm-usage "$@"
`

/** Answers where the package's files are. */
function fetchPackage(folder: string, name: string, version: string) {
  mkdirSync(folder, { recursive: true })
  writeFileSync(join(folder, 'package.json'), JSON.stringify({ type: 'module', dependencies: { [name]: version } }))
  const env = { ...process.env, PLAYWRIGHT_SKIP_BROWSER_DOWNLOAD: '1' }
  execFileSync('npm', ['install', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: folder,
    env,
    stdio: 'inherit',
  })
  return join(folder, 'node_modules', name)
}

function change(file: string, from: string | RegExp, to: string) {
  writeFileSync(file, readFileSync(file, 'utf8').replace(from, to))
}

function fetchRunner() {
  fetchPackage(FOLDER, '@playwright/test', '1.63.0')
  // A call that this browser doesn't know, and that no test needs.
  const code = join(FOLDER, 'node_modules/playwright-core/lib/coreBundle.js')
  change(code, /(client\.send\("Input\.setInterceptDrags", \{[^}]*\}\))/g, '$1.catch(() => {})')
}

function fetchBrowser() {
  const folder = join(FOLDER, 'browser')
  const packed = fetchPackage(folder, 'chrome-aws-lambda', '5.4.0')
  const unpack = (name: string) => brotliDecompressSync(readFileSync(join(packed, 'bin', `${name}.br`)))
  writeFileSync(join(folder, 'chromium'), unpack('chromium'))
  // Without its drawing library in that very folder the browser dies now and then.
  mkdirSync(join(folder, 'swiftshader'), { recursive: true })
  execFileSync('tar', ['x', '-C', folder], { input: unpack('aws.tar') })
  execFileSync('tar', ['x', '-C', join(folder, 'swiftshader')], { input: unpack('swiftshader.tar') })
  writeFileSync(BROWSER, START)
  for (const name of ['chromium', 'run']) chmodSync(join(folder, name), 0o755)
}

/** The tests find the old runner beside them, and everything else where the project has it. */
function copyTests() {
  for (const part of ['e2e', 'backend', 'src', 'scripts', 'docs', 'playwright.config.ts', 'tsconfig.json']) {
    rmSync(join(FOLDER, part), { recursive: true, force: true })
    cpSync(part, join(FOLDER, part), { recursive: true })
  }
  // Lists within :not() are younger than this browser.
  change(join(FOLDER, 'e2e/tour.ts'), ':not(.van-toast, #__vconsole)', ':not(.van-toast):not(#__vconsole)')
}

if (!existsSync(BROWSER)) {
  fetchRunner()
  fetchBrowser()
}
copyTests()
const build = resolve(FOLDER, 'build')
execFileSync('npx', ['vite', 'build', '--outDir', build, '--emptyOutDir', '--logLevel', 'error'], { stdio: 'inherit' })

const asked = process.argv.slice(2)
const env = { ...process.env, CHROMIUM: BROWSER, APP_BUILD: build, E2E_OUTPUT: resolve('.run/oldest') }
const runner = resolve(FOLDER, 'node_modules/@playwright/test/cli.js')
const tests = asked.length ? asked : ['tour', '-g', 'opens']
process.exitCode = spawnSync('node', [runner, 'test', ...tests], { cwd: FOLDER, env, stdio: 'inherit' }).status ?? 1
