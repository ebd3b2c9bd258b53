import { field, moduleStore } from '@/common/store/moduleStore'
import type { HorizontalChartParams } from '@/components/curve/curves'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import type { AlarmHandleInfo, AlarmRecordFilter } from './api'

/** How the mine's alarms are asked to open: by an authority, or by whoever has just disposed of one. */
interface AskedHome {
  /** 1 those that wait, 2 those that are handled. */
  currentTarget?: number
  /** The days on which they were handled. */
  start?: string
  end?: string
}

/** What the alarm screens hand on to each other. */
export const useMineAlarmCenter = moduleStore(
  'MineAlarmCenter',
  {
    /** The alarm that was tapped in a list. */
    alermDetail: field('SET_ALERM_DETAIL', undefined as AlarmRecord | undefined),
    horizontalchart: field('SET_HORIZONTAL_CHART', undefined as HorizontalChartParams | undefined),

    /** The state whose alarms the home shows. */
    homeTab: field('SET_HOME_TAB', undefined as number | undefined),
    fromCenter: field('SET_FROM_CENTER', false),
    centerKeepQuery: field('SET_CENTER_KEEPQUERY', {} as AskedHome),

    /** A search, and the words for it. */
    searchCenterSearchQuery: field(
      'SET_SEARCHCENTER_SEARCHQUERY',
      {} as { params?: Record<string, unknown>; paramsText?: string },
    ),

    /** From which alarms several can be chosen, and the words for it. */
    alermBatchListParams: field('SET_ALERM_BATCH_PARAMS', {} as AlarmRecordFilter),
    alermBatchListparamsText: field('SET_ALERM_BATCH_TEXT', [] as string[]),
    /** Those ticked there, whole and in the order of ticking: after a return only the first page has loaded. */
    ticked: field('SET_TICKED', [] as AlarmRecord[]),
    warningBatchParams: field('SET_WARNING_BATCH_PARAMS', [] as AlarmRecord[]),

    warningBatchDetailParams: field('SET_WARNING_BATCH_DETAIL_PARAMS', undefined as HandledBatch | undefined),
    /** Whose alarms a list shall show: those of one disposal. */
    batchDetailData: field(
      'SET_BATCH_DETAIL_DATA',
      {} as Pick<AlarmHandleInfo, 'alarmHandleBatchNo' | 'minDate' | 'maxDate'>,
    ),
  },
  (store) => ({
    /** They are no longer ticked, and the home opens in the state in which it was left. */
    disposed(ids: string[]) {
      // The whole record may write as text what the list has as a number.
      const gone = new Set(ids.map(String))
      store.SET_TICKED(store.ticked.filter(({ id }) => !gone.has(String(id))))
      if (store.homeTab !== undefined) store.SET_CENTER_KEEPQUERY({ currentTarget: store.homeTab })
    },
  }),
)

export interface HandledBatch {
  handleInfo: AlarmHandleInfo
  files: AttachmentLists
}

/** The addresses of stored photos and voice notes: of a disposal, and of what was added to it later. */
export interface AttachmentLists {
  photos: string[]
  notes: string[]
  laterPhotos: string[]
  laterNotes: string[]
}
