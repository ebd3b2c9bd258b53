import type { AxiosResponse } from 'axios'
import { refuses } from '../answers'
import { type DrillSite, type Features, type SiteEntry, tanshuiGisApi } from '../gisApi'
import { writeTimes } from '../times'

type Asked<Body> = Promise<AxiosResponse<Body>>
const FAILURE = '获取数据失败'

/** A refusal comes like any other answer. Some services say nothing of success where they bring their features. */
export async function featuresOf<Feature>(asked: Asked<Features<Feature>>, saysSuccess = false) {
  const body = (await asked).data ?? {}
  const succeeded = String(body.code) === '0'
  const features = body.data ?? (succeeded ? [] : undefined)
  if (!Array.isArray(features) || (saysSuccess && !succeeded)) throw new Error(FAILURE)
  if (!features.length && refuses(body)) throw new Error(FAILURE)
  return features
}

/** The body of an answer that has no envelope; any status but 200 brings none. */
async function bodyOf<Body>(asked: Asked<Body>) {
  // The reason that the HTTP client gives is in English.
  const { status, data } = await asked.catch(() => Promise.reject(new Error(FAILURE)))
  if (status !== 200) throw new Error(FAILURE)
  writeTimes(data)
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
  if (body?.undone === undefined) throw new Error(FAILURE)
  return body.undone ?? []
}

export const readPaths = async (drainId: string | number, token: string) => {
  const body = await bodyOf(tanshuiGisApi.getDrillPath(drainId, token))
  if (body?.data === undefined || refuses(body)) throw new Error(FAILURE)
  return body.data ?? []
}
