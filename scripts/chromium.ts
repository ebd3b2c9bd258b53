import { execFileSync, spawnSync } from 'node:child_process'

const find = (command: string, ...args: string[]) =>
  spawnSync(command, args, { encoding: 'utf8' }).stdout?.trim().split('\n')[0] ?? ''

/** The browser of the machine: a test tool's own download is not to be had everywhere. */
export function findChromium() {
  const path = process.env.CHROMIUM || find('which', 'chromium') || find('which', 'google-chrome')
  if (!path) throw new Error('找不到 Chromium：请安装 chromium，或在环境变量 CHROMIUM 中写明其路径')
  return path
}

const packages = [
  {
    name: 'chromium',
    there: () => Boolean(process.env.CHROMIUM || find('which', 'chromium') || find('which', 'google-chrome')),
  },
  { name: 'fonts-wqy-microhei', there: () => Boolean(find('fc-list', ':lang=zh')) },
]

/** Installs what the browser tests need of the machine where that is possible, and else says what to do. */
export function provideBrowser() {
  const missing = packages.filter(({ there }) => !there()).map(({ name }) => name)
  if (!missing.length) return
  if (process.getuid?.() === 0 && find('which', 'apt-get')) {
    console.log(`安装 ${missing.join('、')}…`)
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
    execFileSync('apt-get', ['install', '-y', '-qq', ...missing], { stdio: ['ignore', 'ignore', 'inherit'] })
    return
  }
  throw new Error(`浏览器测试缺少 ${missing.join('、')}：请先安装（Debian：apt-get install ${missing.join(' ')}）`)
}
