/*
 * Compares names written in the sources with what they refer to: modules with the sample
 * deployments, paths and route names with the registered routes, icons with the drawn ones. The
 * sources are read once as text and searched by patterns, so a name put together at run time goes
 * unnoticed. Each check collects what is missing and expects an empty list, so a failure shows the
 * names themselves.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import { icons } from '@/components/kit/icons'
import { enabledModules } from '../../backend/enabledModules'
import { samples } from '../../backend/services'
import account from './account'
import { bundles } from './catalogue'

/**
 * Lines that hold nothing but a comment are emptied, so a name mentioned only there doesn't count.
 * The folders are relative, so the tests have to run from the project's root.
 */
const texts = ['src', 'backend']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)))
  // Paths in `src/core/` belong to outside services.
  .filter((file) => /\.(ts|vue)$/.test(file) && !file.endsWith('.test.ts') && !file.startsWith('src/core/'))
  .map((file) => readFileSync(file, 'utf8').replace(/^\s*(\/\/|\/?\*).*$/gm, ''))

/**
 * Returns the first group of each match, without repeats. The pattern needs the `g` flag, or
 * `matchAll` throws.
 */
const found = (pattern: RegExp) => [
  ...new Set(texts.flatMap((text) => [...text.matchAll(pattern)].map(([, name = '']) => name))),
]

const modules = [account, ...bundles.flatMap((bundle) => bundle.modules)]
const routes = modules.flatMap(({ routerConfigs }) => routerConfigs)

it('has every module enabled in a sample deployment of its edition', () => {
  const missing = bundles.flatMap((bundle) => {
    // A bundle without an entry of its own is measured against the modules of all deployments
    // together.
    const enabled = enabledModules[bundle.packageName] ?? Object.values(enabledModules).flat()
    return bundle.modules.filter(({ moduleKey }) => !enabled.includes(moduleKey)).map(({ name }) => name)
  })
  expect(missing).toEqual([])
})

it('leads only to screens that exist', () => {
  const known = routes.map(({ path }) => path)
  const isService = (path: string) => texts.some((text) => text.includes(`GET ${path}'`))
  // A screen's path stands alone in its quotes, with a query at most; that of a service follows its method or `path`.
  const named = found(/(?<=[\s(=])['"`](\/[a-zA-Z][\w/-]*\w)(?:\?[^'"`]*)?['"`](?!:)/g).filter(
    (path) => !isService(path),
  )
  const missing = (paths: string[]) => paths.filter((path) => !known.includes(path))
  expect(missing([...named, ...Object.keys(samples)])).toEqual([])
})

it('knows every route that an entry names', () => {
  const names = routes.map(({ name }) => name)
  const entries = modules.flatMap((module) => [...module.launcherConfigs, ...module.launcherUserTabConfigs])
  // Entries without a `routerName` give an empty list, which `flatMap` drops, so those that name a
  // path instead aren't reported.
  const named = entries.flatMap(({ routerName }) => routerName ?? [])
  expect(named.filter((name) => !names.includes(name))).toEqual([])
})

it('shows only icons that are drawn', () => {
  // Tab bars take theirs from the UI kit.
  const kit = readFileSync('node_modules/vant/es/icon/index.css', 'utf8')
  // The closing colon demands the whole name: 'arrow' isn't satisfied by `.van-icon-arrow-left:`.
  const drawn = (icon: string) => icon in icons || kit.includes(`.van-icon-${icon}:`)
  expect(found(/\b(?:icon|taskIcon): '([\w-]+)'/g).filter((icon) => !drawn(icon))).toEqual([])
  expect(found(/<vx-icon[^>]*?\sname="([^"]+)"/g).filter((icon) => !(icon in icons))).toEqual([])
})
