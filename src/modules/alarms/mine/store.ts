import { field, moduleStore } from '@/common/store/moduleStore'
import type { HorizontalChartParams } from '@/components/curve/curves'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import type { AlarmHandleInfo, AlarmRecordFilter } from './api'

/** What the mine's home shall show when it opens next. An authority sets it, and so does the way back from a disposal. */
interface AskedHome {
  /** The place of the state: 0 for alarms that go on, 1 for those that wait, 2 for handled ones. */
  currentTarget?: number
  /** The first day on which the shown alarms were handled. */
  start?: string
  /** The last day on which the shown alarms were handled. */
  end?: string
}

/** What the screens of a mine's alarms hand on to each other. */
export const useMineAlarmCenter = moduleStore(
  'MineAlarmCenter',
  {
    /** The alarm that was tapped in a list. */
    alermDetail: field('SET_ALERM_DETAIL', undefined as AlarmRecord | undefined),
    horizontalchart: field('SET_HORIZONTAL_CHART', undefined as HorizontalChartParams | undefined),

    /** The state whose alarms the home showed last. */
    homeTab: field('SET_HOME_TAB', undefined as number | undefined),
    fromCenter: field('SET_FROM_CENTER', false),
    centerKeepQuery: field('SET_CENTER_KEEPQUERY', {} as AskedHome),

    /** What was searched for last: `paramsText` says it in words. */
    searchCenterSearchQuery: field(
      'SET_SEARCHCENTER_SEARCHQUERY',
      {} as { params?: Record<string, unknown>; paramsText?: string },
    ),

    /** Narrows the list in which several alarms are ticked. */
    alermBatchListParams: field('SET_ALERM_BATCH_PARAMS', {} as AlarmRecordFilter),
    /** Says in words to what that list is narrowed. */
    alermBatchListparamsText: field('SET_ALERM_BATCH_TEXT', [] as string[]),
    /** The ticked alarms, in the order of ticking. They are whole records: after a return the list has only its first page. */
    ticked: field('SET_TICKED', [] as AlarmRecord[]),
    /** The ticked alarms that the form of a batch disposes of. */
    warningBatchParams: field('SET_WARNING_BATCH_PARAMS', [] as AlarmRecord[]),

    warningBatchDetailParams: field('SET_WARNING_BATCH_DETAIL_PARAMS', undefined as HandledBatch | undefined),
    /** Names the batch whose alarms a list shall show. */
    batchDetailData: field(
      'SET_BATCH_DETAIL_DATA',
      {} as Pick<AlarmHandleInfo, 'alarmHandleBatchNo' | 'minDate' | 'maxDate'>,
    ),
  },
  (store) => ({
    /** Takes the ticks from alarms that are disposed of. */
    untick(ids: string[]) {
      // An id may be text in the whole record, and a number in the list.
      const gone = new Set(ids.map(String))
      store.SET_TICKED(store.ticked.filter(({ id }) => !gone.has(String(id))))
    },
  }),
)

export interface HandledBatch {
  handleInfo: AlarmHandleInfo
  files: AttachmentLists
}

/** The addresses of the stored photos and voice notes of a disposal. "Later" stands for what was added to it afterwards. */
export interface AttachmentLists {
  photos: string[]
  notes: string[]
  laterPhotos: string[]
  laterNotes: string[]
}
