import type { AxiosResponse } from 'axios'
import { type DrillSite, type Features, type SiteEntry, tanshuiGisApi } from '../gisApi'

type Asked<Body> = Promise<AxiosResponse<Body>>
const FAILURE = '获取数据失败'

/** A refusal comes like any other answer. Some services say nothing of success where they bring their features. */
export async function featuresOf<Feature>(asked: Asked<Features<Feature>>, saysSuccess = false) {
  const { code, data } = (await asked).data ?? {}
  const succeeded = String(code) === '0'
  if (!succeeded && (saysSuccess || !Array.isArray(data))) throw new Error(FAILURE)
  return data ?? []
}

/** The body of an answer that has no envelope; any status but 200 brings none. */
async function bodyOf<Body>(asked: Asked<Body>) {
  const { status, data } = await asked
  if (status !== 200) throw new Error(FAILURE)
  return data
}

export async function readSites(token: string, seam: string): Promise<DrillSite[]> {
  const sites = (await bodyOf(tanshuiGisApi.getAllDrillSiteParameters(token, seam))) ?? []
  if (!Array.isArray(sites)) throw new Error(FAILURE)
  return sites
}

/** The sites where there is still something to do. */
export async function readSiteList(token: string, seam: string): Promise<SiteEntry[]> {
  const body = await bodyOf(tanshuiGisApi.getDrillSiteParameters(token, seam))
  if (!body || !('undone' in body)) throw new Error(FAILURE)
  return body.undone ?? []
}

export const readPaths = async (drainId: string | number, token: string) => {
  const { data, statusCode } = (await bodyOf(tanshuiGisApi.getDrillPath(drainId, token))) ?? {}
  if (!['', '200'].includes(String(statusCode ?? '')) || data === undefined) throw new Error(FAILURE)
  return data ?? []
}
