import { type Bare, path, service } from '@/common/request/service'
import { hosts } from './module'

const mineHome = service(hosts.mineHomeHost)

/** One section of the home grid, as the services lay it out for this mine. */
export interface AppServiceModel {
  appServiceTypeCode: string
  appServiceTypeName: string
  componentInfoVOS?: {
    /** A launcher's code. */
    code: string
    componentName: string
    /** 0 when the function is not connected for this mine. */
    accpetFlag: number | string
  }[]
}

export interface MineIndexInfo {
  shortName?: string
  provinceName?: string
  cityName?: string
}

/** One group of the workbench; its entries name the screens where their tasks are handled. */
export interface WorkBenchTaskItem {
  id: string
  taskItemName: string
  taskItemCode?: string
  taskIcon?: string
  /** Some services send their counts as text. */
  count?: number | string
  children?: {
    id: string
    taskItemName: string
    count?: number | string | null
    taskFrontRoute: string
    taskFrontParameter?: string | null
  }[]
}

// The home shows its frame at once and fills as answers arrive: nothing here blocks taps.
const quietly = { doLoading: false }
/** The home says in one place what it couldn't load. */
const unheard = { doLoading: false, silent: true }

export const mineHomeApi = {
  getCoalInfo: () => mineHome.get<MineIndexInfo | null>(path`/bs-pitmon/app/coalInfo`, undefined, quietly),
  appServiceList: (type: string) =>
    mineHome.get<AppServiceModel[] | null>(path`/bs-pitmon/app/appServiceList/${type}`, undefined, quietly),
}

export const mineHomeCountApi = {
  alarmRecordRootStatus: (period: { orgCode: string; startDate: string; endDate: string }) =>
    mineHome.post<{ count: number }[]>(path`/bs-pitmon/alarmRecord/viewAlarmRecordRootStatus`, period, unheard),
  gasAlarmStaffNum: () =>
    mineHome.get<{ totalNum?: number | string }>(
      path`/stoneowl-app/safetyAndStaffCommon/getGasAlarmStaffNum`,
      undefined,
      unheard,
    ),
  getVideoStatus: () =>
    mineHome.get<{ total?: number }>(path`/enterprisee-services/video/getVideoStatus`, undefined, unheard),
  getLastIndexResult: () =>
    mineHome.get<Bare<{ totalScore?: number }>>(path`/pitmon-index/indexResult/getLastIndexResult`, undefined, unheard),
}

export const mineHomeQrApi = {
  getCodeCompleted: (id: string) => mineHome.get<boolean>(path`/demo/qrCode/infoMobile/${id}`),
  getConfirmState: (id: string) => mineHome.get<boolean>(path`/demo/qrCode/use/${id}`),
}

/** "0" are the tasks to do, "2" those done. */
export type TaskState = '0' | '2'

const tasks = (type: TaskState, options?: typeof unheard) =>
  mineHome.get<WorkBenchTaskItem[] | null>(
    path`/bs-pitmon/taskItemSetting/findWorkBenchTaskInfo/${type}`,
    undefined,
    options,
  )

export const workBenchApi = {
  getListData: (type: TaskState) => tasks(type),
  /** For what is there already, and is asked for again in a moment. */
  renewListData: (type: TaskState) => tasks(type, unheard),
}
