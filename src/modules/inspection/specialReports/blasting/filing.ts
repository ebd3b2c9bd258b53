import { saying } from '@/common/failure'
import { specialReportApi } from '../api'

/** These services say only by `msg` whether they have accepted a report. */
export async function file(report: object, failure: string) {
  const { data: body } = await specialReportApi.specReportFireDeviceAdd(report).catch(saying(failure))
  if (body?.msg !== 'success') throw new Error(body?.msg || failure)
}
