/*
 * Serves one edition of the app together with its backend and prints the address and some accounts
 * to sign in with. The options are checked before a temporary folder is made, which serves as
 * cache until the process ends.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { approvalPasswordOf } from '../backend/modules/waterExploration/approvals'
import { serveApp, sourceApp } from '../backend/serve'
import { mines, PASSWORD, type Person, people, serviceFirm } from '../backend/world'

const editions = ['mine', 'center', 'tsz']
const { values } = parseArgs({
  options: {
    edition: { type: 'string', default: 'mine' },
    port: { type: 'string', default: '5173' },
    people: { type: 'string' },
    shell: { type: 'boolean', default: false },
  },
})
const { edition, port, people: size, shell } = values
if (!editions.includes(edition)) throw new Error(`--edition 应为 ${editions.join('、')} 之一，而不是 ${edition}`)

const cache = mkdtempSync(join(tmpdir(), 'app-'))
process.on('exit', () => rmSync(cache, { recursive: true, force: true }))
// A signal would end the process without its `exit` event, and the cache would stay behind.
process.on('SIGINT', () => process.exit())
process.on('SIGTERM', () => process.exit())

const world = { tell: console.log, people: size ? Number(size) : undefined }
const serve = (on: number) => serveApp(edition, sourceApp(cache, true, shell), world, on)
/**
 * If the wanted port can't be had, port 0 lets the system choose a free one, so the printed
 * address comes from the server.
 */
const { url } = await serve(Number(port)).catch(() => serve(0))

const isOfMine = ({ org }: Person) => mines.some(({ code }) => code === org)
/**
 * The center gets the people who belong to no mine, both other editions those who do.
 */
const users = people.filter((person) => isOfMine(person) === (edition !== 'center'))
/** The first three, and those of the firm that has work of its own. */
const accounts = users.filter(({ org }, place) => place < 3 || org === serviceFirm.code)
function lineOf({ phone, name, duty }: Person) {
  const password = approvalPasswordOf(name)
  return `    ${phone}  ${name}（${duty}）${password && `，探水和瓦斯抽采的审批密码为 ${password}`}`
}
console.log(`
  应用地址：${url}
  登录账号（密码均为 ${PASSWORD}）：
${accounts.map(lineOf).join('\n')}
`)
