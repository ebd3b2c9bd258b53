import { execFileSync, spawnSync } from 'node:child_process'

const find = (command: string, ...args: string[]) =>
  spawnSync(command, args, { encoding: 'utf8' }).stdout?.trim().split('\n')[0] ?? ''

/** The browser without a window opens a page in a tenth of the time. */
const HEADLESS = 'chromium-headless-shell'
const installed = () =>
  process.env.CHROMIUM || [HEADLESS, 'chromium', 'google-chrome'].map((browser) => find('which', browser)).find(Boolean)

/** Finds a browser on this machine, since the test tool can't download its own everywhere. */
export function findChromium() {
  const path = installed()
  if (!path) throw new Error('找不到 Chromium：请安装 chromium，或在环境变量 CHROMIUM 中写明其路径')
  return path
}

const canInstall = () => Boolean(process.getuid?.() === 0 && find('which', 'apt-get'))

const packages = [
  {
    name: HEADLESS,
    there: () => Boolean(process.env.CHROMIUM || (canInstall() ? find('which', HEADLESS) : installed())),
  },
  { name: 'fonts-wqy-microhei', there: () => Boolean(find('fc-list', ':lang=zh')) },
]

/** Installs what the browser tests need, or says what to install. */
export function provideBrowser() {
  const missing = packages.filter(({ there }) => !there()).map(({ name }) => name)
  if (!missing.length) return
  if (canInstall()) {
    console.log(`安装 ${missing.join('、')}…`)
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
    execFileSync('apt-get', ['install', '-y', '-qq', ...missing], { stdio: ['ignore', 'ignore', 'inherit'] })
    return
  }
  throw new Error(`浏览器测试缺少 ${missing.join('、')}：请先安装（Debian：apt-get install ${missing.join(' ')}）`)
}
