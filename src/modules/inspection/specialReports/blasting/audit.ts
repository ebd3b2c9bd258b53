import { saying } from '@/common/failure'
import { succeeded } from '@/common/request/unwrap'
import { textOf } from '@/common/utils/textOf'
import { type MaterialAudit, specialReportApi } from '../api'
import { quantitiesIn, type Written, writtenOf } from './dayReport'

/** What the authority has audited by a day. The answer may have no envelope, and all or some of it may be missing. */
export async function auditOf(day: string): Promise<Partial<Written['audit']>> {
  const { data: body } = await specialReportApi.getAuditCount(day).catch(saying('加载失败'))
  if (!body) return {}
  if (!('code' in body)) return foundIn(body)
  if (!succeeded(body)) throw new Error(body.msg || '加载失败')
  return foundIn(body.data ?? {})
}

function foundIn({ devices, ...audit }: MaterialAudit) {
  const fields = Object.entries({ ...audit, ...quantitiesIn(devices, 'auditNum') })
  return Object.fromEntries(fields.filter(([, value]) => textOf(value) !== ''))
}

/** Removes the values that were found for the day chosen before. What the user typed himself stays. */
export function withoutFound(audit: Written['audit'], found: Record<string, unknown>): Written['audit'] {
  const own = Object.entries(audit).filter(([field, value]) => value !== found[field])
  return { ...writtenOf({}).audit, ...Object.fromEntries(own) }
}
