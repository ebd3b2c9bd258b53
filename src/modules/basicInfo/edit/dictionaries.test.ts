/*
 * Checks how the lists of the edit forms are built from two trees, what remains of them after a
 * failure, and when they are stored. The three api calls are replaced by `serve`, whose answers
 * hold until it is called again. Before each test the user signs in and a full load runs, so each
 * starts with complete lists. The tests depend on that, as the lists and the mark for missing ones
 * outlive a single load.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import { mineBasicInfoEditApi } from './api'
import { askForMissing, getMbiDict, loadMbiDict } from './dictionaries'

beforeAll(() => startForTest())

/**
 * Each code with entries below it becomes the key of a list. 'B' has none, so asking for it gives
 * an empty list.
 */
const TREE = [
  {
    dictCode: 'COAL_CLASS',
    dictName: '煤矿分类',
    children: [
      { dictCode: 'A', dictName: '井工', children: [{ dictCode: 'A1', dictName: '斜井' }] },
      { dictCode: 'B', dictName: '露天', children: null },
    ],
  },
  { dictCode: 'BRANCH', dictName: '监察机构', children: [{ dictCode: '530000', dictName: '云岭局' }] },
]
const AREAS = [
  { id: 100000, name: '中国', children: [{ id: 530000, name: '云岭省', children: [{ id: 530900, name: '安川市' }] }] },
]
const answers = (code: unknown, data: unknown, msg = '') => Promise.resolve({ data: { code, data, msg } }) as never
/**
 * The tree answers with the number 0 and the regions with the text '0'. Both have to count as
 * success.
 */
function serve(tree: unknown = answers(0, TREE), regions: unknown = answers('0', AREAS)) {
  vi.spyOn(mineBasicInfoEditApi, 'dictionaries').mockReturnValue(tree as never)
  vi.spyOn(mineBasicInfoEditApi, 'regions').mockReturnValue(regions as never)
  vi.spyOn(mineBasicInfoEditApi, 'parents').mockResolvedValue([{ csOrgCode: 'Q1', csEnterpriseName: '安川煤业' }])
}
const labels = (key: string) => getMbiDict(key).map(({ label }) => label)

beforeEach(async () => {
  await signInForTest()
  serve()
  await loadMbiDict()
})

it('keeps each list under its own code, with all that lies below its entries', () => {
  expect(labels('COAL_CLASS')).toEqual(['井工', '露天'])
  // 'ROOT' holds the top entries, so this path leads from 'COAL_CLASS' over 'A' to 'A1'.
  expect(getMbiDict('ROOT')[0]?.children?.[0]?.children?.[0]).toMatchObject({ id: 'A1', value: 'A1', label: '斜井' })
  expect(getMbiDict('100000')[0]?.children?.[0]?.label).toBe('安川市')
  expect(getMbiDict('BRANCH')[0]).not.toHaveProperty('children')
  expect(labels('YES_NO')).toEqual(['是', '否'])
  expect(labels('ENTERPRISE')).toEqual(['安川煤业'])
  expect(getMbiDict('B')).toEqual([])
})

it('loses the lists of a refusal alone, and none to a lost answer', async () => {
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  // One lost request rejects the whole load before anything is kept, so the lists of `beforeEach`
  // remain.
  serve(answers(0, TREE), Promise.reject(new Error()))
  await expect(loadMbiDict()).rejects.toThrow()
  expect(labels('100000')).toEqual(['云岭省'])
  serve(answers(0, []))
  // The failed load has marked the lists as missing. Otherwise this call would send nothing.
  askForMissing()
  await vi.waitFor(() => expect(labels('COAL_CLASS')).toEqual([]))

  // The refused tree takes its lists and 'YES_NO' with it. The regions were answered and stay.
  serve(answers(1, null, '维护中'))
  await loadMbiDict()
  expect(fail).toHaveBeenCalledWith('加载字典失败：维护中')
  expect([labels('COAL_CLASS'), labels('YES_NO'), labels('100000')]).toEqual([[], [], ['云岭省']])
  serve()
  askForMissing()
  // `askForMissing` returns no promise, so the test has to wait for the lists themselves.
  await vi.waitFor(() => expect(labels('COAL_CLASS')).toEqual(['井工', '露天']))
})

it('is there at the next start, but not for the next user', async () => {
  const leaveApp = () => document.dispatchEvent(new Event('pause'))
  const stored = () => JSON.parse(localStorage.getItem('MBI_DICT') ?? '{}').COAL_CLASS?.length
  // Loading alone doesn't write to the storage. This event does, and the two entries of
  // 'COAL_CLASS' are then found there.
  leaveApp()
  expect(stored()).toBe(2)
  // The first pause used up its listener. Loading again registers a new one, so the pause after
  // the logout really tests that lists no longer held aren't written.
  await loadMbiDict()
  await useAuthorization().signOut()
  leaveApp()
  expect([labels('COAL_CLASS'), stored()]).toEqual([[], undefined])
})
