import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'

const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .map((file) => join('src', file))
  .filter((file) => /\.(ts|vue)$/.test(file) && !/\.(test|d)\.ts$/.test(file))

/** Start-up and the list of modules bring everything together, and may reach everywhere. */
const REACHES_ALL = /^src\/(main\.ts|start\/|testing\/|modules\/catalogue\.ts)/

const importsOf = (file: string) =>
  [...readFileSync(file, 'utf8').matchAll(/(?:\bfrom|\bimport)\s*\(?\s*['"]((?:@\/|\.)[^'"?]*)/g)].map(
    ([, path = '']) => (path.startsWith('@/') ? join('src', path.slice(2)) : join(dirname(file), path)),
  )

/** The module's folder, or else the folder that the modules of a field share. */
function roomOf(path: string) {
  const [, , field = '', side = ''] = path.split('/')
  return existsSync(`src/modules/${field}/module.ts`) ? field : `${field}/${side}`
}
const isShared = (room: string) => room.endsWith('/shared')
const fieldOf = (room: string) => room.split('/')[0]

function mayImport(from: string, to: string) {
  if (!to.startsWith('src/modules/') || REACHES_ALL.test(from)) return true
  if (!from.startsWith('src/modules/')) return false
  const [own, other] = [roomOf(from), roomOf(to)]
  if (own === other) return true
  if (isShared(other)) return fieldOf(own) === fieldOf(other)
  return /\/(module|store)(\.ts)?$/.test(to)
}

it('imports nothing of another module but who it is and what it keeps', () => {
  const strays = files.flatMap((file) =>
    importsOf(file)
      .filter((to) => !mayImport(file, to))
      .map((to) => `${file} → ${to}`),
  )
  expect(strays).toEqual([])
})

it('has a module, or what a field shares, in every folder below a field', () => {
  const rooms = new Set(
    files.filter((file) => /^src\/modules\/\w+\/\w/.test(file) && !/^src\/modules\/[^/]+$/.test(file)).map(roomOf),
  )
  const unknown = [...rooms].filter((room) => !isShared(room) && !existsSync(`src/modules/${room}/module.ts`))
  expect(unknown).toEqual([])
})

it('names the drafts of a form so that none of another field opens there', () => {
  const drafts = files.flatMap((file) =>
    [...readFileSync(file, 'utf8').matchAll(/useUnsaved\([^,]+, '([^']+)'/g)].map(
      ([, kind]) => `${kind} ← ${fieldOf(roomOf(file))}`,
    ),
  )
  const kinds = [...new Set(drafts)].map((draft) => draft.split(' ← ')[0])
  expect(kinds.filter((kind, place) => kinds.indexOf(kind) < place)).toEqual([])
})
