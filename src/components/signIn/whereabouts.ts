import type { LocationQuery } from 'vue-router'
import { tell } from '@/common/dialog'
import type { MapPoint, NamedPoint } from '@/components/map/mineMap'
import { PermissionUtil } from '@/platform/permissions'

const FINE_LOCATION = 'ACCESS_FINE_LOCATION'

/** Whether the app may know where the phone is; who has not allowed it yet is told why, and asked. */
export async function mayLocate() {
  if (!PermissionUtil.isPermissionReady()) return true
  try {
    if (await PermissionUtil.checkPermission(FINE_LOCATION)) return true
    await tell('签到功能需要开启定位以获取准确位置信息', '开启定位')
    return await PermissionUtil.requestPermission(FINE_LOCATION)
  } catch (error) {
    console.error(error)
    return false
  }
}

/** 0, 0 is what some phones say when they don't know. */
export function known(point: MapPoint) {
  if (point.longitude && point.latitude) return point
  throw new Error('没有位置信息')
}

/** A place in the address of a screen. */
export const queryOf = ({ longitude, latitude }: MapPoint) => ({ lng: String(longitude), lat: String(latitude) })

export function placeIn({ lng, lat, address }: LocationQuery): NamedPoint | undefined {
  const [longitude, latitude] = [Number(lng), Number(lat)]
  return longitude && latitude ? { longitude, latitude, name: String(address ?? '') } : undefined
}
