import { saying } from '@/common/failure'
import { specialReportApi } from '../api'

/** Here `msg` alone tells whether a report was taken. */
export async function file(report: object, failure: string) {
  const { data: body } = await specialReportApi.specReportFireDeviceAdd(report).catch(saying(failure))
  if (body?.msg !== 'success') throw new Error(body?.msg || failure)
}
