/*
 * Checks how the facts of a task and its holes are written, above all where a value is 0, empty,
 * unknown or absent.
 */
import { expect, it } from 'vitest'
import type { TaskHole } from '../api'
import { holeFacts, taskFacts } from './tasks'

// A 0 is missing for a height or a depth, even as the text '0', but a real figure for an angle.
it.each<[string, TaskHole, string]>([
  ['开孔高度(m)', { bottom: 0 }, '---'],
  ['孔深(m)', { holeDistance: '0' }, '---'],
  ['倾角(°)', { holeObliquity: 0 }, '0'],
  ['方位角(°)', { holeAzimuth: '' }, '---'],
  ['作业内容', { processStage: 'DownTube' }, '下管'],
  ['作业内容', { processStage: 'Unknown' }, '---'],
])('writes as %s of %j %s', (label, hole, written) => {
  expect(Object.fromEntries(holeFacts(hole))[label]).toBe(written)
})

it('tells of a task the day and the workers', () => {
  const facts = Object.fromEntries(
    taskFacts({ constructionDate: '2021-03-05 08:00:00', workers: [{ userName: 'A' }, { userName: 'B' }] }),
  )
  expect([facts['施工时间：'], facts['作业人员：']]).toEqual(['2021-03-05', 'A,B'])
  // Null workers give an empty text, not the dashes of the other facts.
  expect(Object.fromEntries(taskFacts({ workers: null }))).toMatchObject({ '施工时间：': '---', '作业人员：': '' })
})
