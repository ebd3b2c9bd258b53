/*
 * Saves, deletes and lists the flows of a mine through one web service, for air and coal alike.
 * The factories saver, deleter and lister each take a kind, and the exports at the end bind them
 * to wind or coal. Saving and deleting both end in change, which tells the outcome and reloads the
 * page on success. The links in a list run the same deletion.
 */
import type L from 'leaflet'
import { askText, tell } from '@/common/dialog'
import { readJson, readText } from '../reads'
import { coal, type FlowKind, type FlowSet, wind } from './kinds'
import { flowAddress } from './service'

const LONGEST_NAME = 32
const changes = { insert: '保存', delete: '删除' }

async function change(
  { type, word }: FlowKind,
  operationflag: keyof typeof changes,
  baseUrl: string,
  mineid: string,
  content: unknown,
) {
  // The random field makes the addresses differ, so that a cached answer does not stand in for a
  // change.
  const fields = { rtype: type, operationflag, mineid, coods: JSON.stringify(content), rnd: String(Math.random()) }
  // A failed read ends as a told failure instead of a rejection. Text such as "<html>" becomes
  // NaN, which is not above 0 either.
  const answer = await readText(flowAddress(baseUrl, fields)).catch(() => '')
  const done = Number(answer) > 0
  await tell(`${word}${changes[operationflag]}${done ? '成功' : '失败'}！`)
  if (done) window.location.reload()
}

async function askName(word: string) {
  let name = await askText(`请输入${word}名称`, '比如运输大巷01(长度不超过32个字符)')
  while (name && name.length > LONGEST_NAME) {
    await tell(`名称超过${LONGEST_NAME}个字符！请重新输入！`)
    name = await askText(`请输入${word}名称`, name)
  }
  return name
}

const collectionOf = (id: string, line: L.Polyline) => ({
  type: 'FeatureCollection',
  features: [
    {
      type: 'Feature',
      id,
      properties: { Val_flag: '0' },
      geometry: { type: 'LineString', coordinates: line.toGeoJSON().geometry.coordinates },
      crs: { type: 'OGC', properties: { urn: 'urn:ogc:def:crs:OGC:1.3:CRS84' } },
    },
  ],
})

const saver = (kind: FlowKind) => async (mineid: string, line: L.Polyline, baseUrl: string) => {
  const name = await askName(kind.word)
  // Undefined means that no name was given, so nothing is sent.
  if (name !== undefined) await change(kind, 'insert', baseUrl, mineid, collectionOf(name, line))
}

const deleter = (kind: FlowKind) => (name: string, baseUrl: string, mineid: string) =>
  change(kind, 'delete', baseUrl, mineid, [name])

function cell(tag: 'th' | 'td', content: string | Node) {
  const element = document.createElement(tag)
  // A string is appended as text, so markup in a flow's name shows as it is written.
  element.append(content)
  return element
}

function deletingLink(remove: () => void) {
  const link = document.createElement('a')
  link.href = '#'
  link.textContent = '删除'
  link.onclick = (event) => {
    // Otherwise the link would also change the page's address to "#".
    event.preventDefault()
    remove()
  }
  return link
}

/**
 * Shared by both kinds: a wind list that is still waiting gives way to a coal list asked for after
 * it.
 */
let lists = 0

/** All lists use the same place on the page, so only the one that was asked for last may be shown. */
const lister = (kind: FlowKind) => async (url: string, baseUrl: string, mineid: string) => {
  lists += 1
  const asked = lists
  // An answer of null leaves a table with its heading alone.
  const names = Object.keys((await readJson<FlowSet | null>(url)) ?? {})
  if (asked !== lists) return
  const table = document.createElement('table')
  table.insertRow().append(cell('th', '名称'), cell('th', '操作'))
  for (const name of names) {
    const link = deletingLink(() => deleter(kind)(name, baseUrl, mineid))
    table.insertRow().append(cell('td', name), cell('td', link))
  }
  document.getElementById('test')?.replaceChildren(table)
}

export const drawAndSaveWind = saver(wind)
export const drawAndSaveCoal = saver(coal)
export const deleteWindFlow = deleter(wind)
export const deleteCoalFlow = deleter(coal)
export const getWindIdList = lister(wind)
export const getCoalIdList = lister(coal)
