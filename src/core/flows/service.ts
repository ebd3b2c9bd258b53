import { ParamUtil } from '@/common/utils/paramUtil'
import { readJsonAtOnce } from '../reads'
import { type FlowSet, kindOf } from './kinds'

/** The address of one operation; the service is asked with its fields in their order. */
export const flowAddress = (baseUrl: string, fields: Record<string, string>) =>
  `${baseUrl}/json/getCoalEdit.aspx?${ParamUtil.encodeForm(fields)}`

/** The saved flows of a mine. The page is blocked until they have arrived. */
export function getMineWindOrCoalFlow(isWind: boolean | number = true, mineid: string, baseUrl: string) {
  if (![true, 1, false, 0].includes(isWind)) return null
  const fields = { rtype: kindOf(isWind).type, operationflag: 'read', mineid, rnd: '0.232432424', coods: '' }
  return readJsonAtOnce<FlowSet>(flowAddress(baseUrl, fields)) ?? null
}
