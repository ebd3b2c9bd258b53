import { spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { availableParallelism, tmpdir } from 'node:os'
import { join } from 'node:path'
import { provideBrowser } from './chromium'

// Each run has a folder of its own, so that several can run at the same time.
const folder = mkdtempSync(join(tmpdir(), 'test-'))
const build = join(folder, 'build')
const env = { ...process.env, FORCE_COLOR: '0', APP_BUILD: build, E2E_OUTPUT: join(folder, 'e2e') }

const failed = new Map<string, string>()
/** How many lines of a failure are repeated at the end, where everybody looks first. */
const LAST_LINES = 80

/** Runs one step and prints what it said once it has ended, so that steps side by side stay readable. */
async function run(name: string, command: string) {
  const start = Date.now()
  const child = spawn('npx', command.split(' '), { env })
  let output = ''
  child.stdout.on('data', (text) => (output += text))
  child.stderr.on('data', (text) => (output += text))
  const code = await new Promise((resolve) => child.on('close', resolve))
  console.log(`\n── ${name}：${code === 0 ? '通过' : '失败'}（${((Date.now() - start) / 1000).toFixed(0)} 秒）`)
  console.log(output.trim())
  if (code !== 0) failed.set(name, output.trim())
}

provideBrowser()

// What is quick comes first. The browser tests take most of the time, and all cores: beside them everything else would
// take several times as long.
await run('规范检查', 'biome ci --colors=off --error-on-warnings')
await Promise.all([
  run('类型检查', 'vue-tsc'),
  run('构建', `vite build --bypass-lock --outDir ${build} --emptyOutDir --logLevel error`),
  run('单元测试', `vitest run --maxWorkers=${availableParallelism()}`),
])
if (!failed.has('构建')) await run('浏览器测试', 'playwright test')
rmSync(folder, { recursive: true, force: true })

for (const [name, output] of failed) console.log(`\n── ${name}\n${output.split('\n').slice(-LAST_LINES).join('\n')}`)
console.log(failed.size ? `\n失败：${[...failed.keys()].join('、')}` : '\n全部通过')
process.exit(failed.size ? 1 : 0)
