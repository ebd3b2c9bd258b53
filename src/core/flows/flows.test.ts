/*
 * Checks how flows are saved, deleted, listed, read and shown. Most tests replace fetch and
 * compare the fields that were asked, the messages told and the reloads. The dialog and the reload
 * are replaced before each test, so nothing waits for a user or leaves the page. The last test
 * replaces the blocking read instead and looks at the layers on a real Leaflet map.
 */
import L from 'leaflet'
import { beforeEach, expect, test, vi } from 'vitest'
import * as dialog from '@/common/dialog'
import { setCurrentMap } from '../currentMap'
import * as reads from '../reads'
import { deleteCoalFlow, drawAndSaveWind, getCoalIdList, getWindIdList } from './changeFlows'
import { getMineWindOrCoalFlow } from './service'
import { addWindOrCoalFlow } from './showFlows'

const BASE = 'https://flows.test'

let tell: ReturnType<typeof vi.spyOn>
let reload: ReturnType<typeof vi.spyOn>
beforeEach(() => {
  tell = vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  reload = vi.spyOn(window.location, 'reload').mockReturnValue()
})

/**
 * Makes a new Response for each call, because a body can be read only once.
 */
const serviceAnswers = (text: string, status = 200) =>
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(text, { status }))

/**
 * Takes the decoded fields back out of each address, in the order in which they were sent.
 */
const asked = (fetch: ReturnType<typeof serviceAnswers>) =>
  fetch.mock.calls.map(([url]) => [...new URL(String(url)).searchParams.entries()])

test('a name of 33 characters is asked for again, and the flow saved under the shorter one', async () => {
  const fetch = serviceAnswers('1')
  const askText = vi
    .spyOn(dialog, 'askText')
    .mockResolvedValueOnce('风'.repeat(33))
    .mockResolvedValueOnce('风'.repeat(32))
  await drawAndSaveWind(
    'M&1',
    L.polyline([
      [37.6, 112.5],
      [37.7, 112.6],
    ]),
    BASE,
  )
  expect(askText.mock.calls).toEqual([
    ['请输入风流名称', '比如运输大巷01(长度不超过32个字符)'],
    ['请输入风流名称', '风'.repeat(33)],
  ])
  expect(tell.mock.calls).toEqual([['名称超过32个字符！请重新输入！'], ['风流保存成功！']])
  expect(reload).toHaveBeenCalledOnce()
  // Leaflet takes the latitude first and GeoJSON the longitude, so [37.6, 112.5] is sent as
  // [112.5,37.6].
  const coods = `{"type":"FeatureCollection","features":[{"type":"Feature","id":"${'风'.repeat(32)}","properties":{"Val_flag":"0"},"geometry":{"type":"LineString","coordinates":[[112.5,37.6],[112.6,37.7]]},"crs":{"type":"OGC","properties":{"urn":"urn:ogc:def:crs:OGC:1.3:CRS84"}}}]}`
  expect(asked(fetch)).toEqual([
    [
      ['rtype', 'Wind'],
      ['operationflag', 'insert'],
      ['mineid', 'M&1'],
      ['coods', coods],
      ['rnd', expect.any(String)],
    ],
  ])
})

// Only a number above 0 under a good status is a success: "<html>" is no number, and status 500
// fails although its text is 1.
test.each([
  ['1', 200, [['煤流删除成功！']], 1],
  ['0', 200, [['煤流删除失败！']], 0],
  ['<html>', 200, [['煤流删除失败！']], 0],
  ['1', 500, [['煤流删除失败！']], 0],
])('a deletion answered with %s (%i) tells %j', async (text, status, told, reloads) => {
  const fetch = serviceAnswers(text, status)
  await deleteCoalFlow('运输大巷01', BASE, 'M1')
  // The fifth field, rnd, is random and therefore left out.
  expect(asked(fetch)[0]?.slice(0, 4)).toEqual(
    Object.entries({ rtype: 'Coal', operationflag: 'delete', mineid: 'M1', coods: '["运输大巷01"]' }),
  )
  expect(tell.mock.calls).toEqual(told)
  expect(reload).toHaveBeenCalledTimes(reloads)
})

