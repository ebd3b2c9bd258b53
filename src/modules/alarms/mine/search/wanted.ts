import type { LocationQuery } from 'vue-router'
import { unwrap } from '@/common/request/unwrap'
import { dayOf } from '@/common/utils/days'
import { momentOf } from '@/common/utils/momentOf'
import { today } from '@/components/sensors/today'
import { useAuthorization } from '@/modules/account/store'
import { type AlarmRecordFilter, mineAlarmCenterApi } from '../api'
import { useMineAlarmCenter } from '../store'

/** Which alarms a list shows. */
export interface Wanted {
  filter: AlarmRecordFilter
  /** Today, as long as no day is set. */
  start?: string
  end?: string
  /** Whether the days say when the alarms began or when they were handled. With "nothing" they are only shown. */
  daysOf: 'start' | 'handling' | 'nothing'
  /** Whether the user can change the days. */
  isOpen: boolean
  texts: string[]
}

const text = (value: unknown) => (value ? String(value) : undefined)

/** The alarms of one batch. */
function ofBatch(): Wanted {
  const { alarmHandleBatchNo, minDate, maxDate } = useMineAlarmCenter().batchDetailData
  // Without its number the services would name every alarm of the mine.
  if (!alarmHandleBatchNo) throw new Error('没有找到该处置')
  return {
    filter: { alarmHandleBatchNo, userId: '' },
    start: minDate || undefined,
    end: maxDate || undefined,
    daysOf: 'nothing',
    isOpen: false,
    texts: [],
  }
}

/** The alarms that the user has disposed of in one way, from the first day on which he did. */
async function ofUser(alarmDisposalTypeCode: string): Promise<Wanted> {
  const userId = useAuthorization().userInfo.userDTO?.id ?? ''
  const earliest = await unwrap(
    mineAlarmCenterApi.AlarmRecordDoneEarliestTime({ userId, alarmDisposalTypeCode }),
    '获取信息失败',
  )
  const moment = earliest ? momentOf(earliest) : undefined
  return {
    filter: { userId, alarmRootCode: '2', alarmDisposalTypeCode, orgCode: useAuthorization().mineCode },
    start: moment && !Number.isNaN(Number(moment)) ? dayOf(moment) : undefined,
    daysOf: 'handling',
    isOpen: false,
    texts: [],
  }
}

function ofSearch(): Wanted {
  const { params = {}, paramsText } = useMineAlarmCenter().searchCenterSearchQuery
  const { dealClass, reasonClass, mnl, kgl, ljl, alarmStatus, dealStatus, stime, etime } = params
  // An alarm that goes on is found whenever it has begun: the search has no first day.
  const isRunning = alarmStatus === 'SA000'
  return {
    filter: {
      userId: '',
      alarmDisposalTypeCode: text(dealClass),
      suspectedtestState: text(reasonClass),
      transducerCode: [mnl, kgl, ljl].flatMap((code) => text(code) ?? []),
      ...(isRunning && { alarmRootCode: 'SA000' }),
      ...(alarmStatus === '1' && { alarmTypeCode: 0 }),
      handStatusCode: text(dealStatus),
      orgCode: useAuthorization().mineCode,
    },
    start: isRunning ? '' : text(stime),
    end: isRunning ? undefined : text(etime),
    daysOf: dealStatus === '2' ? 'handling' : 'start',
    isOpen: true,
    texts: paramsText ? paramsText.split(',') : [],
  }
}

/** The address says for which of the three the list was opened. */
export async function wantedBy({ from, typeLine1 }: LocationQuery): Promise<Wanted> {
  if (from === 'batchdetail') return ofBatch()
  if (from === 'todo' || typeLine1) return ofUser(String(typeLine1 ?? ''))
  return ofSearch()
}

export const daysIn = ({ start = today.value, end = today.value }: Wanted) => ({ start, end })

export function filterWith(wanted: Wanted): AlarmRecordFilter {
  const { filter, daysOf } = wanted
  const { start, end } = daysIn(wanted)
  if (daysOf === 'nothing') return filter
  return daysOf === 'handling'
    ? { ...filter, startHandleDate: start, endHandleDate: end }
    : { ...filter, startDate: start || undefined, endDate: end }
}
