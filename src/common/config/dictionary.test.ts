/*
 * Runs dictionary loaders against a module's local document and reads the result back through the
 * module handle. The loaders get their trees from plain async functions, so no service is
 * involved. All tests write to the same document, which is emptied before each one; within a test,
 * successive loads show what is merged, replaced or kept.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { dbLocal } from '../storage/moduleDb'
import { dictLoader } from './dictionary'
import { moduleHandle } from './module'

const DOC = moduleHandle('档案', 'DOC')

/**
 * Top ids are numbers and child ids are text, as services differ in this; the second node has an
 * empty child list.
 */
const tree = [
  {
    id: 1,
    text: '矿井类型',
    children: [
      { id: '1-1', text: '井工' },
      { id: '1-2', text: '露天' },
    ],
  },
  { id: 2, text: '瓦斯等级', children: [] },
]

beforeEach(() => dbLocal(DOC).dbClear())

it('keeps every level under its own key, with the children linked to the top', async () => {
  await dictLoader('kinds', async () => tree)(DOC)
  expect(DOC.getDict('kinds')).toMatchObject([{ id: 1, children: [{ label: '井工' }, { label: '露天' }] }, { id: 2 }])
  // The children of node 1 form a list of their own, found under that node's id as text.
  expect(DOC.getDict('1')).toEqual([
    { id: '1-1', value: '1-1', text: '井工', label: '井工' },
    { id: '1-2', value: '1-2', text: '露天', label: '露天' },
  ])
  // The stored id is the number 2; comparing both as text makes '2' match.
  expect(DOC.getDictLabel('kinds', '2')).toBe('瓦斯等级')
  expect(DOC.getDictLabel('kinds', 3)).toBe('')
})

it('takes the top level of an unnamed dictionary as names only, and keeps what other loads brought', async () => {
  await dictLoader('kinds', async () => tree)(DOC)
  await dictLoader('', async () => [{ id: 'region', text: '区域', children: [{ id: 'a', text: '青石县' }] }])(DOC)
  // An empty key is filed as `DEFAULT` and removed before saving, so the lookup finds no list and
  // answers with an empty one.
  expect(DOC.getDict('DEFAULT')).toEqual([])
  expect(DOC.getDictLabel('region', 'a')).toBe('青石县')
  // The second load merged its lists into the document instead of replacing it.
  expect(DOC.getDict('kinds')).toHaveLength(2)
})

it('reads nodes of another shape', async () => {
  const load = async () => [{ code: 'K1', name: '主井', below: [{ code: 'K2', name: '副井' }] }]
  type Shaft = { code: string; name: string; below?: Shaft[] }
  // These nodes have no `id`, `text` or `children`, so all three reader functions are replaced.
  await dictLoader<Shaft>('shafts', load, {
    keyOf: ({ code }) => code,
    itemOf: ({ code, name }) => ({ id: code, value: code, text: name, label: name }),
    childrenOf: ({ below }) => below,
  })(DOC)
  expect(DOC.getDictLabel('K1', 'K2')).toBe('副井')
})

it('stays finite over a tree that names an ancestor again', async () => {
  // The path runs a, b, a: linking must stop at the second `a`, or it would go round forever.
  const loop = [{ id: 'a', text: 'A', children: [{ id: 'b', text: 'B', children: [{ id: 'a', text: 'A' }] }] }]
  await dictLoader('loop', async () => loop)(DOC)
  expect(DOC.getDict('loop')).toMatchObject([{ id: 'a', children: [{ id: 'b', children: [{ id: 'a' }] }] }])
})

it('is empty when the service has none', async () => {
  await dictLoader('kinds', async () => tree)(DOC)
  // Null is read as an empty tree, which overwrites the two entries loaded before.
  await dictLoader('kinds', async () => null)(DOC)
  expect(DOC.getDict('kinds')).toEqual([])
})

it('keeps the old lists when a load fails', async () => {
  // The loader logs the cause before it throws; this keeps the test output quiet.
  vi.spyOn(console, 'error').mockReturnValue()
  await dictLoader('kinds', async () => tree)(DOC)
  await expect(dictLoader('kinds', () => Promise.reject(new Error('offline')))(DOC)).rejects.toThrow(
    'DOC加载字典[kinds]失败',
  )
  // The loader throws before it writes, so both entries are still there.
  expect(DOC.getDict('kinds')).toHaveLength(2)
})