test('nothing is saved without a name', async () => {
  const fetch = serviceAnswers('1')
  vi.spyOn(dialog, 'askText').mockResolvedValue(undefined)
  await drawAndSaveWind('M1', L.polyline([]), BASE)
  expect(fetch).not.toHaveBeenCalled()
})

test('the list names each flow as it is, and deletes the one that is tapped', async () => {
  document.body.innerHTML = '<div id="test">旧</div>'
  const fetch = serviceAnswers('{"<b>甲</b>":[],"乙":[]}')
  let answerLate = (_answer: Response) => {}
  const late = new Promise<Response>((resolve) => {
    answerLate = resolve
  })
  // Holds back the first request, which is the wind list's; later ones get the usual answer.
  fetch.mockReturnValueOnce(late)
  const former = getWindIdList(`${BASE}/set`, BASE, 'M2')
  await getCoalIdList(`${BASE}/set`, BASE, 'M1')
  // The wind answer comes when the coal list already stands, and must not replace it.
  answerLate(new Response('{"丙":[]}'))
  await former
  const rows = [...document.querySelectorAll('#test tr')].map((row) =>
    [...row.children].map((cell) => cell.textContent),
  )
  expect(rows).toEqual([
    ['名称', '操作'],
    ['<b>甲</b>', '删除'],
    ['乙', '删除'],
  ])
  // The heading row has no link, so index 1 belongs to the second flow.
  document.querySelectorAll<HTMLElement>('#test a')[1]?.click()
  // Requests 0 and 1 fetched the two lists, which makes the deletion number 2. The click does not
  // hand out its promise, hence the waiting.
  await vi.waitFor(() => expect(asked(fetch)[2]).toContainEqual(['coods', '["乙"]']))
})

test('a set is read at once, and shown with an arrow on each segment', () => {
  const set = {
    '甲<i>': [
      [112.5, 37.6],
      [112.6, 37.6],
      [112.6, 37.7],
    ] as [number, number][],
  }
  // The flag 0 reads the coal set, and true reads undefined, which becomes null. The flag 2 is
  // turned away before any read, so two prepared answers are enough.
  const read = vi.spyOn(reads, 'readJsonAtOnce').mockReturnValueOnce(set).mockReturnValueOnce(undefined)
  expect([
    getMineWindOrCoalFlow(0, 'M1', BASE),
    getMineWindOrCoalFlow(true, 'M1', BASE),
    getMineWindOrCoalFlow(2, 'M1', BASE),
  ]).toEqual([set, null, null])
  expect(read.mock.calls[0]).toEqual([
    `${BASE}/json/getCoalEdit.aspx?rtype=Coal&operationflag=read&mineid=M1&rnd=0.232432424&coods=`,
  ])

  const map = L.map(document.createElement('div'), { renderer: L.svg() }).setView([37.6, 112.5], 9)
  setCurrentMap(map)
  // Undefined picks the defaults, here the colour and arrow of coal. The height 20 comes before
  // the width 30, while iconSize has the width first.
  addWindOrCoalFlow(0, undefined, undefined, undefined, undefined, 20, 30, set)
  const lines: L.Polyline[] = []
  const arrows: L.Marker[] = []
  map.eachLayer((layer) => {
    if (layer instanceof L.Polyline) lines.push(layer)
    if (layer instanceof L.Marker) arrows.push(layer)
  })
  expect(lines.map((line) => [line.options.color, line.getTooltip()?.getContent()])).toEqual([
    ['#cb4101', '甲&lt;i&gt;'],
  ])
  // Three points make two segments, hence two arrows.
  expect(arrows.map(({ options }) => options.icon?.options)).toEqual(
    Array(2).fill(expect.objectContaining({ iconUrl: './img/arrow_black.png', iconSize: [30, 20] })),
  )
  // The pairs were swapped in the caller's own set. Showing the same set again would swap them
  // back.
  expect(set['甲<i>']).toEqual([
    [37.6, 112.5],
    [37.6, 112.6],
    [37.7, 112.6],
  ])
  map.remove()
})
