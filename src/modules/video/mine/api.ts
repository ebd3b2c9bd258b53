/*
 * Asks a mine's video service for its professions and its cameras. Both calls pass through one
 * helper that unwraps the answer, so callers get plain rows and never the record envelope or a
 * null.
 */
import { type Answer, type Bare, path, service } from '@/common/request/service'
import { bareOf } from '@/common/request/unwrap'
import type { Camera } from '@/components/video/cameraStream'
import { hosts } from './module'

const calls = service(hosts.industrialVideoLocation)

interface Records<Row> {
  records?: Row[] | null
}

export interface ProfessionType {
  dictName?: string | null
  dictCode?: string | null
  /** How many cameras it has. */
  total?: number | string | null
}

export interface CameraRecord extends Camera {
  sourceName?: string | null
  locationTypeCode?: string | null
  locationTypeName?: string | null
  /**
   * The camera card shows 0 or '0' as 在线, but 1 and null as 离线.
   */
  online?: number | string | null
}

/**
 * Nothing is caught here, so a rejection from bareOf reaches the caller, while a null body or
 * missing records becomes an empty list.
 */
async function recordsOf<Row>(call: Answer<Bare<Records<Row> | null>>) {
  const body = await bareOf(call, '加载失败', { ownText: true })
  return body?.records ?? []
}

export const mineVideoApi = {
  getVideoTree: () =>
    recordsOf(
      calls.get<Bare<Records<ProfessionType> | null>>(path`/enterprisee-services/videoInitDict/tree`, {
        dictCode: 'PROFESSION-TYPE',
      }),
    ),

  /** All cameras of a profession, or of the mine, in one answer. */
  getCameraSettingPage: (professionTypeCode?: string) =>
    recordsOf(
      calls.get<Bare<Records<CameraRecord> | null>>(path`/enterprisee-services/cameraSetting/cameraSettingPage`, {
        current: 1,
        size: 999,
        status: '0',
        ascs: 'create_time',
        professionTypeCode,
      }),
    ),
}
