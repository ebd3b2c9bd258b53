import { field, moduleStore } from '@/common/store/moduleStore'
import type { HorizontalChartParams } from '@/components/curve/curves'
import { type KeptPair, notKept } from '@/components/lists/keptState'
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

/** What the alarm screens hand on to each other, and what each list showed when it opened a detail. */
export const useMineAlarmCenter = moduleStore(
  'MineAlarmCenter',
  {
    /** The alarm that was tapped in a list. */
    alermDetail: field('SET_ALERM_DETAIL', undefined as AlarmRecord | undefined),
    /** That of a screen from which others of its batch were opened. */
    detailKept: field('SET_DETAIL_KEPT', notKept as KeptPair<{ alarm?: AlarmRecord }>),
    horizontalchart: field('SET_HORIZONTAL_CHART', undefined as HorizontalChartParams | undefined),

    mineKept: field('SET_MINE_KEEPQUERY', notKept as KeptPair<{ tab: number }>),
    fromCenter: field('SET_FROM_CENTER', false),
    centerKeepQuery: field('SET_CENTER_KEEPQUERY', {} as AskedHome),

    /** A search, and the words for it. */
    searchCenterSearchQuery: field(
      'SET_SEARCHCENTER_SEARCHQUERY',
      {} as { params?: Record<string, unknown>; paramsText?: string },
    ),
    mineListKept: field('SET_MINELIST_KEEPQUERY', notKept),

    /** From which alarms several can be chosen, and the words for it. */
    alermBatchListParams: field('SET_ALERM_BATCH_PARAMS', {} as AlarmRecordFilter),
    alermBatchListparamsText: field('SET_ALERM_BATCH_TEXT', [] as string[]),
    /** Those ticked, while one of them or all are opened. */
    batchKept: field('SET_BATCH_KEEPQUERY', notKept as KeptPair<TickedAlarms>),
    warningBatchParams: field('SET_WARNING_BATCH_PARAMS', [] as AlarmRecord[]),

    warningBatchDetailParams: field('SET_WARNING_BATCH_DETAIL_PARAMS', undefined as HandledBatch | undefined),
    batchDetailKept: field('SET_BATCH_DETAIL_KEPT', notKept as KeptPair<{ batch?: HandledBatch }>),
    /** Whose alarms a list shall show: those of one disposal. */
    batchDetailData: field(
      'SET_BATCH_DETAIL_DATA',
      {} as Pick<AlarmHandleInfo, 'alarmHandleBatchNo' | 'minDate' | 'maxDate'>,
    ),
  },
  (store) => ({
    /**
     * After a disposal no list may show again what was; the alarms disposed of are no longer ticked. The home opens in the
     * state whose alarms are being disposed of.
     */
    disposed(...ids: string[]) {
      const { isLive, keepQuery } = store.batchKept
      // The whole record may write as text what the list has as a number.
      const gone = new Set(ids.map(String))
      const ticked = keepQuery.ticked?.filter(({ id }) => !gone.has(String(id)))
      const { tab } = store.mineKept.keepQuery
      if (tab !== undefined) store.SET_CENTER_KEEPQUERY({ currentTarget: tab })
      store.SET_MINE_KEEPQUERY(notKept)
      store.SET_MINELIST_KEEPQUERY(notKept)
      store.SET_BATCH_KEEPQUERY({ isLive, keepQuery: { ...keepQuery, ticked } })
    },
  }),
)

export interface TickedAlarms {
  /** Whole, in the order of ticking: after the return only the first page is there. */
  ticked: AlarmRecord[]
}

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
