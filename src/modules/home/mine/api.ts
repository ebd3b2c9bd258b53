import { type Bare, path, service } from '@/common/request/service'
import { hosts } from './module'

const mineHome = service(hosts.mineHomeHost)

/** One section of the launchers on the home. The services choose them for each mine. */
export interface AppServiceModel {
  appServiceTypeCode: string
  appServiceTypeName: string
  componentInfoVOS?: {
    /** The code of a launcher. */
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

/** One group of tasks. Each entry names the screen that handles its tasks. */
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

/** Without a loading sign, which would block taps. */
const quietly = { doLoading: false }
/** Without a loading sign, and without a message for each failed request: the home has one message for all. */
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

/** "0" are the tasks to do, "2" are the finished ones. */
export type TaskState = '0' | '2'

const tasks = (type: TaskState, options?: typeof unheard) =>
  mineHome.get<WorkBenchTaskItem[] | null>(
    path`/bs-pitmon/taskItemSetting/findWorkBenchTaskInfo/${type}`,
    undefined,
    options,
  )

export const workBenchApi = {
  getListData: (type: TaskState) => tasks(type),
  /** For tasks that are shown already. */
  renewListData: (type: TaskState) => tasks(type, unheard),
}
