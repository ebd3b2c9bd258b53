import { spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { provideBrowser } from './chromium'

// Several people test in one folder at the same time: what a run writes is its own.
const folder = mkdtempSync(join(tmpdir(), 'test-'))
const build = join(folder, 'build')
const env = { ...process.env, FORCE_COLOR: '0', APP_BUILD: build, E2E_OUTPUT: join(folder, 'e2e') }

/** Runs one step and prints what it said once it has ended, so that steps side by side stay readable. */
function run(name: string, command: string): Promise<{ name: string; passed: boolean }> {
  const start = Date.now()
  const child = spawn('npx', command.split(' '), { env })
  let output = ''
  child.stdout.on('data', (text) => (output += text))
  child.stderr.on('data', (text) => (output += text))
  return new Promise((resolve) => {
    child.on('close', (code) => {
      console.log(`\n── ${name}：${code === 0 ? '通过' : '失败'}（${((Date.now() - start) / 1000).toFixed(0)} 秒）`)
      console.log(output.trim())
      resolve({ name, passed: code === 0 })
    })
  })
}

async function browserTests() {
  const built = await run('构建', `vite build --outDir ${build} --emptyOutDir --logLevel error`)
  return built.passed ? [built, await run('浏览器测试', 'playwright test')] : [built]
}

provideBrowser()

const outcomes = (
  await Promise.all([
    run('规范检查', 'biome ci --colors=off --error-on-warnings'),
    run('类型检查', 'vue-tsc'),
    run('单元测试', 'vitest run'),
    browserTests(),
  ])
).flat()
rmSync(folder, { recursive: true, force: true })

const failed = outcomes.filter(({ passed }) => !passed).map(({ name }) => name)
console.log(failed.length ? `\n失败：${failed.join('、')}` : '\n全部通过')
process.exit(failed.length ? 1 : 0)
