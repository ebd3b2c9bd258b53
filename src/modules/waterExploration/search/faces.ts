/*
 * Makes the search field for work faces and the options it offers; the field carries the function
 * that fetches them, so nothing is requested until that is called.
 */
import type { SearchField } from '@/components/search/searchFields'
import { rowsOf } from '../answers'
import { tanshuiApi } from '../api'

const plannedFaces = async () =>
  (await rowsOf(tanshuiApi.getTunneldesignGettunnels())).map(({ key, value }) => ({ value: key, label: value }))
export const allFaces = async () =>
  (await rowsOf(tanshuiApi.getWorkFaceSelList())).map(({ id, workName }) => ({ value: id, label: workName }))

/** Offers the faces that explorations were planned for, or those given. */
export const workFaceField = (choice: string, options = plannedFaces): SearchField => ({
  label: '工作面名称',
  choice,
  placeholder: '请选择工作面名称',
  options,
})
